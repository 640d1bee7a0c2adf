using Torvik.Economy;

namespace Torvik.Hero;

/// <summary>The state of the player, for events that report it.</summary>
public static class TorvikAnalytics
{
    private static readonly PerGame<Dictionary<string, object?>> PlayerData = new(() => []);

    /// <summary>
    /// The data for a report. All reports share one set, so the "param" of one stays in the next until another takes
    /// its place.
    /// </summary>
    /// <returns>Without a player, the data as it was last.</returns>
    public static Dictionary<string, object?> GetPlayerData()
    {
        var data = PlayerData.Value;
        if (PlayerFacade.Instance is not { Attack: not null } player)
            return data;

        data["current_hp"] = player.Health?.CurrentValue ?? 0;
        data["current_max_hp"] = player.Health?.MaxValue ?? 0;
        data["coins_amount"] = Currency.Get("main").Value;
        data["keys_amount"] = Currency.Get("nest_eggs").Value;
        data["pickaxe_level"] = player.PickaxeUpgrade.Level;
        data["weapon_level"] = player.WeaponUpgrade.Level;
        return data;
    }
}
