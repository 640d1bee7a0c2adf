using Torvik.Enemies.Attacks;
using Torvik.Hero;

namespace Torvik.Enemies.Specials;

/// <summary>A beam that burns its way over the floor after its target. A player who keeps running gets away.</summary>
public sealed class SweepAttack : SpecialAttack
{
    /// <summary>Seconds in which a player whom it has just reached can still step out of it.</summary>
    private const float Grace = .3f;

    /// <summary>The states in which it takes aim and burns.</summary>
    public required string Aim { get; init; }
    public required string Burn { get; init; }

    /// <summary>Where the beam meets the floor; an object of its own in the world.</summary>
    public required Transform Spot { get; init; }

    /// <summary>The parts of the beam that are seen, on objects that are inactive.</summary>
    public required IReadOnlyList<GameObject> Beam { get; init; }

    public float Radius { get; init; } = 2;
    public float Warning { get; init; } = 1;
    public float Seconds { get; init; } = 4;

    /// <summary>World units a second; slower than a player who runs away.</summary>
    public float Speed { get; init; } = 5;
    public float SecondsBetween { get; init; } = .5f;
    public float Rest { get; init; } = .8f;

    protected override bool IsSteady => true;

    protected override IEnumerator<Wait> Perform()
    {
        var player = Target.GameObject.Get<PlayerFacade>();
        var field = MarkAt(Target.Position, AttackShape.Circle(Radius));
        yield return WindUp(Aim, lands: 0, Warning, field);
        Self.Animator.Play(Burn, fade: .05f);
        try
        {
            Spot.Position = field.Transform.Position;
            Toggle(true);
            var next = 0f;
            // The beam stops when the player can't get away.
            for (var time = 0f; time < Seconds && player is not { Control.IsLocked: true }; time += Time.Delta)
            {
                Flow();
                TurnTo(Spot.Position);
                var aim = Target.Position with { Y = field.Transform.Position.Y };
                field.Transform.Position = field.Transform.Position.MoveTowards(aim, Speed * Time.Delta);
                Spot.Position = field.Transform.Position;
                if (field.FindNearest() is null)
                    next = MathF.Max(next, time + Grace);
                else if (time >= next)
                {
                    field.Strike(Hit);
                    next = time + SecondsBetween;
                }
                yield return Wait.Frame;
            }
        }
        finally
        {
            Toggle(false);
        }
        field.Hide();
        Self.Animator.Play("Move", fade: .2f);
        yield return Wait.Seconds(Rest);
    }

    private void Toggle(bool isBurning)
    {
        foreach (var part in Beam)
            part.Active = isBurning;
    }
}
