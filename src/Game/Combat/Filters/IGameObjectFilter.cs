namespace Torvik.Combat;

/// <summary>Says whether its owner may hit or find an object. An owner with several asks them all.</summary>
public interface IGameObjectFilter
{
    bool IsPassing(GameObject candidate);
}

public static class GameObjectFilters
{
    /// <summary>No filters let everything pass.</summary>
    public static bool ArePassing(this IReadOnlyList<IGameObjectFilter> filters, GameObject candidate)
    {
        for (var i = 0; i < filters.Count; i++)
        {
            if (!filters[i].IsPassing(candidate))
                return false;
        }
        return true;
    }
}
