namespace Torvik.Mining;

/// <summary>The model and the collider of a rock before the first blow.</summary>
public sealed record RockWholeModel(MeshRenderer Renderer, Collider Collider)
{
    public Vector3 Center => Collider.Transform.ToWorldPoint(Collider.Centre);

    public void ToggleVisibility(bool visible) => Renderer.Enabled = visible;

    public void TogglePhysics(bool active) => Collider.Enabled = active;
}
