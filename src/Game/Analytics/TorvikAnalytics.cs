/*
 * Takes a snapshot of the hero's health, gear levels and currencies at the moment of the call.
 */
using Torvik.Economy;
using Torvik.Hero;

namespace Torvik.Analytics;

/// <summary>How the player stands, for events that carry it.</summary>
public static class TorvikAnalytics
{
    /// <summary>Empty without a player.</summary>
    public static IReadOnlyDictionary<string, object?> GetPlayerData()
    {
        // A hero whose Attack is still null counts as no player, so callers get either all the
        // keys or none and must not expect one to be there. Missing health alone doesn't empty the
        // result; it is written as 0.
        if (PlayerFacade.Instance is not { Attack: not null } player)
            return new Dictionary<string, object?>();
        return new Dictionary<string, object?>
        {
            ["current_hp"] = player.Health?.CurrentValue ?? 0,
            ["current_max_hp"] = player.Health?.MaxValue ?? 0,
            ["coins_amount"] = Currency.Get("main").Value,
            ["keys_amount"] = Currency.Get("nest_eggs").Value,
            ["pickaxe_level"] = player.PickaxeUpgrade.Level,
            ["weapon_level"] = player.WeaponUpgrade.Level,
        };
    }
}
