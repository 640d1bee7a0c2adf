/*
 * Runs one journey at a time. Teleport locks the player's controls, tells the listeners and starts
 * Travel, which waits for the jump, moves the player in the dark and ends in Arrive. Arrive undoes
 * the lock and reports the end; OnDisable calls it too if a journey is cut short. IsTeleporting is
 * set from the start to Arrive and turns away a second call.
 */
using Oskel;
using Torvik.Commentary;
using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.World;

/// <summary>
/// Brings the player to where this object stands: a jump into the light, a short dark, and it lands there.
/// </summary>
public sealed class TeleportController : MonoSingleton<TeleportController>
{
    private const float SecondsOfJump = 0.45f;
    private const float SecondsToDark = 0.2f;
    private const float SecondsOfDark = 0.15f;
    private const float SecondsToLight = 0.35f;
    private const float SecondsOfLanding = 0.4f;
    private const float SecondsWithoutBackpackLimit = 3;

    /// <summary>Shines where the player leaves and where it lands.</summary>
    public ParticleSystem? Effect { get; set; }
    public OskelSoundSourceCompatibilityWrapper? Sound { get; set; }

    /// <summary>False when a journey begins, true when it has ended.</summary>
    public event Action<bool>? Teleported;

    [Runtime]
    public bool IsTeleporting { get; private set; }

    /// <returns>False while the player is already on its way.</returns>
    public bool Teleport(bool toggleBackpackLimit = true)
    {
        if (IsTeleporting || PlayerFacade.Instance is not { } player)
            return false;

        IsTeleporting = true;
        // Raised before the player is moved, so a listener can still read the place that it
        // leaves. The flag is already set, so a listener that calls Teleport again gets false.
        Teleported?.Invoke(false);
        player.Control.Lock(nameof(TeleportController));
        player.Movement.ResetMotion();
        player.OnPortalEnter();
        player.Animator.ToggleJump(true);
        if (toggleBackpackLimit)
            player.Backpack.ToggleSizeLimitForSeconds(SecondsWithoutBackpackLimit).Forget();
        BackToTownArrowHintInBonusCave.Instance?.Hide();
        Analytics.GameEvents.ReturnedToMainScreen(player.Backpack.PercentOfCapacity);
        Analytics.TutorialProgress.ReturnedToTown();
        VoiceEvents.Instance?.ExitCave();
        Shine(player.Transform.Position);
        Sound.OrNull()?.PlaySound();
        Run(Travel(player));
        return true;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Without this a journey cut short would leave the controls locked and listeners waiting
        // for its end.
        if (IsTeleporting)
            Arrive();
    }

    /// <summary>
    /// The waits add up: the player is moved after about 0.65 s (0.45 + 0.2), stops jumping at 0.8
    /// s and is free at 1.2 s. They stay the same when there is no fader.
    /// </summary>
    private IEnumerator<Wait> Travel(PlayerFacade player)
    {
        yield return Wait.Seconds(SecondsOfJump);
        if (FadeView.Instance is { } fader)
            fader.Blink(SecondsToDark, SecondsOfDark, SecondsToLight, onShown: null, onBlinkCompleted: null);
        yield return Wait.Seconds(SecondsToDark);
        player.Warp(Transform.Position);
        player.Transform.Rotation = Transform.Rotation;
        Shine(Transform.Position);
        yield return Wait.Seconds(SecondsOfDark);
        player.Animator.ToggleJump(false);
        yield return Wait.Seconds(SecondsOfLanding);
        Arrive();
    }

    private void Arrive()
    {
        // Cleared before the event, so that a listener can already begin the next journey.
        IsTeleporting = false;
        PlayerFacade.Instance?.Control.Unlock(nameof(TeleportController));
        PlayerUiTriggerInteractor.Instance?.ClearAllRegistered();
        Teleported?.Invoke(true);
    }

    private void Shine(Vector3 position)
    {
        if (!Effect.Exists())
            return;

        Effect.Transform.Position = position;
        Effect.Play();
    }
}
