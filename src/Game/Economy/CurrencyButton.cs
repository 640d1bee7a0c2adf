using Torvik.Ui;

namespace Torvik.Economy;

/// <summary>A button that is paid with a currency.</summary>
public class CurrencyButton : PayButton
{
    private int? _overriddenPrice;
    private CurrencyNode? _watched;

    public CurrencyNode CurrencyNode { get; set; } = null!;

    /// <summary>The price in stored units, if nothing else is set.</summary>
    public IntRemoteValue DefaultPrice { get; set; } = new("", 0);

    /// <summary>Raised after the payment.</summary>
    public Signal OnSuccess { get; set; } = [];

    public int Price => _overriddenPrice ?? DefaultPrice.Value;

    public override bool CanAfford => CurrencyNode.CanAfford(Price);

    /// <param name="newPrice">
    /// The new price. Below 0 it is the default one again. A button whose price is negative is hidden.
    /// </param>
    public void OverridePrice(int newPrice)
    {
        _overriddenPrice = newPrice >= 0 ? newPrice : null;
        if (Price >= 0)
            Redraw();
        SetActive(Price >= 0);
    }

    public void ResetPriceToDefault() => OverridePrice(-1);

    // It can be pressed even if the player has too little: the press tells him what is missing.
    public override void Redraw()
    {
        Label.Text = CurrencyNode.GetFormattedString(Price);
        Tint();
    }

    // Money also comes and goes elsewhere, so the button follows the balance.
    protected override void OnEnable()
    {
        base.OnEnable();
        _watched = CurrencyNode;
        _watched.Changed += Redraw;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _watched!.Changed -= Redraw;
    }

    protected override void OnCantAffordClick() => INoCurrencyPopup.Tell(CurrencyNode, Price);

    protected override void Process()
    {
        DataSaveManager.Instance.Together(() =>
        {
            CurrencyNode.RemoveWithReverseAnimation(Price, Rect.Middle);
            OnSuccess.Raise();
        });
        Redraw();
    }

    private void Redraw(CurrencyNode node) => Redraw();
}
