using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Economy;

/// <summary>
/// A currency as the game shows it. Amounts are in stored units; the numbers that players read are multiplied.
/// </summary>
public sealed class CurrencyNode : ConfigAssetWithId
{
    private readonly IntRemoteValue _displayMultiplier = new("currency_display_multiplier", 1) { Least = 1 };
    private Action<CurrencyNode>? _changed;

    /// <summary>The icon's name, for images and inside texts.</summary>
    public string Icon { get; set; } = "";

    /// <summary>
    /// True for things that are counted one by one, such as cups and keys: players read the stored amount.
    /// </summary>
    public bool IsThing { get; set; }

    /// <summary>How players read an amount: <c>{0}</c> is the amount, <c>{1}</c> the icon's name.</summary>
    public string TextFormat { get; set; } = "{0}<sprite name={1}>";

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
    public string GetFormattedString(int amount) => Format(ToDisplay(amount));

    /// <param name="displayed">An amount as players read it.</param>
    public string Format(int displayed) => string.Format(NumberText.Format, TextFormat, displayed, Icon);

    /// <summary>The line that tells the player that he has too little of it.</summary>
    public string NotEnough =>
        string.Format(LocalizationController.GetString("not_enough", "{0}?"), $"<sprite name={Icon}>");

    /// <summary>Turns a stored amount into the number that players read.</summary>
    public int ToDisplay(int amount) =>
        IsThing ? amount : (int)Math.Clamp((long)amount * _displayMultiplier.Value, int.MinValue, int.MaxValue);

    /// <summary>Turns a stored amount into text, without the icon.</summary>
    public string Write(int amount) => ToDisplay(amount).Written();

    public bool CanAfford(int price) => Value >= price;

    public Cost CostOf(int price) => new(Icon, ToDisplay(price), ToDisplay(Math.Max(0, price - Value)));

    public void Add(int amount) => Currency.Add(amount);

    public void Subtract(int amount) => Currency.Add(-amount);

    /// <summary>Shows another balance from now on, as in a match; listeners stay.</summary>
    public void ChangeID(string newId)
    {
        if (_changed != null)
            Currency.Changed -= Relay;
        Id = newId;
        if (_changed != null)
            Currency.Changed += Relay;
    }

    private void Relay() => _changed?.Invoke(this);
}
