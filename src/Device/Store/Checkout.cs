namespace Device;

/// <summary>
/// A purchase while the buyer stands in front of the till. The code that draws the till shows it and passes on what he
/// does.
/// </summary>
public sealed class Checkout
{
    private readonly Func<CheckoutState> _pay;
    private readonly Action<CheckoutState> _closed;

    internal Checkout(
        StoreWare ware,
        StorePrice price,
        string payload,
        Func<CheckoutState> pay,
        Action<CheckoutState> closed
    ) => (Ware, Price, Payload, _pay, _closed) = (ware, price, payload, pay, closed);

    public StoreWare Ware { get; }
    public StorePrice Price { get; }

    /// <inheritdoc cref="StoreOrder"/>
    public string Payload { get; }
    public CheckoutState State { get; private set; }

    /// <summary>Takes the money. From then on it is paid, whatever happens to the program.</summary>
    public void Pay()
    {
        if (State is CheckoutState.Asks or CheckoutState.Declined)
            State = _pay();
    }

    /// <summary>Lets the buyer go, whether he has paid or not.</summary>
    public void Close()
    {
        if (State == CheckoutState.Closed)
            return;
        var outcome = State;
        State = CheckoutState.Closed;
        _closed(outcome);
    }
}

public enum CheckoutState
{
    Asks,
    Paid,

    /// <summary>The buyer has paid, but the money is still on its way.</summary>
    Awaited,
    Declined,
    Closed,
}
