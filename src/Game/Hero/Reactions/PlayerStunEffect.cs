using Torvik.Combat;
using Torvik.Combat.Forces;

namespace Torvik.Hero.Reactions;

/// <summary>Lets a stunned player reel about, helpless, until his head is clear.</summary>
public sealed partial class PlayerStunEffect : NetworkBehaviour, ICanBeStunned
{
    private const float BarOpacity = .35f;

    private PlayerFacade _player = null!;
    private int _stuns;

    /// <summary>True while he reels, as the others in a match are told.</summary>
    [Networked(OnChanged = nameof(ShowFellow))]
    private partial bool IsReeling { get; set; }

    public void Stun(float duration)
    {
        if (_player.IsStunned || _player.Health.IsDead)
            return;

        Toggle(true);
        WakeAfter(duration).Forget();
    }

    public void StopStun()
    {
        if (_player.IsStunned)
            Toggle(false);
    }

    protected override void OnCreate()
    {
        _player = Need<PlayerFacade>();
        _player.Health.Died += OnDied;
    }

    protected override void OnDestroy() => _player.Health.Died -= OnDied;

    protected override void NetworkTick() => IsReeling = _player.IsStunned;

    // A player who was lost while he was stunned comes back with a clear head. No other game tells this one of that.
    protected override void AuthorityChanged(PlayerRef before)
    {
        base.AuthorityChanged(before);
        Show(_player.IsStunned);
    }

    private async Job WakeAfter(float duration)
    {
        var stun = ++_stuns;
        await RealSeconds(duration);
        // Another stun may have begun after this one ended early.
        if (stun == _stuns)
            StopStun();
    }

    private void OnDied(IHealth health) => StopStun();

    private void ShowFellow()
    {
        if (!HasStateAuthority)
            Show(IsReeling);
    }

    private void Toggle(bool isOn)
    {
        _player.IsStunned = isOn;
        Show(isOn);
    }

    private void Show(bool isOn)
    {
        _player.Animator.ToggleMovementAnimation(!isOn);
        _player.HealthPresenter.SetBarOpacity(isOn ? BarOpacity : 1);
        if (isOn)
        {
            _player.Animator.PlayStunAnimation();
            _player.Inventory.HideRangedIndicator();
            _player.StatusEffectParticlePlayer.OrNull()?.StunPlay();
        }
        else
        {
            _player.Animator.StopStunAnimation();
            _player.Inventory.ShowRangedIndicator();
            _player.StatusEffectParticlePlayer.OrNull()?.StunStop();
        }
    }
}
