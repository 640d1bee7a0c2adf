namespace Orlith.InAppPurchases;

internal static class Defines
{
    /// <summary>The beginning of every line of the log that is about purchases.</summary>
    public const string Tag = "InAppPurchases";
}
