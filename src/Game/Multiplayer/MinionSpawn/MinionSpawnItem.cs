namespace Torvik.Multiplayer;

/// <summary>A kind of minion that can be hired during a match. Its id is the text key of its name.</summary>
public sealed class MinionSpawnItem : ConfigAssetWithId
{
    public NetworkEnemyTemplateSO Template { get; set; } = null!;
    public int Price { get; set; }
    public Sprite Icon { get; set; } = null!;
}
