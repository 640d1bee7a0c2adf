using Torvik.Enemies.Attacks;
using Torvik.Enemies.Zones;
using Torvik.Hero;

namespace Torvik.Machines;

/// <summary>
/// Shoots fireballs along its front at fixed intervals while the player is near. A red lane shows beforehand where. In
/// a camp it only shoots while the enemies there fight.
/// </summary>
public sealed class FireballTrap : Component
{
    private const float LaneWidth = 1.5f;

    /// <summary>The height over its foot at which shots fly, so that they don't pass over anybody.</summary>
    private const float FlightHeight = 1.2f;

    private AttackField? _lane;
    private CombatZone? _camp;
    private float _timer;

    public required PoolData BulletsPool { get; init; }

    /// <summary>The place where shots come out.</summary>
    public required Transform Muzzle { get; init; }

    public float TimeBetweenShots { get; init; } = 3;

    /// <summary>Seconds from <see cref="OnAim"/> to the shot.</summary>
    public float AimTime { get; init; } = .9f;

    public float Range { get; init; } = 13;

    /// <summary>Degrees a second by which it turns to the player while it aims; 0 keeps its direction.</summary>
    public float TurnSpeed { get; init; }

    public Signal OnAim { get; } = [];
    public Signal OnShot { get; } = [];

    protected override void OnEnable()
    {
        // Several traps in a row don't all shoot at once.
        _timer = Dice.Range(0, .9f * TimeBetweenShots);
    }

    protected override void OnStart() => _camp = CombatZone.At(Transform.Position);

    protected override void OnDisable() => EndAiming();

    protected override void OnFrame()
    {
        if (_camp.OrNull() is { CurrentState: not CombatZoneState.Active })
        {
            EndAiming();
            return;
        }
        if (PlayerFacade.Instance is not { } player)
            return;

        var way = (player.Transform.Position - Transform.Position).Flat();
        // Some waypoints are within its range. A player who has just landed is not attacked.
        if (_lane is null && (way.Length() > Range || player.HasJustArrived))
            return;

        _timer += Time.Delta;
        if (_lane is null && _timer < TimeBetweenShots - AimTime)
            return;

        if (TurnSpeed > 0 && way.LengthSquared() > 1)
            Transform.Rotation = Angles.Towards(Transform.Rotation, Angles.Look(way), TurnSpeed * Time.Delta);
        Aim();
        if (_timer >= TimeBetweenShots)
            Shoot();
    }

    private void Aim()
    {
        if (_lane is null)
        {
            _lane = AttackField.Show(this, AttackShape.Lane(Range, LaneWidth), Transform.Position, striker: Transform);
            OnAim.Raise();
        }
        _lane.Filled = MathF.Min(.99f, 1 - (TimeBetweenShots - _timer) / AimTime);
    }

    private void Shoot()
    {
        var bullet = Pools.Get<FireballTrapBullet>(BulletsPool, at: Muzzle.Position, turn: Transform.Rotation);
        bullet.Fire(Range, Transform.Position.Y + FlightHeight);
        EndAiming();
        OnShot.Raise();
    }

    private void EndAiming()
    {
        if (_lane is null)
            return;

        _lane.OrNull()?.HideFor(this);
        _lane = null;
        // A player who comes back to a fight is warned for the full time again.
        _timer = 0;
    }
}
