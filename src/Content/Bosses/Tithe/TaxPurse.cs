namespace Torvik.Content.Bosses;

/// <summary>The coins that his moths have brought and that he has not counted yet.</summary>
public sealed class TaxPurse : Component
{
    [Runtime]
    public int Coins { get; set; }

    /// <returns>The coins that were in it.</returns>
    public int Empty()
    {
        var coins = Coins;
        Coins = 0;
        return coins;
    }

    protected override void OnEnable() => Coins = 0;
}
