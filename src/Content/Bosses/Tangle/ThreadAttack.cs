using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>
/// What Miss Tangle does on her thread: up where nobody reaches her, and down where the floor says so.
/// </summary>
public abstract class ThreadAttack : SpecialAttack
{
    private const float SecondsToShake = 1.6f;
    private const float Radius = 4.5f;
    private const float LeavesGround = .46f;
    private const float Draught = .05f;
    private const float Load = .5f;

    public required RedThread Thread { get; init; }

    public Signal OnLanded { get; } = [];

    protected IEnumerator<Wait> Climb()
    {
        Thread.Carries = Self.Animator.Bone(J.Hips);
        Thread.Shake = Draught;
        Thread.GameObject.Active = true;
        Self.Animator.Play(TangleMoves.Climb, fade: .1f);
        yield return Wait.Seconds(LeavesGround);
        Touch(false);
        yield return Wait.Seconds(TangleClips.Climb.Length - LeavesGround);
        Thread.Carries = null;
        Thread.Transform.LocalPosition = default;
    }

    protected IEnumerator<Wait> Fall()
    {
        var field = MarkAt(Transform.Position, AttackShape.Circle(Radius));
        Thread.Shake = Load;
        yield return WindUp(TangleMoves.Away, TangleMoves.Drop, TangleClips.DropLands, SecondsToShake, field);
        Touch(true);
        field.Strike(Hit);
        field.Hide();
        Thread.GameObject.Active = false;
        Pools.Get(TangleEffects.LandingPool, at: Transform.Position);
        OnLanded.Raise();
    }

    /// <summary>Puts her on her pins again, however the attack has ended.</summary>
    protected void LetGo()
    {
        Thread.GameObject.Active = false;
        Touch(true);
    }

    /// <summary>Lets players hit her, or not: while she hangs up there nobody reaches her.</summary>
    private void Touch(bool value)
    {
        if (Self.Health.IsDead)
            return;

        Self.Agent.Enabled = value;
        Self.ToggleDetection(value);
    }
}
