using Torvik.Caves;
using Torvik.Hero;
using Torvik.Places;
using Torvik.Travel;
using Torvik.Ui;

namespace Torvik.Cameras;

/// <summary>
/// Turns the picture to something that nobody should miss, while the player stands still. Whoever leaves or faints meanwhile,
/// or is gone before, misses it all the same.
/// </summary>
public sealed class GreatMoment : Component
{
    private Routine? _film;

    /// <summary>Of higher priority than all usual ones, and off until then.</summary>
    public required VirtualCamera Camera { get; init; }

    /// <summary>In seconds.</summary>
    public float Duration { get; set; } = 2.2f;

    /// <summary>The mode of the screen meanwhile; without it, whatever is on the screen stays there.</summary>
    public UiAnimState? State { get; init; }

    private bool IsPlayerHere => IsPlayerAt(this);

    /// <summary>Whether the player is in the same cave or in town with it, and stays there.</summary>
    public static bool IsPlayerAt(Component place) =>
        TeleportController.Instance is not { IsTeleporting: true }
        && PlayerFacade.Instance is not { Health.IsDead: true }
        && (CaveTrigger.IsPlayerInCave || place.GetInParents<CaveModel>() is null);

    public void Show()
    {
        if (!IsPlayerHere)
            return;

        _film?.Stop();
        Camera.Enabled = true;
        Camera.Get<CameraFovAnim>()?.StartFovAnimation();
        PlayerFacade.Instance?.Films.Lock(this);
        State?.ChangeAndRegister();
        _film = Run(Last());
    }

    protected override void OnDisable() => End();

    private IEnumerator<Wait> Last()
    {
        for (var time = 0f; time < Duration && IsPlayerHere; time += Time.Delta)
            yield return Wait.Frame;
        End();
    }

    private void End()
    {
        if (_film is null)
            return;

        _film = null;
        if (Camera.Exists())
            Camera.Enabled = false;
        PlayerFacade.Instance?.Films.Unlock(this);
        if (State is { IsActive: true } state)
            state.ChangeToPreviousState();
    }
}
