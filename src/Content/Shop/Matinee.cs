/*
 * Defines the boxes that a player opens with films, and puts their window and its button into the
 * main scene. Boxes gathers the packs in order, the big box and the wait before renewal; Pack and
 * Filled make the packs from pairs of items. Window hands the page, the hidden window and the
 * button to an AdBoxView, and AddButton later finds that view in the scene to dock its button.
 */
using System.Runtime.CompilerServices;
using Torvik.Content.Economy;
using Torvik.Content.Town;
using Torvik.Hud;
using Torvik.Monetization;
using Torvik.Shop;
using static Kits.Ui;

namespace Torvik.Content.Shop;

/// <summary>Six boxes for six films, and a big one at the end of the reel.</summary>
[Content]
public static class Matinee
{
    public static AdBox Boxes =>
        Assets.Asset<AdBox>(static box =>
        {
            box.Film = Advertisements.OpenBox;
            box.Packs = [First, Second, Third, Fourth, Fifth, Sixth];
            box.BigReward = BigBox;
            box.Renewal = Renewal;
        });

    public static OffersPack First => Pack(Tea(1), Energy(10));
    public static OffersPack Second => Pack(Gems(2), DailyWares.FoundCards(1));
    public static OffersPack Third => Pack(Energy(20), Tea(2));
    public static OffersPack Fourth => Pack(DailyWares.FoundCards(2), Gems(4));
    public static OffersPack Fifth => Pack(new CurrencyItem(Currencies.Tickets, 1), Tea(3));
    public static OffersPack Sixth => Pack(Gems(6), DailyWares.FoundCards(3));

    public static Offer BigBox =>
        Assets.Asset<Offer>(static offer =>
            (offer.Id, offer.Giver, offer.Items) = (
                "matinee_big_box",
                new RewardGiver.Chest("strongbox"),
                [Gems(20), DailyWares.FoundCards(6)]
            )
        );

    /// <summary>
    /// The wait is 12 * 60 * 60 = 43200 seconds unless the remote value gives another, for which 60
    /// is set as the least.
    /// </summary>
    public static RemoteTimedCondition Renewal =>
        Assets.Asset<RemoteTimedCondition>(static wait =>
            (wait.Id, wait.Seconds) = (
                "ad_box_renewal",
                // Nobody can open boxes that change under his hands.
                new IntRemoteValue("ad_box_seconds_to_renew", 12 * 60 * 60) { Least = 60 }
            )
        );

    [InScene(MainScene.Key)]
    public static GameObject Window()
    {
        var window = FilmBoxWindow.Build(out var page).Hidden();
        var button = IconButton("video", Palette.Purple, HudDock.ButtonSize)
            .With<RestsInFights>()
            .WithNews(out var mark)
            .Pops()
            .In(ScreenStates.Gameplay);
        return new GameObject("Matinee")
        {
            new AdBoxView
            {
                Page = page,
                Window = window,
                OpenButton = button.Need<Button>(),
                Dot = mark,
            },
            new CountsFilms(),
        }[button, window];
    }

    /// <summary>
    /// Needs the AdBoxView that Window adds, so it must run when that object is already in the
    /// scene.
    /// </summary>
    [InScene(MainScene.Key, order: 50)]
    public static void AddButton(SceneParts scene) =>
        scene.AddToDock(scene.Get<AdBoxView>().OpenButton.GameObject, waysHome: 3);

    private static CurrencyItem Gems(int amount) => new(Currencies.Gems, amount);

    private static CurrencyItem Tea(int amount) => new(Currencies.Tea, amount);

    private static CurrencyItem Energy(int amount) => new(Currencies.TurboEnergy, amount);

    /// <summary>A pack with one of two things.</summary>
    private static OffersPack Pack(OfferItem one, OfferItem other, [CallerMemberName] string name = "")
    {
        // The id comes from the property that calls: First gives matinee_first, with
        // matinee_first_1 for the tea and matinee_first_2 for the energy. Renaming a property
        // therefore renames the pack and both its offers.
        var id = $"matinee_{name.ToLowerInvariant()}";
        return Assets.Asset<OffersPack>(
            pack => (pack.Id, pack.Offers) = (id, [Filled($"{id}_1", one), Filled($"{id}_2", other)]),
            name
        );
    }

    /// <summary>
    /// These offers have no property of their own to be named after, so the id also serves as the
    /// asset's name. NeededFor can hold one back: the ticket in Fifth waits for the Drains, while
    /// gems and tea have no condition.
    /// </summary>
    private static Offer Filled(string id, OfferItem item) =>
        Assets.Create<Offer>(
            id,
            offer => (offer.Id, offer.Items, offer.CanBuyCondition) = (id, [item], ShopOffers.NeededFor(item))
        );
}
