using Torvik.Cameras;
using Torvik.Commentary;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Guidance;

/// <summary>
/// The scene of the villagers in a cage that is jammed. It gives way when the player comes by with enough ore. They run
/// for the portal, and live in town from then on. If the player leaves the game before the end, he sees it again.
/// </summary>
public sealed class TutorialCageScene : Component
{
    private const float Near = 30;

    public required Cutscene Escape { get; init; }

    /// <summary>The villagers in the cage.</summary>
    public required GameObject Captives { get; init; }

    /// <summary>The ore on the player's back that is enough to shake the mountain.</summary>
    public required int OreWanted { get; init; }

    /// <summary>The planks, which fall one by one as he brings ore.</summary>
    public required BuildingHealthHandler Barricade { get; init; }

    /// <summary>Raised when the cage is empty, also if it has been since an earlier visit.</summary>
    public Signal OnEmpty { get; } = [];

    /// <summary>Called by the timeline when the last villager is through the portal.</summary>
    public void Free()
    {
        VillagersAreFree.Set();
        VoiceEventsOneTimers.Instance?.GoblinWentToPortal();
        Empty();
    }

    protected override void OnStart()
    {
        if (VillagersAreFree.Value)
            Empty();
    }

    protected override void OnFrame()
    {
        if (Escape.IsPlaying || PlayerFacade.Instance is not { } player)
            return;

        var isHere =
            CaveTrigger.IsPlayerInCave
            && player is { IsInCombatZone: false, Control.IsLocked: false }
            && Vectors.FlatDistance(player.Transform.Position, Captives.Transform.Position) < Near;
        if (!isHere)
            return;
        if (player.Backpack.Count < OreWanted)
        {
            if (player.Backpack.Count * Barricade.Planks.Count >= OreWanted * (Barricade.Fallen + 1))
                Barricade.TurnOff();
            return;
        }

        Analytics.TutorialProgress.RescuedVillagers();
        VoiceEventsOneTimers.Instance?.SeeCage();
        Escape.Play();
    }

    private void Empty()
    {
        Captives.Active = false;
        Enabled = false;
        OnEmpty.Raise();
    }
}
