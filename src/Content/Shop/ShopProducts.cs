/*
 * Defines the products that are sold for money and two conditions that depend on owning some of
 * them. Product makes the gem products, which can be bought again, and Lasting makes those that
 * stay with the player, the subscription among them. ShopOffers and the other shop code refer to
 * these properties, while the store knows the products by their ids.
 */
using System.Runtime.CompilerServices;
using Torvik.Shop.Purchases;

namespace Torvik.Content.Shop;

/// <summary>The products that are sold for money. <c>config.json</c> lists the same ids for the store.</summary>
[Content]
public static class ShopProducts
{
    public static ProductNode GemPinch => Product("gem_pinch");
    public static ProductNode GemPurse => Product("gem_purse");
    public static ProductNode GemHatful => Product("gem_hatful");
    public static ProductNode GemBathtub => Product("gem_bathtub");
    public static ProductNode GemVault => Product("gem_vault");

    public static NonConsumableProduct PeaceAndQuiet =>
        Lasting("peace_and_quiet", "peace_and_quiet", "peace_and_quiet", "peace_text");

    public static NonConsumableProduct PeaceAndHat =>
        Lasting("peace_and_hat", "peace_and_hat", "canary_hat", "peace_and_hat_text");

    /// <summary>
    /// A subscription is the same type as the other lasting products and differs only by its flag.
    /// PhoneStore lists it as a subscription as well, and the two must agree.
    /// </summary>
    public static NonConsumableProduct HenFriends =>
        Lasting("hen_friends", "hen_friends", "hen_friend", "hen_friends_text", isSubscription: true);

    public static NonConsumableProduct MovingInCrate =>
        Lasting("moving_in_crate", "moving_in_crate", "moving_in_crate", "moving_in_text");

    public static NonConsumableProduct PicnicBasket =>
        Lasting("picnic_basket", "picnic_basket", "picnic_basket", "picnic_text");

    public static NonConsumableProduct PremiumLease => Lasting("premium_lease", "premium_lease", "wax_seal", text: "");

    /// <summary>Met while no advertisement may come unasked.</summary>
    public static NoAdsCondition IsQuiet =>
        Assets.Asset<NoAdsCondition>(condition => condition.Products = [PeaceAndQuiet, PeaceAndHat]);

    /// <summary>
    /// Looks at PremiumLease alone; the other lasting products have no part in it.
    /// </summary>
    public static PlayPassCondition HasLease =>
        Assets.Asset<PlayPassCondition>(condition => condition.PlayPassProduct = PremiumLease);

    /// <summary>
    /// One string serves as id, title and icon, so gem_pinch must be known under all three. The
    /// asset's name is another matter: it is the calling property's, here GemPinch.
    /// </summary>
    private static ProductNode Product(string id, [CallerMemberName] string name = "") =>
        Assets.Asset<ProductNode>(product => (product.Id, product.Title, product.Icon) = (id, id, id), name);

    /// <summary>
    /// Unlike in Product, title and icon are given apart, so PeaceAndHat can show the canary_hat
    /// icon. Callers leave out the name, which the compiler fills with their own; a sixth argument
    /// should be given by its name, as HenFriends does.
    /// </summary>
    private static NonConsumableProduct Lasting(
        string id,
        string title,
        string icon,
        string text,
        bool isSubscription = false,
        [CallerMemberName] string name = ""
    ) =>
        Assets.Asset<NonConsumableProduct>(
            product =>
            {
                (product.Id, product.Title, product.Icon, product.Text) = (id, title, icon, text);
                product.IsSubscription = isSubscription;
            },
            name
        );
}
