using Torvik.Combat;
using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>Marks a fan of lanes and sends a <see cref="EnemyShot"/> down each.</summary>
public class VolleyAttack : SpecialAttack
{
    private const float EscapeDistance = 9;
    private const float EscapeSpeed = 24;

    /// <summary>
    /// The state of the animator in which the boss first gets away, to the far side of its hall; null lets it stay.
    /// </summary>
    public string? Escape { get; init; }

    public required string Movement { get; init; }
    public required float Lands { get; init; }
    public required PoolData Shots { get; init; }
    public int Count { get; init; } = 3;

    /// <summary>Degrees from the first lane to the last.</summary>
    public float Angle { get; init; } = 60;

    /// <summary>
    /// Places of the arena, seen from its middle. If there are any, the shots come from there, each straight at its
    /// target, and the player sees from which. They are chosen at random.
    /// </summary>
    public IReadOnlyList<Vector3> Places { get; init; } = [];

    /// <summary>Raised with each place that a shot will come from, as soon as its lane is marked.</summary>
    public Signal<Vector3> OnPlaceChosen { get; } = [];

    public float Length { get; init; } = 12;

    /// <summary>
    /// The width of a lane: as wide as the shot and the player together. A player who has left the lane must be out of
    /// reach.
    /// </summary>
    public float Width { get; init; } = 2.8f;

    public float Warning { get; init; } = 1;
    public float SecondsBetween { get; init; } = .1f;

    /// <summary>True if all shots together do the damage of one blow.</summary>
    public bool SharesDamage { get; init; }
    public float Rest { get; init; } = .4f;

    /// <summary>Raised when a shot has left, also the first one.</summary>
    public Signal OnShot { get; } = [];

    protected override IEnumerator<Wait> Perform()
    {
        if (Escape is not null)
            yield return Wait.For(GetAway(Escape));

        var origins = ChoosePlaces();
        var lanes = new AttackField[origins.Count > 0 ? origins.Count : Count];
        for (var i = 0; i < lanes.Length; i++)
            lanes[i] =
                origins.Count > 0
                    ? MarkFrom(origins[i])
                    : Mark(AttackShape.Lane(Length, Width), AngleOf(i, Count, Angle));
        yield return WindUp(Movement, Lands, Warning, lanes);
        var hit = SharesDamage ? ShareOf(Hit, lanes.Length) : Hit;
        var flights = new List<(EnemyShot, AttackField)>(lanes.Length);
        for (var i = 0; i < lanes.Length; i++)
        {
            var shot = Pools.Get<EnemyShot>(Shots, at: origins.Count > 0 ? origins[i] : Transform.Position);
            shot.Fire(Self, lanes[i].Transform.Forward, hit, Target);
            flights.Add((shot, lanes[i]));
            OnShot.Raise();
            yield return Wait.For(WatchLanes(flights, SecondsBetween));
        }
        yield return Wait.For(WatchLanes(flights, Rest));
    }

    /// <summary>
    /// The damage of one shot: its part of the whole. It gives no time to recover, since the others may hit right after
    /// it.
    /// </summary>
    private static HitInfo ShareOf(HitInfo hit, int count) =>
        hit with
        {
            Amount = hit.Amount / count,
            PercentAmount = hit.PercentAmount / count,
            Mercy = 0,
        };

    private List<Vector3> ChoosePlaces() =>
        Self.Arena is { } arena ? [.. Dice.Pick(Places, Count).Select(arena.Transform.ToWorldPoint)] : [];

    private AttackField MarkFrom(Vector3 place)
    {
        OnPlaceChosen.Raise(place);
        return MarkAt(place, AttackShape.Lane(Length, Width), Angles.Look((Target.Position - place).Flat()));
    }

    private IEnumerator<Wait> GetAway(string movement)
    {
        var place = Self.SpawnPosition + (Self.SpawnPosition - FirstAim).Flat().Normalized() * EscapeDistance;
        Self.Animator.Play(movement, fade: .1f);
        if (Self.IsDecidedHere)
            Transform.Rotation = Angles.Look((place - Transform.Position).Flat());
        yield return Move(Transform, place, EscapeSpeed);
    }
}
