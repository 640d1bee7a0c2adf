namespace Torvik.Economy;

/// <summary>A currency as the game shows it. Amounts are in stored units; what players read is multiplied.</summary>
public sealed class CurrencyNode : ConfigAssetWithId
{
    private readonly IntRemoteValue _displayMultiplier = new("currency_display_multiplier", 1);
    private Action<CurrencyNode>? _changed;

    /// <summary>The icon's name, for images and inside texts.</summary>
    public string Icon { get; set; } = "";

    /// <summary>Raised when the balance changes, also by another asset with this id.</summary>
    public event Action<CurrencyNode> Changed
    {
        add
        {
            if (_changed == null)
                Currency.Changed += Relay;
            _changed += value;
        }
        remove
        {
            _changed -= value;
            if (_changed == null)
                Currency.Changed -= Relay;
        }
    }

    public int Value
    {
        get => Currency.Value;
        set => Currency.Value = value;
    }

    public int DisplayOnlyValue => ToDisplay(Value);

    public string FormattedValue => GetFormattedString(Value);

    private Currency Currency => Currency.Get(Id);

    /// <summary>An amount followed by the currency's icon.</summary>
    public string GetFormattedString(int amount) => $"{ToDisplay(amount)}<sprite name={Icon}>";

    /// <summary>An amount as players read it.</summary>
    public int ToDisplay(int amount) => amount * _displayMultiplier.Value;

    public bool CanAfford(int price) => Value >= price;

    public void Add(int amount) => Currency.Add(amount);

    public void Subtract(int amount) => Currency.Add(-amount);

    private void Relay() => _changed?.Invoke(this);
}

/// <summary>An amount of a currency, as a price or a reward.</summary>
public sealed record CurrencyValue(CurrencyNode Node, int Value)
{
    public void Add() => Node.Add(Value);

    public void Remove() => Node.Subtract(Value);
}
