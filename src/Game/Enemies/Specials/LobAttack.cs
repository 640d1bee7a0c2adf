namespace Torvik.Enemies.Specials;

/// <summary>
/// Throws things in a high arc: at its target, round it or round itself. Where they come down is marked while they fly.
/// </summary>
public sealed class LobAttack : SpecialAttack
{
    /// <summary>A state of the animator; null lets the enemy go on with what it does.</summary>
    public required string? Movement { get; init; }

    /// <summary>Seconds into the movement when it lets go.</summary>
    public required float Lands { get; init; }

    /// <summary>The pool of the shots: objects with a <see cref="LobbedShot"/>.</summary>
    public required PoolData Shots { get; init; }

    /// <summary>The hand that throws; null lets the things fall out of the air.</summary>
    public Transform? From { get; init; }

    public int Count { get; init; } = 1;

    /// <summary>The radius of the ring in which they come down; 0 for all on the target.</summary>
    public float Ring { get; init; }

    /// <summary>
    /// True if the first comes down on the target all the same: a player who stands still is not safe.
    /// </summary>
    public bool HitsTarget { get; init; }

    /// <summary>True if the ring lies round the enemy itself, not round its target.</summary>
    public bool IsRoundSelf { get; init; }

    /// <summary>How far off the ring they may come down.</summary>
    public float Scatter { get; init; }

    /// <summary>
    /// Places of the arena, seen from its middle. If there are any, the shots come down on those round their target.
    /// </summary>
    public IReadOnlyList<Vector3> Places { get; init; } = [];

    public float Warning { get; init; } = .7f;
    public float SecondsBetween { get; init; } = .08f;
    public float Rest { get; init; } = .7f;

    /// <summary>The state of the animator in which it rests; null lets the movement end.</summary>
    public string? Afterwards { get; init; }

    protected override IEnumerator<Wait> Perform()
    {
        const float Sky = 16;

        yield return WindUp(Movement, Lands, Warning);
        foreach (var wanted in ChoosePlaces())
        {
            // A shot that would come down in a wall or a pit is not thrown.
            if (!Game.Current.Navigation.Sample(wanted, 1, out var place))
                continue;

            var start = From?.Position ?? place + new Vector3(0, Sky, 0);
            Pools.Get<LobbedShot>(Shots, at: start).Setup(start, place, Hit, []);
            yield return Wait.Seconds(SecondsBetween);
        }
        if (Afterwards is not null)
            Self.Animator.Play(Afterwards, fade: .15f);
        yield return Wait.Seconds(Rest);
    }

    private IEnumerable<Vector3> ChoosePlaces()
    {
        // The places vary, wherever the target stands.
        const float Chance = 9;

        if (Places.Count > 0 && Self.Arena is { } arena)
            return Places
                .Select(arena.Transform.ToWorldPoint)
                .OrderBy(place => Vectors.FlatDistance(place, Target.Position) + Dice.Range(0, Chance))
                .Take(Count)
                .ToList();

        var middle = IsRoundSelf ? Transform.Position : Target.Position;
        var first = Dice.Range(0f, 360);
        return Enumerable
            .Range(0, Count)
            .Select(i =>
            {
                if (i == 0 && HitsTarget)
                    return Target.Position;

                var way = Vector3.Transform(Vector3.UnitZ, Angles.About(Vector3.UnitY, first + i * 360f / Count));
                return middle + way * MathF.Max(0, Ring + Dice.Range(-Scatter, Scatter));
            });
    }
}
