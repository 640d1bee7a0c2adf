namespace Torvik.Caves;

/// <summary>A cave with several versions, to find out which one players like best.</summary>
public sealed class ABCaveLoadSettings : CaveLoadSettings
{
    public List<Template> AbAsset { get; set; } = [];

    public IntRemoteValue CaveVariant { get; set; } = new("cave_XY_variant", 0);

    /// <summary>True if the variant that the remote value asks for exists.</summary>
    public bool IsABValid => CaveVariant.Value >= 0 && CaveVariant.Value < AbAsset.Count;

    public override Template Asset
    {
        get => IsABValid ? AbAsset[CaveVariant.Value] : base.Asset;
        set => base.Asset = value;
    }
}
