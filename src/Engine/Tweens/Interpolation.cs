/*
 * Picks the mixing and rounding functions for a value type from two shared tables. The lookup runs
 * once per T and matches the exact delegate type, so a new value type needs an entry in both
 * tables.
 */
namespace Engine;

/// <summary>How values of a type are mixed and rounded. Mixing does not stop at 0 and 1.</summary>
internal static class Interpolation<T>
{
    public static readonly Func<T, T, float, T> Mix = Find<Func<T, T, float, T>>(Interpolations.Mixers);
    public static readonly Func<T, T> Round = Find<Func<T, T>>(Interpolations.Rounders);

    /// <summary>
    /// Runs in static initialisation, so an unknown type reaches the caller as a
    /// TypeInitializationException around this one.
    /// </summary>
    private static TFunction Find<TFunction>(Delegate[] all) =>
        all.OfType<TFunction>().FirstOrDefault()
        ?? throw new NotSupportedException($"Values of type {typeof(T).Name} cannot be tweened.");
}

internal static class Interpolations
{
    /// <summary>
    /// The int mixer returns the end itself at 1, because a float cannot hold every int: 16777217
    /// would become 16777216.
    /// </summary>
    public static readonly Delegate[] Mixers =
    [
        (int from, int to, float part) => part == 1 ? to : (int)MathF.Round(from + (to - (float)from) * part),
        (float from, float to, float part) => from + (to - from) * part,
        (Vector2 from, Vector2 to, float part) => from + (to - from) * part,
        (Vector3 from, Vector3 to, float part) => from + (to - from) * part,
        (Color from, Color to, float part) => Color.Lerp(from, to, part),
        (Quaternion from, Quaternion to, float part) => Quaternion.Slerp(from, to, part),
    ];

    public static readonly Delegate[] Rounders =
    [
        (int value) => value,
        (float value) => MathF.Round(value),
        (Vector2 value) => new Vector2(MathF.Round(value.X), MathF.Round(value.Y)),
        (Vector3 value) => new Vector3(MathF.Round(value.X), MathF.Round(value.Y), MathF.Round(value.Z)),
        (Color value) => value,
        (Quaternion value) => value,
    ];
}
