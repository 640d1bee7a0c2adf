namespace Velmora;

/// <summary>Passes on the end of an animation: let the clip call <see cref="OnAnimationFinished"/> at its last moment.</summary>
public sealed class AnimationCompletedListener : Component
{
    public Signal AnimationFinished { get; } = [];

    public void OnAnimationFinished() => AnimationFinished.Raise();
}
