namespace Velmora;

/// <summary>Something with an id, a number above 0.</summary>
public interface ISimpleId
{
    int Id { get; set; }
}

/// <summary>Makes sure that no two items of a list have the same id.</summary>
public static class SimpleIdValidator
{
    public static bool IsValidId(int id) => id > 0;

    /// <returns>The first other item with the same id; null if there is none.</returns>
    public static ISimpleId? GetDuplicate(IReadOnlyList<ISimpleId> items, ISimpleId item) =>
        items.FirstOrDefault(other => other != item && other.Id == item.Id);

    /// <summary>
    /// Gives new ids to items without a valid one. If several items have the same id, the first keeps it.
    /// </summary>
    /// <param name="counter">The next id to give. Ids that are taken are passed over.</param>
    /// <returns>True if an id had to be changed.</returns>
    public static bool Validate(IReadOnlyList<ISimpleId> items, ref int counter)
    {
        var taken = items.Select(static item => item.Id).ToHashSet();
        var known = new HashSet<int>();
        var isChanged = false;
        foreach (var item in items)
        {
            if (IsValidId(item.Id) && known.Add(item.Id))
                continue;
            while (!IsValidId(counter) || !taken.Add(counter))
                counter++;
            item.Id = counter++;
            isChanged = true;
        }
        return isChanged;
    }
}
