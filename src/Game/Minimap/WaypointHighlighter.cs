using Torvik.Travel;

namespace Torvik.Minimap;

/// <summary>
/// Lights up the ground of a waypoint on the map while the player can travel there. A tap on it takes him there.
/// </summary>
public sealed class WaypointHighlighter : Component
{
    public required WaypointGround MyGround { get; init; }
    public required WayPointTransform MyTransform { get; init; }

    /// <summary>The lock of the waypoint; null if it is open to everybody.</summary>
    public WayPointUnlock? MyPoint { get; init; }

    /// <summary>The light on the ground.</summary>
    public required GameObject SpecialHighlightGround { get; init; }

    public Signal Teleported { get; } = [];

    private bool IsOffered =>
        MinimapUi.InMinimapView && MinimapUi.TeleportsShouldBeActive && MyPoint is not { IsUnlocked: false };

    public void EnableCorrect() => SpecialHighlightGround.Active = IsOffered;

    public void TeleportOnClick()
    {
        if (!IsOffered)
            return;

        Game.Current.Scenes.Find<MinimapUi>()?.TeleportToWaypoint(MyTransform);
        Teleported.Raise();
    }

    protected override void OnEnable()
    {
        MinimapUi.InMinimapViewChanged += EnableCorrect;
        MyGround.OnClick += TeleportOnClick;
        EnableCorrect();
    }

    protected override void OnDisable()
    {
        MinimapUi.InMinimapViewChanged -= EnableCorrect;
        MyGround.OnClick -= TeleportOnClick;
    }
}
