using Torvik.Analytics;
using Torvik.Combat;
using Torvik.Hero.Attacks;
using Torvik.Items;
using Torvik.Monetization;
using Torvik.Multiplayer;
using Torvik.Places;
using Torvik.StandingStill;
using Torvik.Ui;

namespace Torvik.Hero.Spawning;

/// <summary>Lets the player faint when his health is gone, and asks for the way back.</summary>
public sealed class PlayerDiedBehaviour : Component
{
    /// <summary>Seconds until an advertisement: the player first sees that he has fainted.</summary>
    private const float SecondsToAdvertisement = 1.5f;

    /// <summary>World units. A player who is nearer to the ground lies on it.</summary>
    private const float LeastFall = .3f;

    /// <summary>World units. Ground further down isn't looked for.</summary>
    private const float LongestFall = 20;

    /// <summary>World units a second squared.</summary>
    private const float Gravity = 15;

    private static readonly uint Floors = Layers.Mask(WorldLayers.Ground, WorldLayers.Walls, WorldLayers.Rocks);

    private IHealth _health = null!;
    private IPlayerMovement _movement = null!;
    private IPlayerAnimator _animator = null!;
    private IPlayerRespawnBehaviour _respawn = null!;
    private PlayerAttackBehaviour _attackBehaviour = null!;
    private PlayerAttackRangeDetector _detector = null!;
    private PlayerInventory _inventory = null!;
    private PickupDrops? _pickupDrops;
    private PlayerFacade? _player;
    private bool _isDown;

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
        _respawn.Respawned += StandUp;
        if (_health is LegacyHealth health)
            health.Revived += StandUpAsFellow;
    }

    protected override void OnDestroy()
    {
        _health.Died -= LieDown;
        _respawn.Respawned -= StandUp;
        if (_health is LegacyHealth health)
            health.Revived -= StandUpAsFellow;
    }

    // Health reports every blow that leaves none, even blows against a player who already lies on the ground.
    private void LieDown(IHealth health)
    {
        if (_isDown)
            return;

        _isDown = true;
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
            ShowDeath();
            Run(Fall());
            // In a match, the others wouldn't wait for a player who sees an advertisement.
            if (!_player.IsMultiplayer)
                AdsConfig.Instance.ShowInterstitial("player_death", SecondsToAdvertisement, showTeaser: true);
        }
        _respawn.Respawn(customDelay: -1, restoreHealth: true).Forget();
        if (!this.IsOfFellow)
            GameEvents.AreaAction("character_died");
    }

    /// <summary>
    /// Lets a player who was thrown into the air come down, although nothing else moves him any more.
    /// </summary>
    private IEnumerator<Wait> Fall()
    {
        var knee = Transform.Position + Vector3.UnitY;
        var floor = Game.Current.Physics.Ray(knee, -Vector3.UnitY, LongestFall, Floors)?.Point.Y ?? float.MaxValue;
        // A player who stands on the ground has nowhere to fall.
        if (Transform.Position.Y < floor + LeastFall)
            yield break;

        for (var speed = 0f; _isDown && Transform.Position.Y > floor; )
        {
            speed += Gravity * Time.Delta;
            var place = Transform.Position;
            Transform.Position = place with { Y = Math.Max(floor, place.Y - speed * Time.Delta) };
            yield return Wait.Frame;
        }
    }

    private void ShowDeath()
    {
        // The end of a match keeps its own screen: there is no other way home.
        if (NetworkMapGameFlow.Instance is { IsOver: true })
            return;

        // An open map keeps other screens away, and none of the screens that were open here is wanted at the bed.
        UiAnimStateMachine.LockStateChange = false;
        PlayerUiTriggerInteractor.Instance?.ResetToDefaultState();
        PlayerDeadState?.ChangeAndRegister();
    }

    /// <summary>
    /// Lets another player of a match stand up. His health comes from his own game, a little after his time here is
    /// over.
    /// </summary>
    private void StandUpAsFellow()
    {
        if (this.IsOfFellow)
            StandUp();
    }

    private void StandUp()
    {
        // A player who is carried back into the world may still be unconscious.
        if (!_isDown || _health.IsDead)
            return;

        _isDown = false;
        _player?.Control.Unlock(nameof(PlayerDiedBehaviour));
    }
}
