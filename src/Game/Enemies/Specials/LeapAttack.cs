using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>Leaps to where its target stands and comes down on it; the place is marked from the start.</summary>
public sealed class LeapAttack : SpecialAttack
{
    /// <summary>A state of the animator.</summary>
    public required string Movement { get; init; }

    /// <summary>Seconds into the movement when it leaves the ground and when it is back on it.</summary>
    public required float Leaves { get; init; }
    public required float Lands { get; init; }

    public float Radius { get; init; } = 2.8f;
    public float Rest { get; init; } = .9f;

    /// <summary>
    /// A thread that it swings on, on an object that is inactive: it is seen as long as the leap lasts.
    /// </summary>
    public GameObject? Thread { get; init; }

    protected override IEnumerator<Wait> Perform()
    {
        var start = Transform.Position;
        if (!Game.Current.Navigation.Sample(Target.Position, 2, out var place))
            yield break;

        var field = MarkAt(place, AttackShape.Circle(Radius));
        Self.Animator.Play(Movement, fade: .1f);
        OnWarning.Raise();
        try
        {
            // It flies over obstacles that it would have to walk round.
            Self.Agent.Enabled = false;
            Self.ToggleDetection(false);
            for (var time = 0f; time < Lands; time += Time.Delta)
            {
                field.Filled = time / Lands;
                Thread?.Active = time >= Leaves;
                Transform.Position = Vector3.Lerp(start, place, Math.Clamp((time - Leaves) / (Lands - Leaves), 0, 1));
                if (time < Leaves)
                    TurnTo(place);
                yield return Wait.Frame;
            }
            Transform.Position = place;
        }
        finally
        {
            Thread?.Active = false;
            Self.Agent.Enabled = !Self.Health.IsDead;
            Self.ToggleDetection(!Self.Health.IsDead);
        }
        field.Filled = 1;
        field.Strike(Hit);
        field.Hide();
        OnStrike.Raise();
        yield return Wait.Seconds(Rest);
    }
}
