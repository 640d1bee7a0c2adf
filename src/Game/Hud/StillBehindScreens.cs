using Torvik.Drills;
using Torvik.Hero;
using Torvik.Places;
using Torvik.States;
using Torvik.Travel;
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>
/// Stops the world in a cave as long as a screen or window holds the player, so that nobody is beaten while he reads.
/// The fire drill and its clock stop, too. The world goes on where nobody can hurt him, as in films or on his leap
/// home, and wherever others play too.
/// </summary>
public sealed class StillBehindScreens : Component
{
    private TimeScaleRequest? _stillness;

    private static bool IsWorldWaiting =>
        (ButtonFocus.HoldsPlayer || GameStateController.Instance.IsApplicationPaused)
        && (CaveTrigger.IsPlayerInCave || FireDrill.Instance is { Level: not null })
        && PlayerFacade.Instance is { Films.IsLocked: false, Health.IsDead: false }
        && TeleportController.Instance is not { IsTeleporting: true };

    protected override void OnFrame()
    {
        if (!IsWorldWaiting)
            LetGoOn();
        else if (_stillness is not { IsHeld: true })
            _stillness = Time.RequestScale(0);
    }

    protected override void OnDisable() => LetGoOn();

    private void LetGoOn()
    {
        _stillness?.Release();
        _stillness = null;
    }
}
