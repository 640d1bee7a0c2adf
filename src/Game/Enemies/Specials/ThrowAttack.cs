using Torvik.Combat;
using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>Throws its weapon along a lane and catches it again. Until then its hands are empty.</summary>
public sealed class ThrowAttack : SpecialAttack
{
    private const float CatchDistance = 2;

    public required string Movement { get; init; }

    /// <summary>Seconds into the movement when it lets go.</summary>
    public required float Lands { get; init; }

    /// <summary>The weapon in the boss's hand.</summary>
    public required Component InHand { get; init; }

    /// <summary>The flying weapon, on an object that is inactive.</summary>
    public required HitTrigger Thrown { get; init; }

    public float Length { get; init; } = 25;
    public float Width { get; init; } = 4;
    public float Warning { get; init; } = 1;
    public float Speed { get; init; } = 30;
    public float Height { get; init; } = 1.4f;

    protected override IEnumerator<Wait> Perform()
    {
        var lane = Mark(AttackShape.Lane(Length, Width));
        yield return WindUp(Movement, Lands, Warning, lane);
        var height = new Vector3(0, Height, 0);
        Vector3[] stops = [lane.End + height, Transform.Position + Transform.Forward * CatchDistance + height];
        try
        {
            InHand.Enabled = false;
            Thrown.Transform.Position = stops[1];
            Thrown.GameObject.Active = true;
            foreach (var stop in stops)
            {
                Thrown.ActivateWithNoTimeLimit(Hit);
                yield return Move(Thrown.Transform, stop, Speed);
            }
        }
        finally
        {
            Thrown.GameObject.Active = false;
            InHand.Enabled = true;
        }
    }
}
