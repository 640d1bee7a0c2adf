namespace Torvik.Economy;

/// <summary>What the player pays with.</summary>
public sealed class PlayerCurrency(
    CurrencyNode coins,
    CurrencyNode gems,
    CurrencyNode dragonEggs,
    CurrencyNode healthPotions,
    CurrencyNode tickets
)
{
    public PlayerCurrencyNodeHolder Coins { get; } = new(coins);
    public PlayerCurrencyNodeHolder Gems { get; } = new(gems);

    /// <summary>Keys of chests.</summary>
    public PlayerCurrencyNodeHolder DragonEggs { get; } = new(dragonEggs);
    public PlayerCurrencyNodeHolder HealthPotions { get; } = new(healthPotions);
    public PlayerCurrencyNodeHolder Tickets { get; } = new(tickets);
}
