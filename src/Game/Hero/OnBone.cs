namespace Torvik.Hero;

/// <summary>Hangs its object on a joint of the body above it.</summary>
public sealed class OnBone : Component
{
    public required J Joint { get; init; }

    /// <summary>The place, seen from the joint.</summary>
    public Vector3 Place { get; set; }

    protected override void OnCreate()
    {
        var bone = GetInParents<Animator>(inactive: true)!.Bone(Joint);
        Transform.SetParent(bone, keepWorld: false);
        Transform.LocalPosition = Place;
    }
}
