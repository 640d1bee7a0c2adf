using Oskel;
using Torvik.Commentary;
using Torvik.Hero;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Travel;

/// <summary>
/// Brings the player to where this object stands: it leaps, the place round it becomes another one, and it lands there.
/// </summary>
public sealed class TeleportController : MonoSingleton<TeleportController>
{
    private const float SecondsOfJump = 0.6f;

    /// <summary>The player hangs in the air.</summary>
    private const float SecondsOfHold = 0.06f;
    private const float SecondsToDissolve = 0.35f;
    private const float SecondsOfLanding = 0.4f;
    private const float SecondsWithoutBackpackLimit = 3;

    private ParticleSystem? _shine;
    private Vector3 _offset;

    /// <summary>Shines where the player leaves and where it lands.</summary>
    public ParticleSystem? Effect { get; set; }

    /// <summary>Shines instead of it for special journeys.</summary>
    public ParticleSystem? CustomEffect { get; set; }
    public OskelSoundSourceCompatibilityWrapper? Sound { get; set; }

    /// <summary>False when a journey begins, true when it has ended.</summary>
    public event Action<bool>? OnTeleport;

    [Runtime]
    public bool IsTeleporting { get; private set; }

    /// <summary>Lets the player who is about to leap land beside this object.</summary>
    public void SetOffset(Vector3 offset) => _offset = offset;

    /// <param name="useCustomAnim">With the <see cref="CustomEffect"/>.</param>
    /// <returns>False while the player is already on its way.</returns>
    public bool Teleport(bool toggleBackpackLimit = true, bool useCustomAnim = false)
    {
        if (IsTeleporting || PlayerFacade.Instance is not { } player)
            return false;

        IsTeleporting = true;
        _offset = default;
        _shine = useCustomAnim ? CustomEffect : Effect;
        OnTeleport?.Invoke(false);
        // Whoever is walked about has no collider, and the place left would not notice.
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
        // Whoever faints on the way is brought home from where it lies: the cave would not notice a still body leave.
        if (player.Health.IsDead)
        {
            player.Animator.ToggleJump(false);
            Arrive();
            yield break;
        }
        player.Warp(Transform.Position + _offset);
        player.Transform.Rotation = Transform.Rotation;
        Shine(player.Transform.Position);
        // The places left and reached must notice the player before the landing takes its collider away.
        yield return Wait.PhysicsStep;
        yield return Wait.Seconds(SecondsOfHold);
        player.Animator.ToggleJump(false);
        yield return Wait.Seconds(SecondsOfLanding);
        Arrive();
    }

    private void Arrive()
    {
        IsTeleporting = false;
        PlayerFacade.Instance?.Control.Unlock(nameof(TeleportController));
        // Whoever has fainted on the way is told so until he gets up.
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
