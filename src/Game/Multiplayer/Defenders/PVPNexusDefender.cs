using Oskel;
using Torvik.Combat;
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>
/// Keeps to one target as long as it sees it, and shows which one that is. It hits players at once, and twice as hard
/// each time. After some seconds without a player it starts again with the first damage.
/// </summary>
public sealed partial class PVPNexusDefender : NexusDefender
{
    private const float BeamSeconds = .2f;
    private const float DefaultPlayerDamageDelay = 5;
    private static readonly Vector3 PlayerChest = new(0, 2, 0);
    private static readonly Vector3 Aim = new(0, 1, 0);

    private IDetectable? _currentTarget;
    private int _currentDamageToPlayer;
    private float _playerDefaultDamageTimer;
    private bool _targetIsPlayer;

    /// <summary>The beam that strikes players.</summary>
    public required Line Laser { get; init; }

    /// <summary>The line that points at its target.</summary>
    public required Line AimingLaser { get; init; }

    /// <summary>An object that is shown with the beam.</summary>
    public required GameObject LaserFlare { get; init; }

    public OskelSoundSourceCompatibilityWrapper? LaserSound { get; set; }

    /// <summary>The highest factor by which its damage can grow.</summary>
    public int DamageIncreaseCap { get; set; } = 10;

    /// <summary>Its target in the game that decides: each game may have seen another one first.</summary>
    [Networked]
    private partial uint TargetId { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _currentDamageToPlayer = Damage;
        ToggleBeam(false);
        AimingLaser.GameObject.Active = false;
    }

    protected override void ChoseAndLookAtTarget()
    {
        ChoseTarget();
        LookAt(_currentTarget);
    }

    protected override void OnShootFromAnimation()
    {
        if (_currentTarget is not { } target)
            return;
        if (!_targetIsPlayer)
        {
            Shoot(target);
            return;
        }
        ToggleBeam(true);
        LaserSound?.PlaySound();
        CancelCalls();
        Later(BeamSeconds, () => ToggleBeam(false));
        target.GameObject.Hit(Hit(_currentDamageToPlayer));
        _currentDamageToPlayer = Math.Clamp(_currentDamageToPlayer * 2, Damage, Damage * DamageIncreaseCap);
    }

    private void ChoseTarget()
    {
        CalmDown();
        if (HasStateAuthority)
        {
            _currentTarget = _currentTarget.OrNull();
            if (_currentTarget is null || !EnemiesDetector.AllDetected.Contains(_currentTarget))
                _currentTarget = EnemiesDetector.GetClosest();
            TargetId = SharedHit.IdOf(_currentTarget?.GameObject);
        }
        else
        {
            // Until news of the target comes, the nearest enemy counts.
            _currentTarget = Runner?.Find(TargetId)?.GameObject.Get<IDetectable>() ?? EnemiesDetector.GetClosest();
        }
        AimingLaser.GameObject.Active = _currentTarget is not null;
        _targetIsPlayer = _currentTarget?.GameObject.Get<PlayerFacade>() is not null;
        if (_currentTarget?.GameObject.Transform.Position is not { } place)
        {
            ToggleBeam(false);
            return;
        }
        AimingLaser.Set(Shots.ProjectileSpawnPoint.Position, place + Aim);
        if (_targetIsPlayer)
            Laser.Set(Shots.ProjectileSpawnPoint.Position, place + PlayerChest);
    }

    private void CalmDown()
    {
        if (_targetIsPlayer || _currentDamageToPlayer == Damage)
        {
            _playerDefaultDamageTimer = 0;
            return;
        }
        _playerDefaultDamageTimer += Time.Delta;
        if (_playerDefaultDamageTimer > DefaultPlayerDamageDelay)
            (_currentDamageToPlayer, _playerDefaultDamageTimer) = (Damage, 0);
    }

    private void ToggleBeam(bool isOn) => Laser.GameObject.Active = LaserFlare.Active = isOn;
}
