using Torvik.Combat;
using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>Whirls in the air, where nothing reaches it, slows everybody under it, and comes down on them.</summary>
public sealed class HurricaneAttack : SpecialAttack
{
    /// <summary>The states of the animator in which it whirls and comes down.</summary>
    public required string Whirl { get; init; }
    public required string Descend { get; init; }

    /// <summary>Seconds into the descent when it is down.</summary>
    public required float Lands { get; init; }

    /// <summary>An effect round its body, on an object that is inactive.</summary>
    public required GameObject Storm { get; init; }

    public required EffectInfo Slow { get; init; }
    public float Radius { get; init; } = 5;
    public float Seconds { get; init; } = 2.6f;
    public float Rest { get; init; } = 1.6f;

    protected override IEnumerator<Wait> Perform()
    {
        const float SecondsBetween = .5f;

        var field = Mark(AttackShape.Circle(Radius));
        try
        {
            Storm.Active = true;
            Self.Health.SetInvincibility(true);
            Self.Animator.Play(Whirl, fade: .15f);
            OnWarning.Raise();
            var next = 0f;
            for (var time = 0f; time < Seconds; time += Time.Delta)
            {
                Flow();
                field.Filled = time / Seconds;
                if (time >= next && field.Covers(Target.Position))
                {
                    Self.Target?.Get<EffectsHandler>()?.TryAddEffect(Slow);
                    next = time + SecondsBetween;
                }
                yield return Wait.Frame;
            }
            yield return WindUp(Descend, Lands, Lands);
            field.Strike(Hit);
            field.Hide();
        }
        finally
        {
            Storm.Active = false;
            Self.Health.SetInvincibility(false);
        }
        yield return Wait.Seconds(Rest);
    }
}
