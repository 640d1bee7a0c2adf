namespace Torvik.Combat;

/// <summary>
/// Says whether its owner may hit or find an object. If the owner has several filters, all have to agree.
/// </summary>
public interface IGameObjectFilter
{
    bool IsPassing(GameObject candidate);
}

public static class GameObjectFilters
{
    /// <summary>Whether an object passes all filters. Without filters everything passes.</summary>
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
