using Torvik.Economy;

namespace Torvik.Enemies;

/// <summary>
/// Pays its character for the enemies of a match that it beats. The copies of a player in other games go without it.
/// </summary>
public sealed class NetworkCurrencyForKillCollector : Component
{
    /// <summary>With the currency's id and the amount: for whoever has a purse of another kind, such as a bot.</summary>
    public event Action<string, int>? Collected;

    /// <summary>The player of this game has it, and sees it fly into the purse.</summary>
    public bool IsPlayer { get; init; } = true;

    public void Collect(string currencyId, int amount, Vector3 from)
    {
        if (IsPlayer && Assets.All<CurrencyNode>().FirstOrDefault(node => node.Id == currencyId) is { } currency)
            currency.AddWithAnimation(amount, from);
        Collected?.Invoke(currencyId, amount);
    }
}
