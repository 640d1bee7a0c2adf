using Torvik.Economy;
using Torvik.Hero;
using Torvik.Hero.Stats;

namespace Torvik.Multiplayer;

/// <summary>Lets every player begin a match with the same tools, and without anything to pay with.</summary>
public sealed class MultiplayerPlayerSetter : MonoSingleton<MultiplayerPlayerSetter>
{
    /// <summary>The money that is earned and spent during a match.</summary>
    public required CurrencyNode MultiplayerCurrency { get; init; }
    public required UpgradeNode AttackUpgrade { get; init; }
    public required UpgradeNode MineUpgrade { get; init; }
    public required UpgradeNode BackpackUpdate { get; init; }

    /// <summary>How much the things that players wear count.</summary>
    public required PlayerStatsModificationConfig Gear { get; init; }

    /// <summary>Cups of tea for every player.</summary>
    public required int Cups { get; init; }

    public void SetupPlayerStats(PlayerFacade player)
    {
        player.StatHandler.Modification = Gear;
        var id = player.Object!.Id;
        player.WeaponUpgrade.Override(AttackUpgrade.CopyWithId($"attack_{id}"));
        player.PickaxeUpgrade.Override(MineUpgrade.CopyWithId($"mine_{id}"));
        player.BackpackUpgrade.Override(BackpackUpdate.CopyWithId($"backpack_{id}"));
        player.OverrideSpawnPoint(
            GameStateController.Current?.GetSpawnPosition(player.Object.InputAuthority) ?? player.Transform.Position
        );
        if (!player.IsLocal)
            return;
        player.HealthPotions.Value = Cups;
        var known = player.Need<PlayerController>();
        if (known.WeaponLevel == 0)
        {
            player.Health.HealFully();
            MultiplayerCurrency.Value = 0;
        }
        else
        {
            // A player who comes back goes on with what he had.
            player.PickaxeUpgrade.SetLevel(known.PickaxeLevel);
            player.WeaponUpgrade.SetLevel(known.WeaponLevel);
            player.BackpackUpgrade.SetLevel(known.BackpackLevel);
        }
        LastMultiplayerSession.LoadStats(player, MultiplayerCurrency);
    }
}
