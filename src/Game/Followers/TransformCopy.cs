using Torvik.Hero;

namespace Torvik.Followers;

/// <summary>
/// Keeps an object where another one is, and turned like that: the player, as soon as there is one, or any object that
/// is set.
/// </summary>
public sealed class TransformCopy : Follower
{
    /// <summary>The object that is moved; null for its own.</summary>
    public Transform? Constrained { get; set; }

    /// <summary>The other object; null until the player comes.</summary>
    public Transform? Source { get; set; }

    public bool Position { get; set; }

    /// <summary>Whether the place is the one in the world or the one under the source's parent.</summary>
    public Space PosSpace { get; set; }

    /// <summary>Whether <see cref="PosOffset"/> turns with the source.</summary>
    public Space PosOffsetSpace { get; set; }
    public Vector3 PosOffset { get; set; }

    public bool Rotation { get; set; }

    /// <inheritdoc cref="PosSpace"/>
    public Space RotSpace { get; set; }

    /// <summary>The axes for the additional rotation: those of the object that is moved, or this object's.</summary>
    public Space RotOffsetSpace { get; set; }

    /// <summary>Degrees.</summary>
    public Vector3 RotOffset { get; set; }

    /// <summary>True if it also takes over the scale that the source has under its parent.</summary>
    public bool Scale { get; set; }

    public override void Main() => Copy();

    public void Copy()
    {
        if (!Source.Exists())
            return;

        var target = Constrained ?? Transform;
        if (Position)
            target.Position =
                PosOffsetSpace == Space.Self
                    ? Source.ToWorldPoint(PosOffset)
                    : (PosSpace == Space.World ? Source.Position : Source.LocalPosition) + PosOffset;
        if (Scale)
            target.LocalScale = Source.LocalScale;
        if (!Rotation)
            return;

        target.Rotation = RotSpace == Space.World ? Source.Rotation : Source.LocalRotation;
        Turn(target, Vector3.UnitX, RotOffset.X);
        Turn(target, Vector3.UnitY, RotOffset.Y);
        Turn(target, Vector3.UnitZ, RotOffset.Z);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Source is null)
            WhereToUpdate = Updates.Dont;
        PlayerFacade.Follow(this, Begin, End);
    }

    private void Begin(PlayerFacade player) => (Source, WhereToUpdate) = (player.Transform, Updates.LateUpdate);

    private void End(PlayerFacade player) => (Source, WhereToUpdate) = (null, Updates.Dont);

    private void Turn(Transform target, Vector3 axis, float degrees)
    {
        if (degrees == 0)
            return;
        var about = RotOffsetSpace == Space.World ? axis : Transform.ToWorldDirection(axis);
        target.Rotation *= Angles.About(about, degrees);
    }
}
