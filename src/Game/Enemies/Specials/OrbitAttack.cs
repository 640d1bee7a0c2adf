using Torvik.Combat;
using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Lets things circle round the enemy, now nearer, now farther away. Each strikes once, and then it is gone. Until the
/// end the enemy has nothing to strike with.
/// </summary>
public sealed class OrbitAttack : SpecialAttack
{
    /// <summary>The states of the animator in which it sends the things off and takes them back.</summary>
    public required string Movement { get; init; }
    public required string Afterwards { get; init; }

    /// <summary>Seconds into the movement when they leave.</summary>
    public required float Lands { get; init; }

    /// <summary>The things that circle, each on an object that is inactive.</summary>
    public required IReadOnlyList<HitTrigger> Things { get; init; }

    /// <summary>The state of their own animators in which they strike.</summary>
    public required string Strike { get; init; }

    /// <summary>The radius of the ground under each that is not safe.</summary>
    public float Radius { get; init; } = 1.9f;

    public float Nearest { get; init; } = 3;
    public float Furthest { get; init; } = 9;

    /// <summary>
    /// How fast the things circle. If they made a whole turn each time they go out and back, they would pass every
    /// place at the same distance. They would then never touch anybody right in front of the enemy.
    /// </summary>
    public float DegreesPerSecond { get; init; } = 90;
    public float Warning { get; init; } = 1;
    public float Seconds { get; init; } = 7;
    public float Rest { get; init; } = .8f;

    /// <summary>An effect where each thing vanishes. It goes back to its pool by itself.</summary>
    public PoolData? Puff { get; init; }

    protected override IEnumerator<Wait> Perform()
    {
        yield return WindUp(Movement, Lands, Warning);
        var first = Transform.Rotation;
        var orbiters = new Orbiter[Things.Count];
        try
        {
            for (var i = 0; i < orbiters.Length; i++)
                orbiters[i] = Send(Things[i], PlaceOf(first, i, 0));
            for (var time = 0f; time < Seconds; time += Time.Delta)
            {
                Flow();
                for (var i = 0; i < orbiters.Length; i++)
                    orbiters[i].Go(PlaceOf(first, i, time));
                yield return Wait.Frame;
            }
        }
        finally
        {
            foreach (var orbiter in orbiters)
                orbiter?.End();
        }
        Self.Animator.Play(Afterwards, fade: .1f);
        yield return Wait.Seconds(Rest);
    }

    private Orbiter Send(HitTrigger thing, Vector3 place)
    {
        thing.Transform.Position = place;
        thing.GameObject.Active = true;
        thing.ActivateWithNoTimeLimit(Hit);
        return new(thing, MarkUnder(thing.Transform, AttackShape.Circle(Radius)), Strike, Puff);
    }

    private Vector3 PlaceOf(Quaternion first, int number, float time)
    {
        const float SecondsOutAndBack = 3.4f;

        var turn = Angles.About(Vector3.UnitY, number * 360f / Things.Count + time * DegreesPerSecond);
        var part = .5f - .5f * MathF.Cos(time / SecondsOutAndBack * MathF.Tau);
        return Transform.Position
            + Vector3.Transform(Vector3.UnitX, first * turn) * float.Lerp(Nearest, Furthest, part);
    }

    private sealed class Orbiter
    {
        private const float SecondsAfterHit = .7f;

        private readonly HitTrigger _thing;
        private readonly AttackField _field;
        private readonly string _strike;
        private readonly PoolData? _puff;
        private float _secondsLeft = float.PositiveInfinity;

        public Orbiter(HitTrigger thing, AttackField field, string strike, PoolData? puff)
        {
            (_thing, _field, _strike, _puff) = (thing, field, strike, puff);
            thing.Hit += Grab;
        }

        public void Go(Vector3 place)
        {
            _secondsLeft -= Time.Delta;
            if (_secondsLeft <= 0)
                Leave();
            if (_secondsLeft < float.PositiveInfinity)
                return;

            _thing.Transform.Rotation = Angles.Look((place - _thing.Transform.Position).Flat());
            _thing.Transform.Position = place;
        }

        public void End()
        {
            _thing.Hit -= Grab;
            Leave();
            _field.Hide();
        }

        private void Leave()
        {
            if (!_thing.GameObject.Active)
                return;

            _thing.GameObject.Active = false;
            if (_puff is not null)
                Pools.Get(_puff, at: _thing.Transform.Position);
        }

        private void Grab(HitInfo hit)
        {
            if (_secondsLeft < float.PositiveInfinity)
                return;

            _secondsLeft = SecondsAfterHit;
            _thing.Get<Animator>()?.Play(_strike, fade: .05f);
            _field.Hide();
        }
    }
}
