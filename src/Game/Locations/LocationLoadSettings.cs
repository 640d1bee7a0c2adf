namespace Torvik.Locations;

/// <summary>A place beside town and caves that is only loaded when the player goes there.</summary>
public sealed class LocationLoadSettings : ConfigAsset
{
    /// <summary>A tree with a <see cref="LocationRoot"/> at its root.</summary>
    public Template Asset { get; set; } = null!;

    /// <summary>True if the cave is unloaded before this place is loaded.</summary>
    public bool UnloadCaveOnLoad { get; set; } = true;
}
