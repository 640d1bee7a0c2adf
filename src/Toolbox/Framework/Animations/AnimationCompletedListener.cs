namespace Velmora;

/// <summary>
/// Raises a signal when an animation ends. The clip has to call <see cref="OnAnimationFinished"/> at its last moment.
/// </summary>
public sealed class AnimationCompletedListener : Component
{
    public Signal AnimationFinished { get; } = [];

    public void OnAnimationFinished() => AnimationFinished.Raise();
}
