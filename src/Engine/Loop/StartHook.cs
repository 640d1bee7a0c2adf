namespace Engine;

/// <summary>
/// Runs once when a game starts with its first scene. The registry finds every class of it; those with a lower
/// <see cref="OrderAttribute"/> go first.
/// </summary>
public abstract class StartHook
{
    public virtual void BeforeFirstScene() { }

    public virtual void AfterFirstScene() { }
}
