namespace Kits;

/// <summary>
/// Says for which detail a model is being built now. Shapes read it by themselves and come out with a third to half of
/// the triangles, so one piece of code makes both versions.
/// </summary>
public static class DetailScope
{
    private static readonly AsyncLocal<Detail> Current = new();

    public static bool IsLow => Current.Value == Detail.Low;

    public static T Run<T>(Detail detail, Func<T> build)
    {
        var before = Current.Value;
        Current.Value = detail;
        try
        {
            return build();
        }
        finally
        {
            Current.Value = before;
        }
    }

    /// <summary>How many sides something round gets, by those that it has in full detail.</summary>
    internal static int Segments(int full) =>
        IsLow ? Math.Max(Math.Min(full, full > 6 ? 5 : 4), (int)(full * .62f)) : full;
}
