using Device;
using Orlith;
using Orlith.InAppPurchases;
using Orlith.TesterGUI;
using Torvik.Controls;
using Torvik.Shop.Purchases;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>
/// Connects the window of this machine's store with the buyer: it shows him what he pays for, and passes on his
/// answers.
/// </summary>
public sealed class StoreTill : Component
{
    /// <summary>Seconds until the bank answers, and seconds for which the thanks are shown.</summary>
    private const float ThinkingSeconds = 1.2f;
    private const float ThanksSeconds = 4;

    private Checkout? _checkout;
    private Receipt _receipt = null!;

    public required Page<Receipt, TillWish> Page { get; init; }
    public required UiAnimScalable Window { get; init; }

    protected override void OnCreate()
    {
        Handset.Current.Store.Opened += Open;
        Page.Wished += OnWished;
    }

    /// <summary>Lets testers pay or leave by keys.</summary>
    protected override void OnFrame()
    {
        if (_checkout is null)
            return;
        var keys = MainInput.Current.Debug;
        if (keys.PurchaseSuccess.Triggered)
            OnWished(TillWish.Pay);
        else if (keys.PurchaseFail.Triggered)
            OnWished(TillWish.Cancel);
    }

    private void Open(Checkout checkout)
    {
        _checkout = checkout;
        var product = Core.GetService<IInAppPurchasesService>()
            ?.Products.FirstOrDefault(one => one.StoreId == checkout.Ware.ProductId);
        var node = Assets.All<ProductNode>().First(one => one.Id == product?.Id);
        _receipt = new Receipt(
            node.Title,
            node.Icon,
            [.. node.Contents, .. ProductNode.FindExtra(checkout.Payload)?.Prizes ?? []],
            checkout.Price.Formatted,
            Renews: checkout.Ware.Kind == StoreWareKind.Subscription
        );
        Page.Show(_receipt);
        Window.Open();
        if (!TesterAccess.IsOpen)
            return;
        MainInput.Current.Debug.PurchaseSuccess.Enable();
        MainInput.Current.Debug.PurchaseFail.Enable();
    }

    private void OnWished(TillWish wish)
    {
        if (_checkout is not { } checkout)
            return;
        if (wish != TillWish.Pay)
        {
            Close(checkout);
            return;
        }

        Page.Show(_receipt with { State = TillState.Pending });
        Later(ThinkingSeconds, () => Pay(checkout), real: true);
    }

    private void Pay(Checkout checkout)
    {
        // The buyer may have left, and look at something else by now.
        if (checkout != _checkout)
            return;
        checkout.Pay();
        Page.Show(
            checkout.State switch
            {
                CheckoutState.Paid => _receipt with { State = TillState.Paid },
                CheckoutState.Awaited => _receipt with { State = TillState.Awaited },
                _ => _receipt with { State = TillState.Declined, Reason = "till_no_money" },
            }
        );
        if (checkout.State != CheckoutState.Declined)
            Later(ThanksSeconds, () => Close(checkout), real: true);
    }

    private void Close(Checkout checkout)
    {
        if (checkout != _checkout)
            return;
        _checkout = null;
        checkout.Close();
        MainInput.Current.Debug.Map.Disable();
        // The game hears of it in the next frame and then removes its cover, so that the cover isn't seen once more.
        Later(0, Leave, real: true);
    }

    private void Leave()
    {
        if (_checkout is null)
            Window.Leave();
    }
}
