namespace Engine;

/// <summary>What a ray or overlap may find.</summary>
internal readonly record struct QueryFilter(uint Mask, bool Triggers)
{
    public bool Accepts(Collider collider) => (Triggers || !collider.IsTrigger) && collider.GameObject.IsInLayer(Mask);
}
