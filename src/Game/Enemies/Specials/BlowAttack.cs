using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Marks the ground round the enemy or in front of it, and strikes everybody who is still there when the mark is full.
/// </summary>
public sealed class BlowAttack : SpecialAttack
{
    public required AttackShape Shape { get; init; }

    /// <summary>The number of such shapes at once, with safe ground between them.</summary>
    public int Count { get; init; } = 1;

    /// <summary>Degrees from the first of them to the last.</summary>
    public float Angle { get; init; } = 360;

    /// <summary>A state of the animator.</summary>
    public required string Movement { get; init; }

    /// <summary>Seconds into the movement when its blow lands; 0 for a movement that goes round and round.</summary>
    public float Lands { get; init; }

    /// <summary>
    /// A state of the animator in which it threatens first; null lets the movement itself take its time.
    /// </summary>
    public string? Threat { get; init; }

    public float Warning { get; init; } = 1;

    /// <summary>World units a second at which it throws itself into the blow.</summary>
    public float Lunge { get; init; }

    /// <summary>How often it strikes, each time where its target is by then.</summary>
    public int Times { get; init; } = 1;

    /// <summary>
    /// Seconds of warning before each blow after the first. Players whom the last one has struck stagger at first, and must
    /// still get away.
    /// </summary>
    public float NextWarning { get; init; } = .6f;

    /// <summary>
    /// Seconds after which the same ground is struck once more: it cracks, and then it bursts. 0 for never.
    /// </summary>
    public float Echo { get; init; }

    /// <summary>Raised when the ground has burst.</summary>
    public Signal OnEcho { get; } = [];

    /// <summary>Seconds in which it comes to rest.</summary>
    public float Rest { get; init; } = .4f;

    protected override IEnumerator<Wait> Perform()
    {
        for (var i = 0; i < Times; i++)
        {
            var fields = new AttackField[Count];
            for (var number = 0; number < Count; number++)
                fields[number] = Mark(Shape, AngleOf(number, Count, Angle));
            var warning = i == 0 ? Warning : NextWarning;
            yield return Threat is not null && i == 0
                ? WindUp(Threat, Movement, Lands, warning, fields)
                : WindUp(Movement, Lands, warning, fields);
            Self.Agent.Velocity = Transform.Forward * Lunge;
            Strike(fields);
            if (Echo > 0)
                yield return Wait.For(Burst(fields));
        }
        yield return Wait.Seconds(Rest);
    }

    private void Strike(AttackField[] fields)
    {
        foreach (var field in fields)
        {
            field.Strike(Hit);
            field.Hide();
        }
    }

    private IEnumerator<Wait> Burst(AttackField[] struck)
    {
        var fields = Array.ConvertAll(
            struck,
            field => MarkAt(field.Transform.Position, Shape, field.Transform.Rotation)
        );
        for (var time = 0f; time < Echo; time += Time.Delta)
        {
            foreach (var field in fields)
                field.Filled = time / Echo;
            yield return Wait.Frame;
        }
        Strike(fields);
        OnEcho.Raise();
    }
}
