/*
 * Stocks the device's store with products and prices before the first scene, and sets up the till
 * window after it. The till object is added to the active scene and then passed to Keep, with the
 * hidden window as its child.
 */
using Device;
using Torvik.Shop;
using Torvik.Ui;

namespace Torvik.Content.Shop;

/// <summary>
/// The prices that the store of this machine asks for the game's products, and the till where they are paid.
/// </summary>
public sealed class PhoneStore : StartHook
{
    /// <summary>
    /// Each id is "torvik." and the id of a product in ShopProducts, so gem_pinch is
    /// torvik.gem_pinch here. The kinds follow that class too: gems are consumable, Lasting
    /// products last, and hen_friends, marked there as a subscription, is one here. A new product
    /// needs an entry in both places.
    /// </summary>
    public override void BeforeFirstScene() =>
        Handset.Current.Store.Shelf = [
            new("torvik.gem_pinch", 0.99m, StoreWareKind.Consumable),
            new("torvik.gem_purse", 1.99m, StoreWareKind.Consumable),
            new("torvik.gem_hatful", 3.99m, StoreWareKind.Consumable),
            new("torvik.gem_bathtub", 7.99m, StoreWareKind.Consumable),
            new("torvik.gem_vault", 15.99m, StoreWareKind.Consumable),
            new("torvik.peace_and_quiet", 2.99m, StoreWareKind.Lasting),
            new("torvik.peace_and_hat", 4.99m, StoreWareKind.Lasting),
            new("torvik.moving_in_crate", 2.99m, StoreWareKind.Lasting),
            new("torvik.picnic_basket", 1.99m, StoreWareKind.Lasting),
            new("torvik.premium_lease", 4.99m, StoreWareKind.Lasting),
            new("torvik.hen_friends", 1.99m, StoreWareKind.Subscription),
        ];

    public override void AfterFirstScene()
    {
        var scenes = Game.Current.Scenes;
        var window = TillWindow.Build(out var page).Hidden();
        scenes.Keep(
            scenes.Active.Add(
                new GameObject("Store")
                {
                    new StoreTill { Page = page, Window = window.Need<UiAnimScalable>() },
                }[window]
            )
        );
    }
}
