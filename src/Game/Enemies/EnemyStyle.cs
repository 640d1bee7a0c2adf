namespace Torvik.Enemies;

/// <summary>The look that several kinds of enemies have in common.</summary>
public sealed class EnemyStyle : ConfigAsset
{
    /// <summary>A colour that is laid over all colours of the body.</summary>
    public Color Tint { get; set; } = Color.White;

    public int TierNumber { get; set; }
}
