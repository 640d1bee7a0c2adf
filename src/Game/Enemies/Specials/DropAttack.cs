using Torvik.Enemies.Attacks;

namespace Torvik.Enemies.Specials;

/// <summary>
/// Flies out of the picture. The boss's shadow follows its target, and then the boss comes down there. If it lands on
/// something hard, it sees stars.
/// </summary>
public sealed class DropAttack : SpecialAttack
{
    private const float SecondsToRise = .9f;
    private const float SecondsToFall = .35f;
    private const float SeenHeight = 9;

    /// <summary>Seconds before the fall in which the shadow no longer follows.</summary>
    private const float SecondsToAim = .65f;

    /// <summary>The parts of the way to its target that the shadow covers in a second.</summary>
    private const float Haste = 5;

    /// <summary>
    /// The body that is seen, below the boss's own object, which stays on the ground with the shadow.
    /// </summary>
    public required Transform Body { get; init; }

    /// <summary>
    /// The states of the animator in which it takes off, falls and sits on something hard. What comes after a fall
    /// follows by itself.
    /// </summary>
    public required string TakeOff { get; init; }
    public required string Fall { get; init; }
    public required string Stunned { get; init; }

    /// <summary>Seconds into the take-off when it leaves the ground, and seconds for which it falls.</summary>
    public required float Leaves { get; init; }
    public required float FallSeconds { get; init; }

    /// <summary>Called with the place where it comes down.</summary>
    /// <returns>Whether something hard stands there.</returns>
    public required Func<Vector3, bool> Crashes { get; init; }

    /// <summary>How high it flies, in world units: beyond the camera.</summary>
    public float Height { get; init; } = 30;
    public float Radius { get; init; } = 5.4f;

    /// <summary>Seconds for which its shadow follows its target.</summary>
    public float HoverSeconds { get; init; } = 2.4f;
    public float StunSeconds { get; init; } = 3.4f;
    public float Rest { get; init; } = 1.9f;

    protected override IEnumerator<Wait> Perform()
    {
        var ground = Transform.Position;
        var hasCrashed = false;
        try
        {
            Self.Animator.Play(TakeOff, fade: .1f);
            yield return Wait.Seconds(Leaves);
            Self.Agent.Enabled = false;
            Self.ToggleDetection(false);
            for (var time = 0f; time < SecondsToRise; time += Time.Delta)
            {
                Lift(Easing.Apply(time / SecondsToRise, Ease.InQuad));
                yield return Wait.Frame;
            }
            OnWarning.Raise();
            var field = MarkAt(ground, AttackShape.Circle(Radius));
            var lift = field.Transform.Position.Y - ground.Y;
            for (var time = 0f; time < HoverSeconds; time += Time.Delta)
            {
                if (time < HoverSeconds - SecondsToAim)
                {
                    ground = Follow(ground);
                    field.Transform.Position = ground + new Vector3(0, lift, 0);
                    Transform.Position = ground;
                }
                TurnTo(Target.Position);
                field.Filled = time / (HoverSeconds + FallSeconds);
                yield return Wait.Frame;
            }
            Self.Animator.Play(Fall, fade: .05f);
            for (var time = 0f; time < FallSeconds; time += Time.Delta)
            {
                Lift(1 - Easing.Apply(time / FallSeconds, Ease.InQuad));
                field.Filled = (HoverSeconds + time) / (HoverSeconds + FallSeconds);
                yield return Wait.Frame;
            }
            Lift(0);
            field.Filled = 1;
            hasCrashed = Crashes(ground);
            if (!hasCrashed)
                field.Strike(Hit);
            field.Hide();
        }
        finally
        {
            // A boss that is felled or left alone up there comes down, from the upper edge of the picture.
            Lift(MathF.Min(Body.LocalPosition.Y, SeenHeight) / Height);
            Body.LocalMoveTo(default, SecondsToFall).SetEase(Ease.InQuad);
            if (!Self.Health.IsDead)
            {
                Self.Agent.Enabled = true;
                Self.ToggleDetection(true);
            }
        }
        OnStrike.Raise();
        yield return hasCrashed ? Wait.For(SeeStars()) : Wait.Seconds(Rest);
    }

    private IEnumerator<Wait> SeeStars()
    {
        Self.Animator.Play(Stunned, fade: .03f);
        Self.Health.IsExposed = true;
        try
        {
            yield return Wait.Seconds(StunSeconds);
        }
        finally
        {
            Self.Health.IsExposed = false;
        }
    }

    private Vector3 Follow(Vector3 ground)
    {
        var wanted = Vector3.Lerp(ground, Target.Position, Math.Clamp(Haste * Time.Delta, 0, 1));
        return Game.Current.Navigation.Sample(wanted, 2, out var place) ? place : ground;
    }

    private void Lift(float part) => Body.LocalPosition = new(0, Height * part, 0);
}
