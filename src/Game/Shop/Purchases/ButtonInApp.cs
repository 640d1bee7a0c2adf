using Torvik.Ui;

namespace Torvik.Shop.Purchases;

/// <summary>Sells a product for real money.</summary>
public class ButtonInApp : UIButton
{
    private bool _isBound;

    [Authored]
    public required ProductNode ProductNode
    {
        get;
        set
        {
            var isBound = _isBound;
            if (isBound)
                Unbind();
            field = value;
            if (isBound)
                Bind();
        }
    }

    /// <summary>Shows the store's price. Until it is known, a click asks the store for it.</summary>
    public Label? PriceText { get; init; }

    /// <summary>Raised when the buyer has got the product, also if it came late.</summary>
    public Signal OnBought { get; init; } = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        Bind();
    }

    protected override void OnDestroy()
    {
        Unbind();
        base.OnDestroy();
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        ProductNode.Buy();
    }

    protected virtual void Redraw() =>
        PriceText
            .OrNull()
            ?.Text = ProductNode.Price == PurchasingController.NoPrice ? "<sprite name=refresh>" : ProductNode.Price;

    protected virtual void Bind()
    {
        _isBound = true;
        ProductNode.BoughtSuccess += OnBoughtSuccess;
        ProductNode.Initialized += Redraw;
        Redraw();
    }

    protected virtual void Unbind()
    {
        _isBound = false;
        ProductNode.BoughtSuccess -= OnBoughtSuccess;
        ProductNode.Initialized -= Redraw;
    }

    private void OnBoughtSuccess()
    {
        Redraw();
        OnBought.Raise();
    }
}
