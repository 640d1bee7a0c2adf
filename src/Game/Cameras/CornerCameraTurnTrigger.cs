using Torvik.Hero;

namespace Torvik.Cameras;

/// <summary>A corner in which the view of a fight turns away from the wall, towards the room.</summary>
public sealed class CornerCameraTurnTrigger : PlayerDetectorNoEvents
{
    /// <summary>Degrees to the right.</summary>
    public required float Turn { get; init; }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        if (PlayerFacade.Instance is { IsInCombatZone: true })
            FollowPlayerGameObject.Instance?.TurnTo(Turn);
    }

    protected override void OnPlayerLostDetection()
    {
        base.OnPlayerLostDetection();
        FollowPlayerGameObject.Instance?.TurnTo(0);
    }

    // The corner may be unloaded while the player is there.
    protected override void OnDisable()
    {
        if (IsInside)
            FollowPlayerGameObject.Instance?.TurnTo(0);
        base.OnDisable();
    }
}
