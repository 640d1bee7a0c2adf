using Torvik.Combat;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Items;

namespace Torvik.Multiplayer;

/// <summary>Puts a bot back on its feet where it has begun.</summary>
public sealed class BotRespawnBehaviour : Component, IPlayerRespawnBehaviour
{
    private IHealth _health = null!;
    private IPlayerMovement _movement = null!;
    private IPlayerAnimator _animator = null!;
    private PlayerAttackBehaviour _attackBehaviour = null!;
    private PlayerAttackRangeDetector _attackRangeDetector = null!;
    private PickupDrops? _pickupDrops;
    private Vector3 _spawnPosition;
    private double _backAt;
    private bool _isRespawning;

    /// <summary>Seconds, where no match says how long.</summary>
    public float Delay { get; set; } = 3;

    [Runtime]
    public Vector3? CustomSpawnPoint { get; set; }

    public float SecondsLeft => (float)Math.Max(0, _backAt - Time.Now);

    public event Action? Respawned;

    public async Job Respawn(float customDelay, bool restoreHealth)
    {
        if (_isRespawning)
            return;

        _isRespawning = true;
        var seconds = customDelay > 0 ? customDelay : NetworkMatchInfo.Instance?.RespawnTime ?? Delay;
        _backAt = Time.Now + seconds;
        await Seconds(seconds);
        if (restoreHealth)
            _health.HealFully();
        GetUp();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _health = Need<IHealth>();
        _movement = Need<IPlayerMovement>();
        _animator = Need<IPlayerAnimator>();
        _attackBehaviour = Need<PlayerAttackBehaviour>();
        _attackRangeDetector = GetInChildren<PlayerAttackRangeDetector>()!;
        _pickupDrops = GetInChildren<PickupDrops>(inactive: true);
        _spawnPosition = Transform.Position;
    }

    private void GetUp()
    {
        _isRespawning = false;
        _attackRangeDetector.Clear();
        _movement.EnableCharacterController();
        _movement.Warp(CustomSpawnPoint ?? _spawnPosition);
        _animator.Rebind();
        if (_pickupDrops.Exists())
            _pickupDrops.GameObject.Active = true;
        _movement.Enabled = true;
        _attackRangeDetector.Enabled = true;
        _attackBehaviour.HandleCombatChanged();
        Respawned?.Invoke();
    }
}
