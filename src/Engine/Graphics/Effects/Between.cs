namespace Engine;

/// <summary>
/// A number that is drawn anew each time, evenly between two ends: <c>Life = (.3f, .6f)</c>; or always the same:
/// <c>Life = .5f</c>.
/// </summary>
public readonly record struct Between(float Least, float Most)
{
    public static implicit operator Between(float always) => new(always, always);

    public static implicit operator Between((float Least, float Most) ends) => new(ends.Least, ends.Most);

    /// <param name="part">Where between the two ends, 0 to 1.</param>
    public float At(float part) => Least + (Most - Least) * part;
}
