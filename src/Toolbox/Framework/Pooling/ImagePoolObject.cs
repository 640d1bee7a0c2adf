namespace Velmora;

/// <summary>A picture of a pool.</summary>
public sealed class ImagePoolObject : GameObjectPoolItem
{
    public required Image Image { get; init; }
}
