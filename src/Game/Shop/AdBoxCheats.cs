using Torvik.DevTools;

namespace Torvik.Shop;

public static class AdBoxCheats
{
    /// <summary>All boxes are closed and filled anew, and no film was seen.</summary>
    [DebugWindowProperty("Reset Film Boxes")]
    public static void Reset() => AdBox.Instance.BeginAnew();
}
