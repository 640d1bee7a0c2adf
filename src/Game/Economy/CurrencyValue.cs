namespace Torvik.Economy;

/// <summary>An amount of a currency, as a price or a reward.</summary>
/// <param name="Node">The currency.</param>
/// <param name="Value">In stored units.</param>
public sealed record CurrencyValue(CurrencyNode Node, int Value)
{
    /// <summary>As players read it.</summary>
    public int DisplayValueOnly => Node.ToDisplay(Value);

    /// <summary>With the currency's icon.</summary>
    public string FormattedValue => Node.GetFormattedString(Value);

    public void Add() => Node.Add(Value);

    public void Remove() => Node.Subtract(Value);
}
