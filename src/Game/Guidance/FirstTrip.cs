using Torvik.Hero;
using Torvik.Multiplayer;
using Torvik.Quests;
using Torvik.States;
using Torvik.Town;
using Torvik.Travel;

namespace Torvik.Guidance;

/// <summary>
/// Lets a player who has never sold anything begin behind this door, where the first rocks glow, unless he was on his
/// way to the stall. It belongs beside the <see cref="CaveLoadTrigger"/>.
/// </summary>
public sealed class FirstTrip : Component
{
    /// <summary>True if the player has neither earned nor bought anything yet.</summary>
    public static bool IsAhead =>
        !Beginning.IsOver
        && Blacksmith.InstanceExists
        && PlayerFacade.Instance is { PickaxeUpgrade.Level: 1, WeaponUpgrade.Level: 1 } player
        && (player.Coins.Value == 0 || HasOnlyPrizes);

    /// <summary>
    /// True if the player has only prizes in his purse: friends may take him along to a match before he has seen the
    /// mine.
    /// </summary>
    private static bool HasOnlyPrizes =>
        NetworkMatchInfo.HasEverPaid && StatisticCounter.Instance is { Statistics.SoldOres: 0 };

    protected override void OnStart() => PlayerFacade.OnInitialized(Begin);

    protected override void OnDestroy() => PlayerFacade.Forget(Begin);

    private void Begin()
    {
        if (
            !IsAhead
            || PlayerFacade.Instance is not { Backpack: { CanPickupMore: true } backpack }
            || FirstWayHome.IsOver.Value && !backpack.IsEmpty
        )
            return;

        OpeningLetter.Instance?.Open();
        Need<CaveLoadTrigger>().Enter();
    }
}
