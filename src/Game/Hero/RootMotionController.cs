namespace Torvik.Hero;

/// <summary>Moves the player by the distance that his clips cover. It is beside the animator.</summary>
public sealed class RootMotionController : Component, IRootMotion
{
    private int _skipFrames;

    /// <summary>The object that is moved; its own if unset.</summary>
    public Transform? Parent { get; set; }

    /// <summary>True if it works only while the animator's root motion is switched on.</summary>
    public bool OnRootMotionEnabledOnly { get; set; } = true;

    /// <summary>Ignores the movement of that many frames, after a jump in a timeline.</summary>
    public void SkipFrames(int count) => _skipFrames = count;

    public void OnRootMotion(Animator animator)
    {
        if (OnRootMotionEnabledOnly && !animator.RootMotion)
            return;

        var parent = Parent ?? Transform;
        if (_skipFrames > 0)
            _skipFrames--;
        else
        {
            parent.Position += animator.DeltaPosition;
            parent.Rotation *= animator.DeltaRotation;
        }
        if (parent == Transform)
            return;

        Transform.LocalPosition = default;
        Transform.LocalRotation = Quaternion.Identity;
    }
}
