using Torvik.Analytics;
using Torvik.Combat;
using Torvik.Hero.Attacks;
using Torvik.Items;
using Torvik.Monetization;
using Torvik.Ui;

namespace Torvik.Hero.Spawning;

/// <summary>Lays the player down when the health is gone, and asks for the way back.</summary>
public sealed class PlayerDiedBehaviour : Component
{
    /// <summary>The player sees first that he has fainted.</summary>
    private const float SecondsToAdvertisement = 1.5f;

    private IHealth _health = null!;
    private IPlayerMovement _movement = null!;
    private IPlayerAnimator _animator = null!;
    private IPlayerRespawnBehaviour _respawn = null!;
    private PlayerAttackBehaviour _attackBehaviour = null!;
    private PlayerAttackRangeDetector _detector = null!;
    private PlayerInventory _inventory = null!;
    private PickupDrops? _pickupDrops;
    private PlayerFacade? _player;

    /// <summary>The mode of the screen until the player is back.</summary>
    public UiAnimState? PlayerDeadState { get; set; }

    protected override void OnCreate()
    {
        _health = Need<IHealth>();
        _movement = Need<IPlayerMovement>();
        _animator = Need<IPlayerAnimator>();
        _respawn = Need<IPlayerRespawnBehaviour>();
        _attackBehaviour = Need<PlayerAttackBehaviour>();
        _detector = GetInChildren<PlayerAttackRangeDetector>()!;
        _inventory = Need<PlayerInventory>();
        _pickupDrops = GetInChildren<PickupDrops>(inactive: true);
        _player = Get<PlayerFacade>();
        _health.Died += LieDown;
    }

    protected override void OnDestroy() => _health.Died -= LieDown;

    private void LieDown(IHealth health)
    {
        _animator.PlayDeadAnimation();
        _player?.Control.Lock(nameof(PlayerDiedBehaviour));
        _movement.Enabled = false;
        _movement.DisableCharacterController();
        _attackBehaviour.HandleCombatChanged();
        _inventory.HideRangedIndicator();
        _detector.Enabled = false;
        if (_pickupDrops.Exists())
            _pickupDrops.GameObject.Active = false;
        if (_player is { IsLocal: true })
        {
            PlayerDeadState?.ChangeAndRegister();
            AdsConfig.Instance.ShowInterstitial("player_death", SecondsToAdvertisement, showTeaser: true);
        }
        StandUpAgain().Forget();
        GameEvents.AreaAction("character_died");
    }

    private async Job StandUpAgain()
    {
        await _respawn.Respawn(customDelay: -1, restoreHealth: true);
        _player?.Control.Unlock(nameof(PlayerDiedBehaviour));
    }
}
