namespace Torvik.Economy;

/// <summary>An amount of a currency, as a price or a reward.</summary>
/// <param name="Node">The currency.</param>
/// <param name="Amount">In stored units, or in prices of the upgrade.</param>
/// <param name="UpgradeToMultiplyByLevel">The amount keeps its worth: it is as many times what its next level costs.</param>
public sealed record CurrencyValue(CurrencyNode Node, int Amount, UpgradeNode? UpgradeToMultiplyByLevel = null)
{
    /// <summary>In stored units.</summary>
    public int Value => (int)Math.Min(int.MaxValue, (long)Amount * (UpgradeToMultiplyByLevel?.Price ?? 1));

    /// <summary>As players read it.</summary>
    public int DisplayValueOnly => Node.ToDisplay(Value);

    /// <summary>With the currency's icon.</summary>
    public string FormattedValue => Node.GetFormattedString(Value);

    public void Add() => Node.Add(Value);

    public void Remove() => Node.Subtract(Value);
}
