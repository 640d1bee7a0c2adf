namespace Torvik.Economy;

/// <summary>Names the energy that the game is about, for whoever doesn't know the content.</summary>
public sealed class EnergyConfig : ConfigAssetSingleton<EnergyConfig>
{
    public EnergyNode? Main { get; set; }
}
