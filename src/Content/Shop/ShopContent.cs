using Torvik.Content.Economy;
using Torvik.Content.Places;
using Torvik.Economy;
using Torvik.Shop;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content.Shop;

/// <summary>The shop in the game, with all that belongs to buying.</summary>
[Content]
public static class ShopContent
{
    [InScene(MainScene.Key)]
    public static GameObject Screen()
    {
        var screen = ShopScreen.Build(out var page, out var sections);
        return new GameObject("Shop")
        {
            new ShopPanel
            {
                Page = page,
                Sections = sections,
                State = ScreenStates.GemShop,
                SectionOf = new Dictionary<CurrencyNode, ShopSection>
                {
                    [Currencies.Gems] = ShopSection.Gems,
                    [Currencies.Coins] = ShopSection.Coins,
                },
            },
            new BoostsManager(),
        }[screen];
    }

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Question()
    {
        var window = PurchaseWindow.Build(out var page).Hidden();
        return new GameObject("Purchase Question")
        {
            new ConfirmPurchasePopup { Page = page, Window = window },
        }[window];
    }

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Reveal()
    {
        var screen = RevealScreen.Build(out var reveal);
        return screen.With(
            new OfferItemObtainer
            {
                Reveal = reveal,
                CalmStates = [ScreenStates.Gameplay, ScreenStates.GemShop, ScreenStates.Inventory, ScreenStates.Pass],
            }
        );
    }

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Special()
    {
        var window = SpecialOfferWindow.Build(out var page).Hidden();
        return new GameObject("Special Offers")
        {
            new SpecialOfferManager
            {
                Bundles = [SpecialOffers.Crate, SpecialOffers.Basket],
                Others = [SpecialOffers.Quiet],
                GameplayState = ScreenStates.Gameplay,
            },
            new SpecialOfferView { Page = page, Window = window },
            new DailyGift
            {
                Subscription = ShopProducts.HenFriends,
                Gift = SpecialOffers.HenGift,
                NextDay = SpecialOffers.HensHaveGiven,
            },
        }[window];
    }

    [InScene(MainScene.Key, order: 40)]
    public static void AddButton(SceneParts scene)
    {
        // A released game can be told to sell nothing.
        if (!new BoolRemoteValue("iaps_enabled", true).Value)
            return;

        var button = IconButton("gem", Palette.Navy, HudDock.ButtonSize)
            .WithNews(out var mark)
            .Pops()
            .In(ScreenStates.Gameplay);
        button.Add(
            new OpenShopButton
            {
                ShopState = ScreenStates.GemShop,
                Anim = button.Need<UiAnimScalable>(),
                NotyDot = mark,
            }
        );
        scene.AddToDock(button, isLate: true);
    }
}
