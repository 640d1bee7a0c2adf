namespace Torvik.Multiplayer;

/// <summary>How strong the building is that a side of a match must protect.</summary>
public class NexusConfig : ConfigAsset
{
    public int MaxHealth { get; set; } = 1000;
}

/// <summary>Such a building grows stronger as the match goes on.</summary>
public sealed class PvpNexusConfig : NexusConfig
{
    /// <summary>Seconds of the match after which each level makes room for the next.</summary>
    public IReadOnlyList<int> GameTimeLevelUp { get; set; } = [0, 0, 0];
}
