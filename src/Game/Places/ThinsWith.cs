namespace Torvik.Places;

/// <summary>For <see cref="SeeThrough"/>, on what is fixed to a prop that is not above it in the scene.</summary>
public sealed class ThinsWith : Component
{
    public required MeshRenderer Prop { get; init; }
}
