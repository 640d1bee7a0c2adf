namespace Engine;

/// <summary>Joint angles in degrees, the hips' offset and the squash of the whole body.</summary>
public sealed class Pose
{
    public readonly Vector3[] R = new Vector3[(int)J.Count];

    /// <summary>For each joint, by what share of its size the part that hangs on it has grown.</summary>
    public readonly float[] Growth = new float[(int)J.Count];

    /// <summary>The hips' offset in metres.</summary>
    public Vector3 Pos;

    /// <summary>Above 0 the body is taller and thinner, below 0 shorter and wider.</summary>
    public float Squash;

    public ref Vector3 this[J joint] => ref R[(int)joint];

    public void Clear()
    {
        Array.Clear(R);
        Array.Clear(Growth);
        Pos = default;
        Squash = 0;
    }

    /// <summary>Exchanges left and right.</summary>
    internal void Mirror()
    {
        const int PartsOfLimb = 3;

        foreach (var right in (J[])[J.ArmR, J.LegR])
            for (var i = (int)right; i < (int)right + PartsOfLimb; i++)
                (R[i], R[i + PartsOfLimb]) = (R[i + PartsOfLimb], R[i]);
        for (var i = 0; i < R.Length; i++)
            R[i] = new(R[i].X, -R[i].Y, -R[i].Z);
        Pos.X = -Pos.X;
    }

    /// <param name="weight">0 keeps this pose, 1 takes the other.</param>
    public void Blend(Pose other, float weight, JointMask? mask = null)
    {
        for (var i = 0; i < R.Length; i++)
            if (mask == null || mask.Has((J)i))
                R[i] = Vector3.Lerp(R[i], other.R[i], weight);
        if (mask != null && !mask.Has(J.Hips))
            return;

        Pos = Vector3.Lerp(Pos, other.Pos, weight);
        Squash += (other.Squash - Squash) * weight;
    }

    public void Add(Pose other, float weight, JointMask? mask = null)
    {
        for (var i = 0; i < R.Length; i++)
            if (mask == null || mask.Has((J)i))
                R[i] += other.R[i] * weight;
        if (mask != null && !mask.Has(J.Hips))
            return;

        Pos += other.Pos * weight;
        Squash += other.Squash * weight;
    }
}
