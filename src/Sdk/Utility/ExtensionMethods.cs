namespace Orlith;

public static class ExtensionMethods
{
    /// <summary>A sequence with this item alone.</summary>
    public static IEnumerable<T> Yield<T>(this T item)
    {
        yield return item;
    }

    /// <param name="random">The source of chance; null for the game's own.</param>
    public static T PickRandom<T>(this IReadOnlyList<T> list, Random? random = null)
    {
        using var source = Dice.DrawFrom(random);
        return Dice.Pick(list);
    }

    /// <inheritdoc cref="PickRandom"/>
    public static void Shuffle<T>(this IList<T> list, Random? random = null)
    {
        using var source = Dice.DrawFrom(random);
        Dice.Shuffle(list);
    }

    /// <summary>Swaps two items. If one of the places doesn't exist, nothing changes.</summary>
    public static void Swap<T>(this IList<T> list, int a, int b)
    {
        if (a >= 0 && b >= 0 && a < list.Count && b < list.Count)
            (list[a], list[b]) = (list[b], list[a]);
    }
}
