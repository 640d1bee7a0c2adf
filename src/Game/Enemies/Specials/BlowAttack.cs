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

    public float Warning { get; init; } = 1;

    /// <summary>Seconds in which the boss comes to rest.</summary>
    public float Rest { get; init; } = .4f;

    protected override IEnumerator<Wait> Perform()
    {
        var field = Mark(Shape);
        yield return WindUp(Movement, Lands, Warning, field);
        field.Strike(Hit);
        field.Hide();
        yield return Wait.Seconds(Rest);
    }
}
