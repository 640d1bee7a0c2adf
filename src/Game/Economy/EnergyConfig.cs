namespace Torvik.Economy;

/// <summary>Names the game's main energy, for code that doesn't know the content.</summary>
public sealed class EnergyConfig : ConfigAssetSingleton<EnergyConfig>
{
    public EnergyNode? Main { get; set; }
}
