/*
 * Defines the humanoid's joints, the poses that clips and blends fill, and the rig that turns a
 * pose into matrices. The numbers of J index the arrays of Pose, JointMask and Rig alike, so its
 * order ties them together. Poses are blended or added as plain angles first; Rig.Eval then makes
 * rotations of them and chains each joint to its parent.
 */
namespace Engine;

/// <summary>Marks immutable data that Clone shares instead of copying: clips, controllers, rigs.</summary>
public interface ISharedData;

/// <summary>One joint list for every humanoid, so that all of them share their clips.</summary>
public enum J
{
    /// <summary>
    /// Must stay 0, as Eval treats index 0 as the joint without a parent. Every other joint has to
    /// come after its parent.
    /// </summary>
    Root,
    Hips,
    Chest,
    Head,
    ArmR,
    ForeR,
    HandR,
    ArmL,
    ForeL,
    HandL,
    LegR,
    ShinR,
    FootR,
    LegL,
    ShinL,
    FootL,
    Tool,
    Pack,
    Jaw,
    /// <summary>
    /// Sizes the joint arrays. The names after it have no slot there, so indexing a pose with them
    /// throws.
    /// </summary>
    Count,
    Pos,
    Squash,
}

/// <summary>Joint angles in degrees, the hips' offset and the squash of the whole body.</summary>
public sealed class Pose
{
    public readonly Vector3[] R = new Vector3[(int)J.Count];
    public Vector3 Pos;
    public float Squash;
    public ref Vector3 this[J j] => ref R[(int)j];

    public void Clear()
    {
        Array.Clear(R);
        Pos = default;
        Squash = 0;
    }

    public void CopyFrom(Pose b)
    {
        Array.Copy(b.R, R, R.Length);
        Pos = b.Pos;
        Squash = b.Squash;
    }

    /// <summary>
    /// Angles are lerped as numbers, not along the shortest turn: halfway from 170 to -170 is 0.
    /// </summary>
    public void Blend(Pose b, float w, JointMask? mask = null)
    {
        if (mask == null)
            for (int i = 0; i < R.Length; i++)
                R[i] = Vector3.Lerp(R[i], b.R[i], w);
        else
            for (int i = 0; i < R.Length; i++)
                if (mask.Has[i])
                    R[i] = Vector3.Lerp(R[i], b.R[i], w);
        // The offset and squash go with the hips, so a mask without them leaves both alone; no
        // mask blends them.
        if (mask?.Has[(int)J.Hips] == false)
            return;
        Pos = Vector3.Lerp(Pos, b.Pos, w);
        Squash += (b.Squash - Squash) * w;
    }

    public void Add(Pose b, float w)
    {
        for (int i = 0; i < R.Length; i++)
            R[i] += b.R[i] * w;
        Pos += b.Pos * w;
        Squash += b.Squash * w;
    }
}

public sealed class JointMask(params J[] joints) : ISharedData
{
    internal readonly bool[] Has = [.. Enumerable.Range(0, (int)J.Count).Select(i => joints.Contains((J)i))];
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
    /// <summary>
    /// Shares no joint with Upper; Root is in neither.
    /// </summary>
    public static readonly JointMask Lower = new(J.Hips, J.LegR, J.ShinR, J.FootR, J.LegL, J.ShinL, J.FootL);
}

/// <summary>Where the joints of one kind of body sit. Models are built facing +z with the right hand at -x; only joint matrices use that space.</summary>
public sealed class Rig : ISharedData
{
    /// <summary>
    /// Entry i is the parent of joint i, so a change to J needs the same change here.
    /// </summary>
    static readonly J[] Parents =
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
    public readonly Vector3[] Pivots = new Vector3[(int)J.Count];

    public Rig(params (J joint, float x, float y, float z)[] pivots)
    {
        foreach (var (j, x, y, z) in pivots)
        {
            Pivots[(int)j] = new(x, y, z);
            // Pairs sides by name: ArmR at x -.2 also puts ArmL at .2. A left joint listed later
            // replaces the mirrored place.
            if (j.ToString() is var n && n[^1] == 'R' && Enum.TryParse<J>(n[..^1] + "L", out var left))
                Pivots[(int)left] = new(-x, y, z);
        }
    }

    public static Quaternion Turn(Vector3 d) =>
        Quaternion.CreateFromYawPitchRoll(d.Y * MathF.PI / 180, d.X * MathF.PI / 180, d.Z * MathF.PI / 180);

    public void Eval(Pose pose, Span<Matrix4x4> joints)
    {
        for (int i = 0; i < (int)J.Count; i++)
        {
            var at = Pivots[i];
            var m = Matrix4x4.CreateFromQuaternion(Turn(pose.R[i]));
            if (i == 0 && pose.Squash != 0)
            {
                float s = pose.Squash;
                // Stands left of the rotation, so it acts first, along the body's own axes. A
                // squash of .2 gives 1.2 times the height and .9 times the width.
                m = Matrix4x4.CreateScale(1 - s * .5f, 1 + s, 1 - s * .5f) * m;
            }
            // Makes the joint turn about its pivot instead of the origin: the pivot itself lands
            // on its place, for the hips moved by Pos.
            m.Translation = (i == (int)J.Hips ? at + pose.Pos : at) - Vector3.TransformNormal(at, m);
            // The parent's matrix is already final here, because parents have lower numbers.
            joints[i] = i == 0 ? m : m * joints[(int)Parents[i]];
        }
    }
}

/// <summary>Easing curves for keys.</summary>
public static class E
{
    public static float Lin(float t) => t;

    /// <summary>
    /// Starts and ends with no speed: .25 gives about .16, .5 gives .5.
    /// </summary>
    public static float IO(float t) => t * t * (3 - 2 * t);

    public static float Out(float t) => 1 - (1 - t) * (1 - t) * (1 - t);

    public static float In(float t) => t * t * t;

    /// <summary>
    /// Overshoots before it settles at 1: .5 already gives about 1.11.
    /// </summary>
    public static float Back(float t)
    {
        const float s = 1.9f;
        t -= 1;
        return t * t * ((s + 1) * t + s) + 1;
    }

    public static float Step(float t) => t < 1 ? 0 : 1;
}
