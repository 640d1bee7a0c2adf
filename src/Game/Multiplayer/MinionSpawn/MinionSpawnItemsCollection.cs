namespace Torvik.Multiplayer;

/// <summary>The minions that a shop hires out, in the order of its panel.</summary>
public sealed class MinionSpawnItemsCollection : ConfigAsset
{
    public IReadOnlyList<MinionSpawnItem> Items { get; set; } = [];
}
