using Torvik.Caves;
using Torvik.Hero;
using Torvik.Places;
using Torvik.Travel;
using Torvik.Ui;

namespace Torvik.Cameras;

/// <summary>
/// Shows something that players should not miss, while the player stands still. If he leaves or faints during that, or
/// is already gone, he misses it all the same.
/// </summary>
public sealed class GreatMoment : Component
{
    private Routine? _film;

    /// <summary>The camera. Its priority is higher than that of all usual ones, and it is off until then.</summary>
    public required VirtualCamera Camera { get; init; }

    /// <summary>In seconds.</summary>
    public float Duration { get; set; } = 2.2f;

    /// <summary>The mode of the screen while it is shown; with null the screen doesn't change.</summary>
    public UiAnimState? State { get; init; }

    private bool IsPlayerHere => IsPlayerAt(this);

    /// <summary>Whether the player is in the same cave as a place, or in town with it, and stays there.</summary>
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
