namespace Torvik.Enemies;

/// <summary>What several kinds of enemies have in common to the eye.</summary>
public sealed class EnemyStyle : ConfigAsset
{
    /// <summary>Laid over all colours of the body.</summary>
    public Color Tint { get; set; } = Color.White;

    public int TierNumber { get; set; }
}
