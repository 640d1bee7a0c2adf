using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>Marks the ground round itself or before it, and strikes whoever is still there when the mark is full.</summary>
public sealed class BlowAttack : SpecialAttack
{
    public required AttackShape Shape { get; init; }

    /// <summary>A state of the animator.</summary>
    public required string Movement { get; init; }

    /// <summary>When its blow lands, in seconds; 0 for a movement that goes round and round.</summary>
    public float Lands { get; init; }

    /// <summary>A state in which it threatens first; null lets the movement itself take its time.</summary>
    public string? Threat { get; init; }

    public float Warning { get; init; } = 1;

    /// <summary>World units a second with which it throws itself into the blow.</summary>
    public float Lunge { get; init; }

    /// <summary>How often it strikes, each time where its target is by then.</summary>
    public int Times { get; init; } = 1;

    /// <summary>The warning of each blow after the first.</summary>
    public float NextWarning { get; init; } = .6f;

    /// <summary>Seconds after which the same ground is struck once more by itself: it cracks, and then it bursts. 0 for never.</summary>
    public float Echo { get; init; }

    /// <summary>The ground has burst.</summary>
    public Signal OnEcho { get; } = [];

    /// <summary>Seconds in which it comes to rest.</summary>
    public float Rest { get; init; } = .4f;

    protected override IEnumerator<Wait> Perform()
    {
        for (var i = 0; i < Times; i++)
        {
            var field = Mark(Shape);
            var warning = i == 0 ? Warning : NextWarning;
            yield return Threat is not null && i == 0
                ? WindUp(Threat, Movement, Lands, warning, field)
                : WindUp(Movement, Lands, warning, field);
            Self.Agent.Velocity = Transform.Forward * Lunge;
            field.Strike(Hit);
            field.Hide();
            if (Echo > 0)
                yield return Wait.For(Burst(field.Transform.Position, field.Transform.Rotation));
        }
        yield return Wait.Seconds(Rest);
    }

    private IEnumerator<Wait> Burst(Vector3 place, Quaternion turn)
    {
        var field = MarkAt(place, Shape, turn);
        for (var time = 0f; time < Echo; time += Time.Delta)
        {
            field.Filled = time / Echo;
            yield return Wait.Frame;
        }
        field.Strike(Hit);
        field.Hide();
        OnEcho.Raise();
    }
}
