/*
 * Holds one flag per joint, indexed by the J value. Upper and Lower share no joint, and neither
 * has Root.
 */
namespace Engine;

/// <summary>The joints that an animator layer moves.</summary>
public sealed class JointMask : ISharedData
{
    public static readonly JointMask Upper = new(
        J.Chest,
        J.Head,
        J.ArmR,
        J.ForeR,
        J.HandR,
        J.ArmL,
        J.ForeL,
        J.HandL,
        J.Tool,
        J.Pack,
        J.Jaw
    );

    public static readonly JointMask Lower = new(J.Hips, J.LegR, J.ShinR, J.FootR, J.LegL, J.ShinL, J.FootL);

    /// <summary>
    /// Pos and Squash lie beyond Count, so passing either to the constructor or to Has throws
    /// IndexOutOfRangeException.
    /// </summary>
    private readonly bool[] _joints = new bool[(int)J.Count];

    public JointMask(params J[] joints)
    {
        foreach (var joint in joints)
            _joints[(int)joint] = true;
    }

    public bool Has(J joint) => _joints[(int)joint];
}
