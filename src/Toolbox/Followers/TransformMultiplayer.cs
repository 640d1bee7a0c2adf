namespace Torvik.Followers;

/// <summary>Goes a share of the way that another object goes, along each axis: what is far off hardly moves.</summary>
public sealed class TransformMultiplayer : Follower
{
    public required Transform Target { get; set; }
    public float MultiX { get; set; }
    public float MultiY { get; set; }
    public float MultiZ { get; set; }
    public Vector3 Offset { get; set; }

    public override void Main() => Transform.Position = Target.Position * new Vector3(MultiX, MultiY, MultiZ) + Offset;
}
