namespace Torvik.Mining;

/// <summary>Holds the loose pieces that fly or lie about in the world.</summary>
public sealed class SpaceForDroppedRocks : MonoSingleton<SpaceForDroppedRocks>
{
    public void PlaceResource(ResourceFlying piece) => piece.Transform.SetParent(Transform);

    /// <summary>
    /// Lets all pieces in the air arrive at once. The rocks from which they come are already saved without them.
    /// </summary>
    public void EndFlights()
    {
        foreach (var child in Transform.Children.ToArray())
        {
            if (child.GameObject.Get<ResourceFlying>() is { IsInFly: true } piece)
                piece.Arrive();
        }
    }

    public void ClearDroppedResources()
    {
        for (var i = Transform.Children.Count - 1; i >= 0; i--)
            Transform.Children[i].GameObject.Get<ResourceFlying>()?.Dispose();
    }
}
