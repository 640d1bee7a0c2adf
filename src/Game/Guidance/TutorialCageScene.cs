using Torvik.Cameras;
using Torvik.Commentary;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Guidance;

/// <summary>
/// Villagers in a cage that is jammed. It gives way when the player comes by with ore enough; they run for the portal, and
/// live in town from then on. Whoever leaves the game before the end of that sees it again.
/// </summary>
public sealed class TutorialCageScene : Component
{
    private const float Near = 30;

    public required Cutscene Escape { get; init; }

    /// <summary>Everybody in the cage.</summary>
    public required GameObject Captives { get; init; }

    /// <summary>The ore on the player's back that shakes the mountain.</summary>
    public required int OreWanted { get; init; }

    /// <summary>Falls with that ore, part by part.</summary>
    public required BuildingHealthHandler Barricade { get; init; }

    /// <summary>Nobody is in there any more, or has been since an earlier visit.</summary>
    public Signal OnEmpty { get; } = [];

    /// <summary>Called by the timeline when the last one is through the portal.</summary>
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
