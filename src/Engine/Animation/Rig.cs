namespace Engine;

/// <summary>
/// Where the joints of one kind of body sit. Models are built facing +z with the right hand at -x; only joint
/// matrices use that space.
/// </summary>
public sealed class Rig : ISharedData
{
    public readonly J[] Parents =
    [
        J.Root,
        J.Root,
        J.Hips,
        J.Chest,
        J.Chest,
        J.ArmR,
        J.ForeR,
        J.Chest,
        J.ArmL,
        J.ForeL,
        J.Hips,
        J.LegR,
        J.ShinR,
        J.Hips,
        J.LegL,
        J.ShinL,
        J.HandR,
        J.Chest,
        J.Head,
    ];

    /// <summary>The joints' places in world units.</summary>
    public readonly Vector3[] Pivots = new Vector3[(int)J.Count];

    /// <summary>Joints of the right side also give those of the left.</summary>
    public Rig(params (J joint, float x, float y, float z)[] pivots)
        : this(1, pivots) { }

    /// <param name="scale">World units in a metre: pivots and clips are written in metres, joints come out in world units. The body's mesh is built with the same scale.</param>
    public Rig(float scale, params (J joint, float x, float y, float z)[] pivots)
    {
        Scale = scale;
        foreach (var (joint, x, y, z) in pivots)
        {
            Pivots[(int)joint] = new Vector3(x, y, z) * scale;
            if (LeftOf(joint) is { } left)
                Pivots[(int)left] = new Vector3(-x, y, z) * scale;
        }
    }

    public float Scale { get; }

    /// <summary>The matrices that bring a mesh in its building pose into this pose.</summary>
    public void Eval(Pose pose, Span<Matrix4x4> joints)
    {
        for (var i = 0; i < (int)J.Count; i++)
        {
            var pivot = Pivots[i];
            var matrix = Matrix4x4.CreateFromQuaternion(Angles.ToRotation(pose.R[i]));
            if (i == (int)J.Root && pose.Squash != 0)
                matrix = Stretch(pose.Squash) * matrix;
            if (pose.Growth[i] != 0)
                matrix = Matrix4x4.CreateScale(1 + pose.Growth[i]) * matrix;

            var place = i == (int)J.Hips ? pivot + pose.Pos * Scale : pivot;
            matrix.Translation = place - Vector3.TransformNormal(pivot, matrix);
            joints[i] = i == (int)J.Root ? matrix : matrix * joints[(int)Parents[i]];
        }
    }

    private static Matrix4x4 Stretch(float squash) =>
        Matrix4x4.CreateScale(1 - squash * .5f, 1 + squash, 1 - squash * .5f);

    private static J? LeftOf(J joint) =>
        joint switch
        {
            J.ArmR => J.ArmL,
            J.ForeR => J.ForeL,
            J.HandR => J.HandL,
            J.LegR => J.LegL,
            J.ShinR => J.ShinL,
            J.FootR => J.FootL,
            _ => null,
        };
}
