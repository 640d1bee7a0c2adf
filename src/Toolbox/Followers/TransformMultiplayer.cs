namespace Torvik.Followers;

/// <summary>
/// Goes a part of the way that another object goes, along each axis. So things that are far away hardly seem to move.
/// </summary>
public sealed class TransformMultiplayer : Follower
{
    public required Transform Target { get; set; }
    public float MultiX { get; set; }
    public float MultiY { get; set; }
    public float MultiZ { get; set; }
    public Vector3 Offset { get; set; }

    public override void Main() => Transform.Position = Target.Position * new Vector3(MultiX, MultiY, MultiZ) + Offset;
}
