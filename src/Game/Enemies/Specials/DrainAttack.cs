using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>Draws health out of everybody who stays in a circle round the boss, and heals the boss by it.</summary>
public sealed class DrainAttack : SpecialAttack
{
    private const float ChestHeight = 1.6f;

    public required string Movement { get; init; }
    public required Line Beam { get; init; }

    /// <summary>A shield that is seen while nobody can hurt the boss, on an object that is inactive.</summary>
    public required GameObject Shield { get; init; }

    public float Radius { get; init; } = 8;
    public float Warning { get; init; } = 1.2f;
    public float Longest { get; init; } = 5;
    public float SecondsBetween { get; init; } = .5f;

    /// <summary>The health that the boss gains, as a multiple of what a hit takes.</summary>
    public float Healing { get; init; } = 1;

    protected override bool IsSteady => true;

    protected override IEnumerator<Wait> Perform()
    {
        var field = Mark(AttackShape.Circle(Radius));
        yield return WindUp(Movement, lands: 0, Warning, field);
        var end = Time.Now + Longest;
        var next = Time.Now;
        try
        {
            Toggle(field.FindNearest() is not null);
            while (field.FindNearest() is { } victim && Time.Now < end)
            {
                Beam.Enabled = true;
                Beam.Set(Beam.Transform.Position, victim.Position + new Vector3(0, ChestHeight, 0));
                TurnTo(victim.Position);
                field.Filled = 1 - (float)(next - Time.Now) / SecondsBetween;
                if (Time.Now >= next && field.Strike(Hit))
                    Self.Health.Add((int)(Hit.Amount * Healing));
                if (Time.Now >= next)
                    next += SecondsBetween;
                yield return Wait.Frame;
            }
        }
        finally
        {
            Beam.Enabled = false;
            Toggle(false);
        }
    }

    private void Toggle(bool isShielded)
    {
        Shield.Active = isShielded;
        Self.Health.SetInvincibility(isShielded);
    }
}
