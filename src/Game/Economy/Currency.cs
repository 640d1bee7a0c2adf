namespace Torvik.Economy;

/// <summary>How much the player has of one currency. There is one for each id.</summary>
public sealed class Currency
{
    private static readonly OnePerId<Currency> Known = new(static id => new Currency(id));

    private readonly IDataProperty<int> _balance;

    /// <summary>
    /// Raised when the balance changes. A listener that fails does not break off the payment or gift that has changed
    /// it.
    /// </summary>
    private readonly Signal _changed = [];

    private Currency(string id)
    {
        _balance = DataSaveManager.Instance.GetProperty($"currency_{id}_value", 0);
        if (_balance.Value < 0)
            _balance.Value = (int)Math.Min(int.MaxValue, Math.Abs((long)_balance.Value));
    }

    public event Action Changed
    {
        add => _changed.Add(value);
        remove => _changed.Remove(value);
    }

    public int Value
    {
        get => _balance.Value;
        set
        {
            _balance.Value = value;
            _changed.Raise();
        }
    }

    public static Currency Get(string id) => Known.Get(id);

    /// <summary>
    /// Adds an amount. A very large balance stops at the highest number, instead of turning into debts.
    /// </summary>
    public void Add(int amount) => Value = (int)Math.Clamp((long)Value + amount, int.MinValue, int.MaxValue);
}
