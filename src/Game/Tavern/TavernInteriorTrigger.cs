using Torvik.Caves;
using Torvik.Hero;
using Torvik.Town;
using Torvik.Travel;
using LoadPoint = Torvik.Town.SinglePlayerLoader.LoadPoint;

namespace Torvik.Tavern;

/// <summary>
/// Shows the inside of the tavern only while the player is in it, and the town only while he is outside.
/// </summary>
public sealed class TavernInteriorTrigger : PlayerDetector
{
    public required GameObject Interior { get; init; }

    protected override void OnEnable()
    {
        base.OnEnable();
        TeleportController.Instance?.OnTeleport += OnJourney;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        TeleportController.Instance?.OnTeleport -= OnJourney;
    }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        SinglePlayerLoader.OverrideLoadPoint(LoadPoint.TavernInterior);
        Later(0, Swap);
    }

    protected override void OnPlayerLostDetection()
    {
        base.OnPlayerLostDetection();
        SinglePlayerLoader.OverrideLoadPoint(LoadPoint.Default);
        Later(0, Swap);
    }

    /// <summary>Shows the town at the beginning and the end of a leap home: the player needs a place to land.</summary>
    private static void OnJourney(bool hasEnded) => TownAndHub.Instance?.FadeIn();

    /// <summary>
    /// Shows what belongs to where the player is. This can't be done while the physics still tells who comes and goes.
    /// </summary>
    private void Swap()
    {
        if (IsPlayerDetected)
            TownAndHub.Instance?.FadeOut();
        else
            TownAndHub.Instance?.FadeIn();
        Interior.Active = IsPlayerDetected;
    }
}
