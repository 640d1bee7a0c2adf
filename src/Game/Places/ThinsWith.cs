namespace Torvik.Places;

/// <summary>
/// Names the prop to which its object is fixed, for <see cref="SeeThrough"/>. It is needed only if that prop is not
/// above the object in the scene.
/// </summary>
public sealed class ThinsWith : Component
{
    public required MeshRenderer Prop { get; init; }
}
