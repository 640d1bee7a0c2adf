namespace Torvik.Content.Bosses;

/// <summary>What his moths have brought and he has not counted yet.</summary>
public sealed class TaxPurse : Component
{
    [Runtime]
    public int Coins { get; set; }

    /// <returns>What was in it.</returns>
    public int Empty()
    {
        var coins = Coins;
        Coins = 0;
        return coins;
    }

    protected override void OnEnable() => Coins = 0;
}
