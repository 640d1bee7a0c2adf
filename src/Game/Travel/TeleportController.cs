using Oskel;
using Torvik.Commentary;
using Torvik.Hero;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Travel;

/// <summary>
/// Brings the player to where this object is: he leaps, the place round him becomes another one, and he lands there.
/// </summary>
public sealed class TeleportController : MonoSingleton<TeleportController>
{
    private const float SecondsOfJump = 0.6f;

    /// <summary>Seconds for which the player hangs in the air.</summary>
    private const float SecondsOfHold = 0.06f;
    private const float SecondsToDissolve = 0.35f;
    private const float SecondsOfLanding = 0.4f;
    private const float SecondsWithoutBackpackLimit = 3;

    private ParticleSystem? _shine;
    private Vector3 _offset;

    /// <summary>The particles where the player leaves and where he lands.</summary>
    public ParticleSystem? Effect { get; set; }

    /// <summary>The particles for special journeys.</summary>
    public ParticleSystem? CustomEffect { get; set; }
    public OskelSoundSourceCompatibilityWrapper? Sound { get; set; }

    /// <summary>Raised with false when a journey begins, and with true when it has ended.</summary>
    public event Action<bool>? OnTeleport;

    [Runtime]
    public bool IsTeleporting { get; private set; }

    /// <summary>Lets the player who is about to leap land this far from this object.</summary>
    public void SetOffset(Vector3 offset) => _offset = offset;

    /// <param name="useCustomAnim">True to show the <see cref="CustomEffect"/>.</param>
    /// <returns>False if the player is already on his way.</returns>
    public bool Teleport(bool toggleBackpackLimit = true, bool useCustomAnim = false)
    {
        if (IsTeleporting || PlayerFacade.Instance is not { } player)
            return false;

        IsTeleporting = true;
        _offset = default;
        _shine = useCustomAnim ? CustomEffect : Effect;
        OnTeleport?.Invoke(false);
        // A player who is being walked to a spot has no collider, so the place that he leaves would not notice.
        PlayerUiTriggerInteractor.Instance?.ClearAllRegistered();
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
        if (IsTeleporting)
            Arrive();
    }

    private IEnumerator<Wait> Travel(PlayerFacade player)
    {
        player.Transform.RotateTo(Transform.Angles, SecondsOfJump);
        yield return Wait.Seconds(SecondsOfJump);
        FreezeFrame.Instance?.Take();
        yield return Wait.Frame;
        FreezeFrame.Instance?.Dissolve(SecondsOfHold, SecondsToDissolve);
        var start = player.Transform.Position;
        if (!player.Health.IsDead)
        {
            player.Warp(Transform.Position + _offset);
            player.Transform.Rotation = Transform.Rotation;
            Shine(player.Transform.Position);
            // The places that he leaves and reaches must notice him before the landing switches his collider off.
            yield return Wait.PhysicsStep;
        }
        // A player who faints on the way is brought home from where he lay: the cave would not notice that a still body
        // leaves.
        if (player.Health.IsDead)
        {
            player.Warp(start);
            player.Animator.ToggleJump(false);
            Arrive();
            yield break;
        }
        yield return Wait.Seconds(SecondsOfHold);
        player.Animator.ToggleJump(false);
        yield return Wait.Seconds(SecondsOfLanding);
        Arrive();
    }

    private void Arrive()
    {
        IsTeleporting = false;
        PlayerFacade.Instance?.Control.Unlock(nameof(TeleportController));
        // A player who has fainted on the way sees the message about that until he gets up.
        if (PlayerFacade.Instance is not { Health.IsDead: true })
            PlayerUiTriggerInteractor.Instance?.ClearAllRegistered();
        OnTeleport?.Invoke(true);
    }

    private void Shine(Vector3 position)
    {
        if (!_shine.Exists())
            return;

        _shine.Transform.Position = position;
        _shine.Play();
    }
}
