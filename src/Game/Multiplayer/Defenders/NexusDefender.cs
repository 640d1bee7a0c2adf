using Torvik.Combat;
using Torvik.Places;

namespace Torvik.Multiplayer;

/// <summary>
/// A turret beside a nexus. It looks at the nearest enemy and shoots now and then. Every game shows that by itself; a
/// shot only hurts in the game that decides.
/// </summary>
public class NexusDefender : NetworkBehaviour
{
    /// <summary>The trigger of its animator for a shot.</summary>
    public static readonly AnimTrigger ShootTrigger = new("Shoot");

    private static readonly Vector3 Chest = new(0, 1.4f, 0);

    private LookAtTarget _lookAtTarget = null!;
    private float _timeToShoot;

    /// <summary>Seconds between two shots.</summary>
    public float ShootInterval { get; set; } = 3;

    public int Damage { get; set; } = 10;

    public required Animator Animator { get; init; }
    public required DefenderAnimatorListener CombatListener { get; init; }
    public required ProjectileSpawner Shots { get; init; }

    /// <summary>Where it looks when no enemy is there; null for its first direction.</summary>
    public Transform? DefaultLookAtTarget { get; set; }

    [Runtime]
    protected IDetector EnemiesDetector { get; private set; } = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _lookAtTarget = GetInChildren<LookAtTarget>()!;
        var eyes = GetInChildren<TriggerDetector>()!;
        eyes.SetFilters(eyes.GameObject.GetAllInChildren<IGameObjectFilter>());
        EnemiesDetector = eyes;
        CombatListener.Shoot += OnShootFromAnimation;
    }

    protected override void OnDestroy()
    {
        CombatListener.Shoot -= OnShootFromAnimation;
        base.OnDestroy();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        _timeToShoot -= Time.Delta;
        // Until the match begins, players may still stand in the wrong garden.
        if (
            _timeToShoot <= 0
            && EnemiesDetector.IsAnyDetected
            && NetworkMapGameFlow.Instance is not { IsPlaying: false }
        )
        {
            Animator.Fire(ShootTrigger);
            _timeToShoot = ShootInterval;
        }
        ChoseAndLookAtTarget();
    }

    protected virtual void ChoseAndLookAtTarget() => LookAt(EnemiesDetector.GetClosest());

    protected void LookAt(IDetectable? target) =>
        _lookAtTarget.SetTarget(target is null ? DefaultLookAtTarget : target.GameObject.Transform);

    protected virtual void OnShootFromAnimation()
    {
        if (EnemiesDetector.GetClosest() is { } target)
            Shoot(target);
    }

    protected void Shoot(IDetectable target) => Shots.Spawn(target.GameObject.Transform.Position + Chest, Hit(Damage));

    protected HitInfo Hit(int damage) =>
        new()
        {
            Amount = damage,
            Source = GameObject,
            IsForShow = !HasStateAuthority,
        };
}
