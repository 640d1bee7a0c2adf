namespace Velmora;

/// <summary>The layers of the world that a view shows.</summary>
public sealed class CameraCullingSettings : ConfigAsset
{
    /// <summary>The layers, with one bit for each.</summary>
    public uint Mask { get; set; } = uint.MaxValue;
}
