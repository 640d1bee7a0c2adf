namespace Torvik.Mining;

/// <summary>Holds the loose pieces that fly or lie about in the world.</summary>
public sealed class SpaceForDroppedRocks : MonoSingleton<SpaceForDroppedRocks>
{
    public void PlaceResource(ResourceFlying piece) => piece.Transform.SetParent(Transform);

    public void ClearDroppedResources()
    {
        for (var i = Transform.Children.Count - 1; i >= 0; i--)
            Transform.Children[i].GameObject.Get<ResourceFlying>()?.Dispose();
    }
}
