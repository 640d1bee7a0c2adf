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

    /// <summary>Of several with one number the first keeps it.</summary>
    /// <param name="counter">The next number that nobody has; it grows with each that is given.</param>
    /// <returns>Whether a number had to be changed.</returns>
    public static bool Validate(IReadOnlyList<ISimpleId> items, ref int counter)
    {
        var first = counter;
        var known = new HashSet<int>();
        foreach (var item in items)
        {
            if (!IsValidId(item.Id) || !known.Add(item.Id))
                known.Add(item.Id = counter++);
        }
        return counter > first;
    }
}
