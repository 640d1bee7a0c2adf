namespace Engine;

/// <summary>Scene objects that follow joints: the places for tools, hit boxes and effects.</summary>
internal sealed class BoneFollowers(Animator animator)
{
    private readonly List<(J Joint, Transform Object)> _followers = [];

    public Transform Get(J joint)
    {
        foreach (var (known, target) in _followers)
            if (known == joint)
                return target;

        var bone = new GameObject(joint.ToString());
        animator.GameObject.Add(bone);
        _followers.Add((joint, bone.Transform));
        Place();
        return bone.Transform;
    }

    public void Place()
    {
        var joints = animator.Joints;
        foreach (var (joint, target) in _followers)
        {
            var matrix = joints[(int)joint];
            var place = Vector3.Transform(animator.Rig!.Pivots[(int)joint], matrix);
            // A squashed body leans its joints' axes: a matrix like that can't be decomposed, but still has a front and
            // a top.
            var turn = Angles.Look(
                Vector3.TransformNormal(Vector3.UnitZ, matrix),
                Vector3.TransformNormal(Vector3.UnitY, matrix)
            );

            // Model space is the mirror image of the world's.
            target.LocalPosition = place with
            {
                X = -place.X,
            };
            target.LocalRotation = new(turn.X, -turn.Y, -turn.Z, turn.W);
            target.LocalScale = new Vector3(1 + animator.Pose.Growth[(int)joint]);
        }
    }
}
