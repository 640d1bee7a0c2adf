namespace Velmora;

/// <summary>A picture that comes from a pool.</summary>
public sealed class ImagePoolObject : GameObjectPoolItem
{
    public required Image Image { get; init; }
}
