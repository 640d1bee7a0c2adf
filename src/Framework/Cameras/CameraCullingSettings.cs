namespace Velmora;

/// <summary>The layers of the world that a view shows.</summary>
public sealed class CameraCullingSettings : ConfigAsset
{
    /// <summary>One bit for each object layer.</summary>
    public uint Mask { get; set; } = uint.MaxValue;
}
