using Torvik.Enemies.Arenas;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Flies to a perch of its arena and roars, until the roof comes down in pieces. One piece falls where its target
/// stands, the others anywhere round it. The last piece is larger, and stays: see <see cref="Arenas.BigRock"/>.
/// </summary>
public sealed class RockFallAttack : SpecialAttack
{
    private const float FlightHeight = 7;
    private const float Sky = 12;
    private const float SecondsToFall = .35f;

    /// <summary>
    /// The shortest and the longest time in which a rock comes down, in seconds. No two of a wave land together.
    /// </summary>
    private const float ShortestFall = .9f;
    private const float LongestFall = 1.4f;

    /// <inheritdoc cref="DropAttack.Body"/>
    public required Transform Body { get; init; }

    /// <summary>The states in which it takes off, comes down and roars.</summary>
    public required string TakeOff { get; init; }
    public required string Descend { get; init; }
    public required string Roar { get; init; }

    /// <summary>When it leaves the ground, and when its voice is heard, in seconds.</summary>
    public required float Leaves { get; init; }
    public required float RoarBegins { get; init; }

    /// <summary>The pool of the rocks: objects with a <see cref="LobbedShot"/>.</summary>
    public required PoolData Rocks { get; init; }

    public int Waves { get; init; } = 3;
    public int RocksInWave { get; init; } = 4;

    /// <summary>The ring round the target in which the other rocks come down: its inner and its outer radius.</summary>
    public float Nearest { get; init; } = 4.5f;
    public float Furthest { get; init; } = 9;

    public float SecondsBetween { get; init; } = 1.5f;
    public float FlightSeconds { get; init; } = 1.1f;

    protected override IEnumerator<Wait> Perform()
    {
        var perch = Self.Arena?.GetInChildren<EnemyTeleportLocations>()?.ReturnFurthestLocation(Target.Position);
        if (perch is not null)
            yield return Wait.For(FlyTo(perch.Position));
        Self.Animator.Play(Roar, fade: .1f);
        yield return Wait.Seconds(RoarBegins);
        OnStrike.Raise();
        yield return Wait.Seconds(.6f);
        for (var wave = 0; wave < Waves; wave++)
        {
            BringDown();
            yield return Wait.Seconds(SecondsBetween);
        }
        if (Self.Arena?.GetInChildren<BigRock>(inactive: true) is { IsStanding: false } rock)
            yield return Wait.For(rock.Fall(MarkAt, Target.Position, Hit));
    }

    private IEnumerator<Wait> FlyTo(Vector3 place)
    {
        var start = Transform.Position;
        try
        {
            Self.Animator.Play(TakeOff, fade: .1f);
            yield return Wait.Seconds(Leaves);
            OnWarning.Raise();
            Self.Agent.Enabled = false;
            Self.ToggleDetection(false);
            for (var time = 0f; time < FlightSeconds; time += Time.Delta)
            {
                var part = time / FlightSeconds;
                Transform.Position = Vector3.Lerp(start, place, Easing.Apply(part, Ease.InOutSine));
                Body.LocalPosition = new(0, FlightHeight * MathF.Sin(part * MathF.PI), 0);
                TurnTo(Target.Position);
                yield return Wait.Frame;
            }
            Transform.Position = place;
            Body.LocalPosition = default;
            Self.Animator.Play(Descend, fade: .1f);
        }
        finally
        {
            // A boss that is felled or left alone in the air comes down there.
            Body.LocalMoveTo(default, SecondsToFall).SetEase(Ease.InQuad);
            if (!Self.Health.IsDead)
            {
                Self.Agent.Enabled = true;
                Self.ToggleDetection(true);
            }
        }
        yield return Wait.Seconds(.4f);
    }

    private void BringDown()
    {
        var first = Dice.Range(0f, 360);
        var slice = 360f / (RocksInWave - 1);
        for (var i = 0; i < RocksInWave; i++)
        {
            // Each rock has its own slice of the ring, so that they never come down all on one side.
            var turn = Angles.About(Vector3.UnitY, first + (i + Dice.Range(0f, 1)) * slice);
            var way = Vector3.Transform(Vector3.UnitZ, turn) * (i == 0 ? 0 : Dice.Range(Nearest, Furthest));
            if (Game.Current.Navigation.Sample(Target.Position + way, 1, out var place))
            {
                var start = place + new Vector3(0, Sky, 0);
                var rock = Pools.Get<LobbedShot>(Rocks, at: start);
                rock.ShortestFlight = Dice.Range(ShortestFall, LongestFall);
                rock.Setup(start, place, Hit, []);
            }
        }
    }
}
