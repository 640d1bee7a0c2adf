namespace Orlith.InAppPurchases;

internal static class Defines
{
    /// <summary>Begins every line of the log that is about purchases.</summary>
    public const string Tag = "InAppPurchases";
}
