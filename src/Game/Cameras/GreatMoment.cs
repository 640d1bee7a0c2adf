using Torvik.Hero;
using Torvik.Travel;

namespace Torvik.Cameras;

/// <summary>Turns the picture to something that nobody should miss, while the player stands still. A journey ends it.</summary>
public sealed class GreatMoment : Component
{
    private bool _isShown;

    /// <summary>Of higher priority than all usual ones, and off until then.</summary>
    public required VirtualCamera Camera { get; init; }

    /// <summary>In seconds.</summary>
    public float Duration { get; set; } = 2.2f;

    public void Show()
    {
        if (_isShown)
            CancelCalls();
        else if (TeleportController.Instance is { } journey)
            journey.OnTeleport += OnJourney;
        _isShown = true;
        Camera.Enabled = true;
        Camera.Get<CameraFovAnim>()?.StartFovAnimation();
        PlayerFacade.Instance?.Films.Lock(this);
        Later(Duration, End);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        End();
    }

    private void OnJourney(bool hasEnded) => End();

    private void End()
    {
        if (!_isShown)
            return;

        _isShown = false;
        CancelCalls();
        if (Camera.Exists())
            Camera.Enabled = false;
        PlayerFacade.Instance?.Films.Unlock(this);
        if (TeleportController.Instance is { } journey)
            journey.OnTeleport -= OnJourney;
    }
}
