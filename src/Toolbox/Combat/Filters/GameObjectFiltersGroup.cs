namespace Torvik.Combat;

/// <summary>Combines all other filters on its object into one.</summary>
public sealed class GameObjectFiltersGroup : Component, IGameObjectFilter
{
    private readonly List<IGameObjectFilter> _filters = new(4);

    public bool IsPassing(GameObject candidate) => _filters.ArePassing(candidate);

    protected override void OnCreate()
    {
        GameObject.GetAll(_filters);
        _filters.Remove(this);
    }
}
