using Torvik.Combat;
using Torvik.Enemies.Arenas;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Zones;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Runs down everybody who stands in its lane, once or several times. At the end it has to catch its breath.
/// </summary>
public sealed class RushAttack : SpecialAttack
{
    /// <summary>A state of the animator that goes round and round.</summary>
    public required string Movement { get; init; }

    /// <summary>
    /// The state of the animator in which it gets ready for the first time; null goes straight into the movement.
    /// </summary>
    public string? First { get; init; }

    /// <summary>
    /// The state of the animator in which it catches its breath; null lets it go on with something else.
    /// </summary>
    public string? Daze { get; init; }

    /// <summary>Hits everybody who touches the boss.</summary>
    public required HitTrigger Body { get; init; }

    public int Times { get; init; } = 1;
    public float Length { get; init; } = 22;

    /// <summary>
    /// True if it runs only as far as its target stands, and not always the same <see cref="Length"/>.
    /// </summary>
    public bool EndsAtTarget { get; init; }
    public float Width { get; init; } = 4;
    public float Warning { get; init; } = 1;

    /// <summary>How far in front of the lane's end it stops, so that it doesn't stick in the walls.</summary>
    public float Brakes { get; init; } = 3;
    public float Speed { get; init; } = 32;

    /// <summary>
    /// How far from the middle of its court it runs: a player who follows it out of there has lost the fight.
    /// </summary>
    public float Leash { get; init; } = float.PositiveInfinity;

    /// <summary>
    /// Its speed at each part of the way, as a part of <see cref="Speed"/>. With null the speed stays the same.
    /// </summary>
    public Curve? SpeedCurve { get; init; }
    public float DazeSeconds { get; init; } = 1.5f;

    /// <summary>True if it stops at the first target that it hits, instead of running through.</summary>
    public bool StopsAtHit { get; init; }

    /// <summary>Degrees a second by which it still turns to its target on the way.</summary>
    public float TurnSpeed { get; init; }

    /// <summary>The radius of the ground that it strikes at the end of its last lane; 0 strikes none.</summary>
    public float EndRadius { get; init; }

    /// <summary>
    /// An effect for a boss that vanishes first, and comes from the place of its arena that is farthest from it. If
    /// there is no such place, there is no rush. The effect is seen at both places and goes back to its pool by itself.
    /// </summary>
    public PoolData? TeleportEffect { get; init; }

    /// <summary>Seconds from its appearance there to its first warning.</summary>
    public float WaitTimeAfterTeleport { get; init; } = .4f;

    /// <summary>Raised when it has got to the end of its lane, and no hit has stopped it.</summary>
    public Signal OnArrived { get; } = [];

    protected override IEnumerator<Wait> Perform()
    {
        if (TeleportEffect is { } effect)
        {
            if (!TryTeleport(effect))
                yield break;
            yield return Wait.Seconds(WaitTimeAfterTeleport);
        }
        for (var i = 0; i < Times; i++)
        {
            var length = EndsAtTarget ? Vectors.FlatDistance(Transform.Position, Target.Position) + Brakes : Length;
            var lane = Mark(AttackShape.Lane(length, Width));
            yield return WindUp(i == 0 && First is not null ? First : Movement, lands: 0, Warning, lane);
            if (Self.Animator.State != Movement)
                Self.Animator.Play(Movement, fade: .05f);
            var end = lane.End - lane.Transform.Forward * Brakes;
            var way = MathF.Max(1, Vectors.FlatDistance(Transform.Position, end));
            var circle = EndRadius > 0 && i == Times - 1 ? MarkAt(end, AttackShape.Circle(EndRadius)) : null;
            var hasHit = false;
            void Note(HitInfo hit) => hasHit = true;
            Body.Hit += Note;
            Body.ActivateWithNoTimeLimit(Hit);
            try
            {
                // It goes through everybody whom it hits, instead of pushing them into the next gap between props.
                Self.Collider.Enabled = false;
                yield return (TurnSpeed > 0 || SpeedCurve is not null) && Self.IsDecidedHere
                    ? Wait.For(Chase(way, IsOver))
                    : Move(Transform, end, Speed, IsOver);
            }
            finally
            {
                Self.Collider.Enabled = !Self.Health.IsDead;
                Body.Hit -= Note;
                Body.Deactivate();
                lane.Hide();
            }
            if (circle is not null && Vectors.FlatDistance(Transform.Position, end) < EndRadius)
                circle.Strike(Hit);
            circle?.Hide();
            if (!StopsAtHit || !hasHit)
                OnArrived.Raise();

            bool IsOver()
            {
                circle?.Filled = 1 - Vectors.FlatDistance(Transform.Position, end) / way;
                return StopsAtHit && hasHit || IsLeaving();
            }
        }
        if (Daze is not null)
            yield return Wait.For(Reel(Daze, DazeSeconds));
    }

    private bool IsLeaving()
    {
        // In a match the boss may be met anywhere.
        if (Self.Arena.OrNull()?.Get<CombatZone>() is not { } court)
            return false;

        var way = (Transform.Position - court.Transform.Position).Flat();
        return way.Length() > Leash && Vector3.Dot(way, Transform.Forward) > 0;
    }

    private IEnumerator<Wait> Chase(float way, Func<bool> isOver)
    {
        // Without any speed at the start it would never get away.
        const float LeastSpeed = .05f;

        var whole = way;
        while (way > 0 && !isOver())
        {
            var step = Speed * MathF.Max(LeastSpeed, SpeedCurve?.At(1 - way / whole) ?? 1) * Time.Delta;
            var before = Transform.Position;
            var wanted = Angles.Look((Target.Position - before).Flat());
            Transform.Rotation = Angles.Towards(Transform.Rotation, wanted, TurnSpeed * Time.Delta);
            Transform.Position = before + Transform.Forward * step;
            way -= step;
            yield return Wait.Frame;

            // If it has hardly moved, the ground may have ended there.
            if (Vectors.FlatDistance(before, Transform.Position) < step * .1f)
                break;
        }
    }

    private bool TryTeleport(PoolData effect)
    {
        const float Room = 3;

        var places = Self.Arena?.GetInChildren<EnemyTeleportLocations>();
        if (
            places?.ReturnFurthestLocation(Transform.Position) is not { } place
            || !Game.Current.Navigation.Sample(place.Position, Room, out var ground)
        )
            return false;

        Pools.Get(effect, at: Transform.Position);
        Self.Agent.Warp(ground);
        Transform.Rotation = Angles.Look((Target.Position - Transform.Position).Flat());
        Pools.Get(effect, at: Transform.Position);
        return true;
    }
}
