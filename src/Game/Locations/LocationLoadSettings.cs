namespace Torvik.Locations;

/// <summary>A place beside town and caves, which is there only once somebody goes to it.</summary>
public sealed class LocationLoadSettings : ConfigAsset
{
    /// <summary>A tree with a <see cref="LocationRoot"/> at its root.</summary>
    public Template Asset { get; set; } = null!;

    /// <summary>The cave goes before it comes.</summary>
    public bool UnloadCaveOnLoad { get; set; } = true;
}
