namespace Torvik.Enemies.Specials;

/// <summary>
/// Lets the enemy boast, so that the player sees whom he fights. It hurts nobody, and can be struck meanwhile.
/// </summary>
public sealed class BoastAttack : SpecialAttack
{
    /// <summary>A state of the animator.</summary>
    public required string Movement { get; init; }

    public required float Seconds { get; init; }

    protected override IEnumerator<Wait> Perform()
    {
        Self.Animator.Play(Movement, fade: .1f);
        OnWarning.Raise();
        for (var time = 0f; time < Seconds; time += Time.Delta)
        {
            TurnTo(Target.Position);
            yield return Wait.Frame;
        }
    }
}
