namespace Velmora;

/// <summary>Something that is known by a number above 0.</summary>
public interface ISimpleId
{
    int Id { get; set; }
}

/// <summary>Sees to it that no two things of a list are known by the same number.</summary>
public static class SimpleIdValidator
{
    public static bool IsValidId(int id) => id > 0;

    /// <returns>The first other one with the same number; null if it has its own.</returns>
    public static ISimpleId? GetDuplicate(IReadOnlyList<ISimpleId> items, ISimpleId item) =>
        items.FirstOrDefault(other => other != item && other.Id == item.Id);

    /// <summary>Of several with one number the first keeps it.</summary>
    /// <param name="counter">The next number to give; those that somebody has are passed over.</param>
    /// <returns>Whether a number had to be changed.</returns>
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
