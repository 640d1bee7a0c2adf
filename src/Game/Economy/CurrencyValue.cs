namespace Torvik.Economy;

/// <summary>An amount of a currency, as a price or a reward.</summary>
/// <param name="Node">The currency.</param>
/// <param name="Amount">The amount in stored units. With an upgrade, it is a number of that upgrade's prices.</param>
/// <param name="UpgradeToMultiplyByLevel">
/// An upgrade whose next price the amount is multiplied by, so that it keeps its worth; null for none.
/// </param>
public sealed record CurrencyValue(CurrencyNode Node, int Amount, UpgradeNode? UpgradeToMultiplyByLevel = null)
{
    /// <summary>The amount in stored units.</summary>
    public int Value => (int)Math.Min(int.MaxValue, (long)Amount * (UpgradeToMultiplyByLevel?.Price ?? 1));

    /// <summary>The amount as players read it.</summary>
    public int DisplayValueOnly => Node.ToDisplay(Value);

    /// <summary>The amount with the currency's icon.</summary>
    public string FormattedValue => Node.GetFormattedString(Value);

    public void Add() => Node.Add(Value);

    public void Remove() => Node.Subtract(Value);
}
