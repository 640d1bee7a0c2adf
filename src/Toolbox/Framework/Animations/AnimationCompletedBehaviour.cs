namespace Velmora;

/// <summary>
/// Tells the <see cref="AnimationCompletedListener"/> beside an animator that the animator has left a state, whatever
/// clip was played there: <c>new(clip, exit: AnimationCompletedBehaviour.Exit)</c>.
/// </summary>
public static class AnimationCompletedBehaviour
{
    public static void Exit(Animator animator) => animator.Get<AnimationCompletedListener>()?.OnAnimationFinished();
}
