using Torvik.Combat;
using Torvik.Hero.Attacks;
using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Hero.Spawning;

/// <summary>Puts the player back on its feet in the town, with some of its health.</summary>
public class PlayerDefaultRespawn : Component, IPlayerRespawnBehaviour
{
    /// <summary>Long enough for a physics step.</summary>
    private const float SecondsToBeNoticed = .04f;

    /// <summary>The town comes through the picture of where it lay.</summary>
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

    /// <summary>Seconds.</summary>
    public float Delay { get; set; } = 3;

    /// <summary>The mode of the screen that ends when the player is back.</summary>
    public UiAnimState? RespawnState { get; set; }

    [Runtime]
    public Vector3? CustomSpawnPoint { get; set; }

    /// <summary>Until it is back; 0 while it is on its feet.</summary>
    public float SecondsLeft => (float)Math.Max(0, _backAt - Time.Now);

    protected virtual float UsualDelay => Delay;

    /// <summary>The part of the full health, from 0 to 1, with which it gets up.</summary>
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
        // Volumes hear of no exit of a body that was switched off: they have to see it once more before it leaves them.
        _movement.EnableCharacterController();
        await Seconds(SecondsToBeNoticed);

        FreezeFrame.Instance?.Dissolve(delay: 0, SecondsToDissolve);
        _detector.Clear();
        _movement.Warp(FindPlace());
        // How somebody gets up, his own game tells all others of a match. Bots are only in this one.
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

    /// <summary>Whoever lies there himself keeps it when a fellow gets up.</summary>
    private void LeaveState()
    {
        if (this.IsOfFellow || RespawnState is not { IsActive: true } state)
            return;

        state.UnlockStateChange();
        state.ChangeToPreviousState();
    }
}
