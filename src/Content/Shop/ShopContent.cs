/*
 * Places the shop's windows, managers and buttons in the main scene. The methods that return an
 * object build a screen and hand its page or window to the component that runs it. The Add methods
 * take the SceneParts instead: they look up objects that are already there, such as the purse and
 * the LateButtons, and put buttons into the dock. Two of these buttons come and go by a
 * ShownWhile, whose conditions are asked of the shop, the player and the count of ways home.
 */
using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Content.Town;
using Torvik.Economy;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Shop;
using Torvik.Shop.Purchases;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content.Shop;

/// <summary>The shop in the game, with all that belongs to buying.</summary>
[Content]
public static class ShopContent
{
    /// <summary>
    /// SectionOf tells the panel which section belongs to a currency. Only gems and coins have one,
    /// so another currency that should lead into the shop needs an entry here.
    /// </summary>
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
            new ConfirmPurchasePopup { Page = page, Window = window.Need<UiAnimScalable>() },
        }[window];
    }

    /// <summary>
    /// CalmStates lists the screen states given to the obtainer as calm: play, the gem shop, the
    /// inventory and the pass. A new screen on which items may be revealed has to be added to it.
    /// </summary>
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

    /// <summary>
    /// One object carries both the special offers and the daily gift of the hen friends. The
    /// manager gets bundles and other offers as separate lists, and the view gets the window that
    /// they share.
    /// </summary>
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

    /// <summary>
    /// It is the first of the buttons that come late, so it stands before them: it keeps its place when they come.
    /// </summary>
    [InScene(MainScene.Key, order: 17)]
    public static void AddButton(SceneParts scene)
    {
        // While purchasing is closed there is no shop button, and the balances further down stay
        // plain labels, since their way into the shop goes through that button.
        if (!PurchasingController.Instance.IsOpen)
            return;

        var button = IconButton("gem", Palette.Navy, HudDock.ButtonSize)
            .With<RestsInFights>()
            .WithNews(out var mark)
            .Pops()
            .In(ScreenStates.Gameplay);
        var shop = new OpenShopButton
        {
            ShopState = ScreenStates.GemShop,
            Anim = button.Need<UiAnimScalable>(),
            NotyDot = mark,
        };
        mark.Need<RedDot>().CanWait = true;
        button.Add(shop);
        scene.AddToDock(button, waysHome: 0);
        // Each currency label in the purse becomes a button of its own, which opens the shop by
        // way of the same OpenShopButton. The purse must be in the scene by now.
        foreach (var balance in scene.Get(nameof(Purse)).GetAllInChildren<CurrencyLabel>())
        {
            balance.GameObject.Add(new Button());
            balance.GameObject.Add(new RestsInFights());
            balance.GameObject.Add(new OpenShopCategory { CurrencyNode = balance.CurrencyNode, Shop = shop });
        }
    }

    /// <summary>
    /// The button that leads to a game without advertisements, for players who still have some. Newcomers see none
    /// before the second floor is open, which takes about that many ways home.
    /// </summary>
    [InScene(MainScene.Key, order: 41)]
    public static void AddPeaceButton(SceneParts scene)
    {
        var isWanted = new BoolRemoteValue("no_ads_button_enabled", true);
        // The box around the button is what goes into the dock and what ShownWhile switches. The
        // button inside keeps its own rule, which ties it to the gameplay state, so the two do not
        // disturb each other.
        var button = Box()[
            IconButton("peace_and_quiet", Palette.Purple, HudDock.ButtonSize, static () => SpecialOffers.Quiet.Open())
                .With<RestsInFights>()
                .At(At.Center)
                .Pops()
                .In(ScreenStates.Gameplay)
        ];
        scene.AddToDock(button);
        var late = scene.Get<LateButtons>();
        // The watcher stands on the LateButtons' object, outside the box that it hides. All the
        // conditions must hold at once. The last one avoids two ways to the same offer: in town,
        // where the offer button can show, this button hides while Quiet is the current offer, but
        // in a cave it may stay.
        late.GameObject.Add(
            new ShownWhile
            {
                Shown = button,
                IsSo = () =>
                    late.IsTimeFor(waysHome: 6)
                    && isWanted.Value
                    && SpecialOffers.Quiet.CanBuy
                    && !ShopProducts.IsQuiet.IsMet
                    && !(IsInTown && SpecialOfferManager.Instance?.CurrentOffer == SpecialOffers.Quiet),
            }
        );
    }

    /// <summary>
    /// The way to the present offer, with the time that it has left. In caves it takes the place of the map's button.
    /// </summary>
    [InScene(MainScene.Key, order: 80)]
    public static void AddOfferButton(SceneParts scene)
    {
        // Two boxes, because two components switch them: ShownWhile has the outer one and the
        // timer drawer the inner one. The button is seen only when both are on, and neither undoes
        // what the other has set.
        var place = Box()[
            Box().Fill().As(out var shown)[
                Image(Panels.Button(Palette.Purple))
                    .Size(HudDock.ButtonSize)
                    .OnClick(null)
                    .With<OpenSpecialOfferButton>()
                    .With<RestsInFights>()
                    .At(At.Center)
                    .Pops()
                    .In(ScreenStates.Gameplay)[
                    Icon("gift", 38).As(out var icon).At(At.Center, 0, -4),
                    Text("", TextStyles.Tiny).As(out var time).BottomBar(18, (-8, 0, -8, -3))
                ]
            ]
        ];
        place.Add(
            new SpecialOfferTimerDrawer
            {
                Shown = shown,
                TimerTexts = [time.Need<Label>()],
                Icon = icon.Need<Image>(),
            }
        );
        scene.AddToDock(place);
        var late = scene.Get<LateButtons>();
        // Shown only in town, from the fourth way home, and while purchasing can sell.
        late.GameObject.Add(
            new ShownWhile
            {
                Shown = place,
                IsSo = () => late.IsTimeFor(waysHome: 4) && IsInTown && PurchasingController.Instance.CanSell,
            }
        );
    }

    /// <summary>
    /// Without a player this is false, not an error: the offer button then stays hidden, and the
    /// peace button is not held back by the current offer.
    /// </summary>
    private static bool IsInTown => PlayerFacade.Instance is { IsInTown: true };
}
