/*
 * Looks up a currency's node by its id.
 */
namespace Torvik.Economy;

/// <summary>All currencies of the game.</summary>
public sealed class CurrencyConfig : ConfigAssetCollection<CurrencyConfig, CurrencyNode>
{
    /// <summary>
    /// Never returns null: a lookup without result throws, so callers need no check.
    /// </summary>
    public CurrencyNode GetCurrency(string id) =>
        GetConfig(id) ?? throw new KeyNotFoundException($"No currency '{id}', and none for unknown ones.");
}
