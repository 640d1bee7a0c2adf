using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Pours something over the ground in front of the boss for as long as its breath lasts. The boss turns after players
/// who run from it, though not quickly enough. Walls and rocks stop the stream.
/// </summary>
public sealed class StreamAttack : SpecialAttack
{
    private const float AimingHaste = 5;

    /// <summary>The part of the warning in which it aims. Then the player has time to step aside.</summary>
    private const float AimPart = .5f;

    /// <summary>The state of the animator in which it takes a breath.</summary>
    public required string Breath { get; init; }

    /// <summary>Seconds after which the breath is taken.</summary>
    public required float Ready { get; init; }

    /// <summary>
    /// The state of the animator in which it pours, and the one after it. With null the state before goes on.
    /// </summary>
    public string? Pour { get; init; }
    public string? Afterwards { get; init; }

    public required AttackShape Shape { get; init; }

    /// <summary>The stream that is seen, on an object that is inactive.</summary>
    public required GameObject Stream { get; init; }

    /// <summary>Turns its head alone; with null the whole body turns.</summary>
    public BossGiantHeadRotator? Head { get; init; }

    /// <summary>Degrees by which the head can turn to each side.</summary>
    public float WidestAngle { get; init; } = 75;

    /// <summary>The distance from the boss's own place to where the stream begins.</summary>
    public float Ahead { get; init; }

    public float DegreesPerSecond { get; init; } = 34;
    public float Warning { get; init; } = 1.1f;
    public float Seconds { get; init; } = 3;

    /// <summary>
    /// Seconds by which the stream is seen before it hurts. Otherwise it would hurt far away before it gets there.
    /// </summary>
    public float Flight { get; init; }
    public float SecondsBetween { get; init; } = .25f;
    public float Rest { get; init; } = .9f;

    /// <summary>
    /// The pool of an <see cref="AreaEffects"/> that stays where its target has run to; null for none.
    /// </summary>
    public PoolData? Areas { get; init; }

    /// <summary>
    /// Seconds between two such areas, each as far away as its target is or the stream reaches. By default there is
    /// only one, where the target is in the end.
    /// </summary>
    public float SecondsBetweenAreas { get; init; } = float.PositiveInfinity;

    private Vector3 Mouth => Transform.Position + Transform.Forward * Ahead;

    protected override bool IsSteady => true;

    protected override IEnumerator<Wait> Perform()
    {
        var angle = WantedAngle();
        var field = MarkAt(Mouth, Shape);
        try
        {
            Self.Animator.Play(Breath, fade: .12f);
            Self.Animator.Speed = Ready / (Warning - Flight);
            OnWarning.Raise();
            for (var time = 0f; time < Warning; time += Time.Delta)
            {
                Follow(field, ref angle, time < Warning * AimPart ? DegreesPerSecond * AimingHaste : 0);
                field.Filled = time / Warning;
                if (time >= Warning - Flight)
                    Begin();
                yield return Wait.Frame;
            }
            field.Filled = 1;
            Begin();
            var next = 0f;
            var nextArea = SecondsBetweenAreas / 2;
            for (var time = 0f; time < Seconds; time += Time.Delta)
            {
                Follow(field, ref angle, DegreesPerSecond);
                if (time >= next)
                {
                    next += SecondsBetween;
                    field.Strike(Hit);
                }
                if (time >= nextArea)
                {
                    nextArea += SecondsBetweenAreas;
                    var distance = MathF.Min(Vectors.FlatDistance(Mouth, Target.Position), Shape.Reach);
                    LeaveArea(field.Transform.Position + field.Transform.Forward * distance);
                }
                // The stream that has left the mouth still arrives.
                if (time >= Seconds - Flight)
                    Stream.Need<ParticleSystem>().Stop();
                else
                    Flow();
                yield return Wait.Frame;
            }
            if (field.Covers(Target.Position))
                LeaveArea(Target.Position);
            field.Hide();
            Play(Afterwards, fade: .12f);
            Head?.Release();
            yield return Wait.Seconds(Flight);
        }
        finally
        {
            Stream.Active = false;
            Head?.Release();
        }
        yield return Wait.Seconds(Rest - Flight);
    }

    private void Begin()
    {
        Flow();
        if (Stream.Active)
            return;
        Self.Animator.Speed = 1;
        Play(Pour, fade: .05f);
        Stream.Active = true;
        OnStrike.Raise();
    }

    private void LeaveArea(Vector3 place)
    {
        if (Areas is not null && Game.Current.Navigation.Sample(place, .5f, out place))
            Pools.Get<AreaEffects>(Areas, at: place).Begin(Hit);
    }

    private void Play(string? movement, float fade)
    {
        if (movement is not null)
            Self.Animator.Play(movement, fade);
    }

    private float WantedAngle()
    {
        var way = Transform.ToLocalDirection(Target.Position - Mouth);
        var angle = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
        return Head is null ? 0 : Math.Clamp(angle, -WidestAngle, WidestAngle);
    }

    private void Follow(AttackField field, ref float angle, float degreesPerSecond)
    {
        if (Head is null)
        {
            var wanted = Angles.Look((Target.Position - Transform.Position).Flat());
            Transform.Rotation = Angles.Towards(Transform.Rotation, wanted, degreesPerSecond * Time.Delta);
        }
        else
        {
            angle = Numbers.MoveTowards(angle, WantedAngle(), degreesPerSecond * Time.Delta);
            Head.TurnTo(angle);
        }
        field.Transform.Position = Mouth with { Y = field.Transform.Position.Y };
        field.Transform.Rotation = Transform.Rotation * Angles.About(Vector3.UnitY, angle);
    }
}
