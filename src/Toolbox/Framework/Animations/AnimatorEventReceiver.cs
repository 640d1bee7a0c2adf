namespace Velmora;

/// <summary>
/// Tells code that a movement begins or ends. The movement's clip has to call these methods with its name.
/// </summary>
public sealed class AnimatorEventReceiver : Component
{
    public Action<string>? OnAnimStartEvent { get; set; }

    public Action<string>? OnAnimEndEvent { get; set; }

    public void AnimStartEvent(string animName) => OnAnimStartEvent?.Invoke(animName);

    public void AnimEndEvent(string animName) => OnAnimEndEvent?.Invoke(animName);
}
