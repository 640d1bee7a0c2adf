using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Goes after its target, turning round and round, and strikes everybody near each time its circle is full.
/// </summary>
public sealed class SpinAttack : SpecialAttack
{
    /// <summary>A state of the animator that goes round and round.</summary>
    public required string Movement { get; init; }

    /// <summary>The state of the animator in which it finds its feet again.</summary>
    public required string Daze { get; init; }

    public float Radius { get; init; } = 3.2f;
    public float Warning { get; init; } = 1;
    public float Seconds { get; init; } = 3.5f;
    public float SecondsBetween { get; init; } = .7f;

    /// <summary>Slower than a player who runs away.</summary>
    public float Speed { get; init; } = 4.5f;

    /// <summary>Seconds for which it is dazed. Anybody can strike it then.</summary>
    public float DazeSeconds { get; init; } = 1.6f;

    protected override IEnumerator<Wait> Perform()
    {
        var field = Mark(AttackShape.Circle(Radius));
        yield return WindUp(Movement, lands: 0, Warning, field);
        field.Strike(Hit);
        try
        {
            Self.Agent.Haste = Speed / MathF.Max(.1f, Self.UsualSpeed);
            yield return Wait.For(Spin(field));
        }
        finally
        {
            Self.Agent.Haste = 1;
            Self.Agent.ResetPath();
        }
        field.Hide();
        yield return Wait.For(Reel(Daze, DazeSeconds));
    }

    private IEnumerator<Wait> Spin(AttackField field)
    {
        var (end, next) = (Time.Now + Seconds, Time.Now + SecondsBetween);
        while (Time.Now < end)
        {
            Self.Agent.Destination = Target.Position;
            field.Filled = Math.Clamp(1 - (float)(next - Time.Now) / SecondsBetween, 0, .99f);
            if (Time.Now >= next)
            {
                field.Strike(Hit);
                OnStrike.Raise();
                next += SecondsBetween;
            }
            yield return Wait.Frame;
        }
    }
}
