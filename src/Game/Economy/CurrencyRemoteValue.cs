namespace Torvik.Economy;

/// <summary>An amount of a currency that the remote configuration may replace.</summary>
public sealed class CurrencyRemoteValue(string remoteConfigKey, CurrencyNode node, int defaultValue)
    : IntRemoteValue(remoteConfigKey, defaultValue)
{
    public CurrencyNode Node { get; set; } = node;

    /// <summary>The present amount.</summary>
    public CurrencyValue Current => new(Node, Value);

    public int DisplayOnlyValue => Current.DisplayValueOnly;

    public void Add() => Current.Add();

    public void Remove() => Current.Remove();
}
