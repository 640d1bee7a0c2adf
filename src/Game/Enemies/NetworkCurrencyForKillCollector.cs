using Torvik.Economy;

namespace Torvik.Enemies;

/// <summary>
/// Pays its character for the enemies of a match that it beats. Copies of a player in other games get nothing.
/// </summary>
public sealed class NetworkCurrencyForKillCollector : Component
{
    /// <summary>
    /// Raised with the currency's id and the amount, for characters with a purse of another kind, such as bots.
    /// </summary>
    public event Action<string, int>? Collected;

    /// <summary>True for the player of this game: he is paid, and sees the money fly into the purse.</summary>
    public bool IsPlayer { get; init; } = true;

    public void Collect(string currencyId, int amount, Vector3 from)
    {
        if (IsPlayer && Assets.All<CurrencyNode>().FirstOrDefault(node => node.Id == currencyId) is { } currency)
            currency.AddWithAnimation(amount, from);
        Collected?.Invoke(currencyId, amount);
    }
}
