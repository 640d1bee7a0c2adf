namespace Engine;

/// <summary>Gets the animator's movement of the frame instead of its own transform.</summary>
public interface IRootMotion
{
    void OnRootMotion(Animator animator);
}
