using Torvik.Combat;
using Torvik.Hero.Attacks;
using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Hero.Spawning;

/// <summary>Puts the player back on its feet in the town, with some of its health.</summary>
public class PlayerDefaultRespawn : Component, IPlayerRespawnBehaviour
{
    /// <summary>Seconds in which triggers can notice the player: long enough for a physics step.</summary>
    private const float SecondsToBeNoticed = .04f;

    /// <summary>Seconds in which the town appears through the picture of where he lay.</summary>
    private const float SecondsToDissolve = .35f;

    private static readonly PerGame<FloatRemoteValue> HealPercent = new(() =>
        new("hp_after_respawn", .25f) { Least = .01f, Most = 1 }
    );

    private IPlayerMovement _movement = null!;
    private IPlayerAnimator _animator = null!;
    private IHealth _health = null!;
    private PlayerAttackRangeDetector _detector = null!;
    private PlayerAttackBehaviour _attackBehaviour = null!;
    private PlayerInventory _inventory = null!;
    private PickupDrops? _pickupDrops;
    private Vector3 _spawnPosition;
    private double _backAt;

    /// <summary>Seconds until he is back.</summary>
    public float Delay { get; set; } = 3;

    /// <summary>The mode of the screen that ends when the player is back.</summary>
    public UiAnimState? RespawnState { get; set; }

    [Runtime]
    public Vector3? CustomSpawnPoint { get; set; }

    /// <summary>Seconds until he is back; 0 while he is on his feet.</summary>
    public float SecondsLeft => (float)Math.Max(0, _backAt - Time.Now);

    protected virtual float UsualDelay => Delay;

    /// <summary>The part of the full health, from 0 to 1, with which he gets up.</summary>
    protected virtual float HealthShare => HealPercent.Value.Value;

    public event Action? Respawned;

    public async Job Respawn(float customDelay, bool restoreHealth)
    {
        var delay = customDelay > 0 ? customDelay : UsualDelay;
        if (!this.IsOfFellow)
            RespawnView.TimeToRespawn = delay;
        _backAt = Time.Now + delay;
        await Seconds(delay);

        FreezeFrame.Instance?.Take();
        // Triggers don't notice the exit of a body that was switched off: they have to see it once more before it
        // leaves them.
        _movement.EnableCharacterController();
        await Seconds(SecondsToBeNoticed);

        FreezeFrame.Instance?.Dissolve(delay: 0, SecondsToDissolve);
        _detector.Clear();
        _movement.Warp(FindPlace());
        // In a match, a player's own game tells all others how he gets up. Bots are only in this game.
        var isTold = Get<NetworkObject>() is { IsOfFellow: true };
        if (!isTold)
            _animator.Rebind();
        _movement.Enabled = true;
        _detector.Enabled = true;
        if (_pickupDrops.Exists())
            _pickupDrops.GameObject.Active = true;
        _attackBehaviour.HandleCombatChanged();
        _inventory.RefreshHandItem();
        if (restoreHealth)
        {
            _health.SetPercent(HealthShare);
            if (!isTold)
                _animator.PlayCustomAnimation(PlayerAnimatorHashes.GetUp);
        }
        LeaveState();
        Respawned?.Invoke();
    }

    protected virtual Vector3 FindPlace() => CustomSpawnPoint ?? _spawnPosition;

    protected override void OnCreate()
    {
        _movement = Need<IPlayerMovement>();
        _animator = Need<IPlayerAnimator>();
        _health = Need<IHealth>();
        _detector = GetInChildren<PlayerAttackRangeDetector>()!;
        _attackBehaviour = Need<PlayerAttackBehaviour>();
        _inventory = Need<PlayerInventory>();
        _pickupDrops = GetInChildren<PickupDrops>(inactive: true);
        _spawnPosition = PlayerDefaultSpawnPoint.Instance?.Transform.Position ?? Transform.Position;
    }

    /// <summary>
    /// Leaves the state of the screen that counts the time. A player who still lies on the ground himself keeps it when
    /// another one gets up.
    /// </summary>
    private void LeaveState()
    {
        if (this.IsOfFellow || RespawnState is not { } state)
            return;

        if (!state.IsActive)
        {
            // A question that was open when he fainted can lead him on to the shop. Its way back must not end here.
            UiAnimStateMachine.Forget(state);
            return;
        }
        state.UnlockStateChange();
        state.ChangeToPreviousState();
    }
}
