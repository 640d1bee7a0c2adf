/*
 * Wraps each currency node given at construction in a holder of its own, whose Node can be
 * overridden and restored; read Node at each use, since a kept one may be outdated.
 */
namespace Torvik.Economy;

/// <summary>The currencies with which the player pays.</summary>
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

    /// <summary>The keys of chests.</summary>
    public PlayerCurrencyNodeHolder DragonEggs { get; } = new(dragonEggs);
    public PlayerCurrencyNodeHolder HealthPotions { get; } = new(healthPotions);
    public PlayerCurrencyNodeHolder Tickets { get; } = new(tickets);
}
