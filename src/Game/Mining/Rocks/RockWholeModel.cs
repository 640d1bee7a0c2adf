namespace Torvik.Mining;

/// <summary>What is seen and felt of a rock before the first blow.</summary>
public sealed record RockWholeModel(MeshRenderer Renderer, Collider Collider)
{
    public Vector3 Center => Collider.Transform.ToWorldPoint(Collider.Centre);

    public void ToggleVisibility(bool visible) => Renderer.Enabled = visible;

    public void TogglePhysics(bool active) => Collider.Enabled = active;
}
