namespace Torvik.Combat;

/// <summary>All objects that can be found, in the order in which they came.</summary>
public sealed class DetectablesRegistry : Singleton<DetectablesRegistry>
{
    private readonly List<IDetectable> _detectables = [];

    public IReadOnlyList<IDetectable> Detectables => _detectables;

    public void Register(IDetectable detectable)
    {
        if (!_detectables.Contains(detectable))
            _detectables.Add(detectable);
    }

    public void UnRegister(IDetectable detectable) => _detectables.Remove(detectable);

    /// <param name="filters">The filters that found objects have to pass.</param>
    /// <param name="into">The list for the result, which is cleared first.</param>
    public void Detect(IReadOnlyList<IGameObjectFilter> filters, List<IDetectable> into)
    {
        into.Clear();
        foreach (var detectable in _detectables)
        {
            if (filters.ArePassing(detectable.GameObject))
                into.Add(detectable);
        }
    }
}
