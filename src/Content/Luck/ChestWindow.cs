/*
 * Builds the canvas that shows the offer of the chest in reach, and turns button presses into
 * wishes. Build makes the page that links both sides: the offer goes in through it, and Leave,
 * Open, WatchFilm or Pay come back out. Offer lays out the window, with Chance for the rarity
 * badges and Ways for the buttons. Nothing here opens a chest or takes a payment; whoever holds
 * the page must act on the wish.
 */
using Torvik.Content.Economy;
using Torvik.Content.Items;
using Torvik.Items;
using Torvik.Localization;
using Torvik.Luck;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.PagePieces;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Luck;

/// <summary>A window beside a chest: what is in it, how likely the rare things are, and each way to open it.</summary>
public static class ChestWindow
{
    private const int Order = CanvasLevels.Screens + 1;

    /// <param name="page">Tell it the chest in reach, and listen to what the player wishes.</param>
    public static GameObject Build(out Page<ChestInReach, ChestWish> page)
    {
        // A lambda cannot capture an out parameter, so the same page is also kept in a local for
        // the one below.
        var shown = page = new Page<ChestInReach, ChestWish>();
        return Canvas("Chest", Order, NarrowScreen)[
            // A player who looks at his equipment in front of a chest sees all of that, without this window.
            Box()
                .With<SafeArea>()[shown.Part(static chest => chest.Offer, offer => Offer(shown, offer))]
                .Fades(0.2f)
                .In(ScreenStates.Gameplay)
        ]
            .With(shown);
    }

    private static GameObject Offer(Page<ChestInReach, ChestWish> page, ChestOffer offer)
    {
        var close = IconButton("close", Palette.Red, 46, () => page.Wish(ChestWish.Leave));
        // Made into an array at once, since Ways creates new buttons whenever it is enumerated,
        // and the row and the key handling must share the same ones.
        GameObject[] ways = [.. Ways(page, offer)];
        // Any price counts as locked, even one of 0. The array may then be empty, so ways[0] is
        // read below only without a price, when Ways gives exactly one button.
        var isLocked = offer.Price is not null;
        var window = Image(Panels.Window)
            .Size(430, 370)
            .At(At.BottomRight, 22, 26)[
                Image(Panels.Header(Palette.Blue)).TopBar(56, (7, 7, 7, 0))[
                    Localized(offer.Kind, TextStyles.Heading, TextAlign.Left).Fill((18, 0, isLocked ? 184 : 64, 4)),
                    // The number of nest eggs that the player has is seen nowhere else.
                    offer.Price
                        is { Amount: > 0 }
                        ? CurrencyPlates.Plate(Currencies.NestEggs, 96).At(At.Right, 64, 2)
                        : null,
                    close.At(At.Right, 8)
                ],
                Image(Panels.Well)
                    .TopBar(142, (14, 70, 14, 0))[
                        Light(Panels.Rays, 300, CardLook.Legendary.Frame.WithAlpha(0.5f))
                            .At(At.Left, -66)
                            .Center()
                            .Turns(9),
                        Icon(offer.Kind, 126)
                            .At(At.Left, 20)
                            .Center()
                            .With<Floating>(chest => (chest.Turn, chest.Period) = (2.5f, 1.4f)),
                        Row(10, (0, 0, 18, 0), along: 1).Fill()[offer.Content.Select(prize => PrizeCard(prize, 96))]
                    ]
                    .With<Mask>(mask => mask.Insets = 3),
                Row(6).Stretch().TopBar(48, (18, 220, 18, 0))[offer.Chances.Select(Chance)],
                Row(10).Stretch().BottomBar(70, (18, 0, 18, 20))[ways]
            ]
            .Slides(490, 0)
            .WithItsScreen();
        return Box()
            .Fill()[window]
            .WithKeys(close.Need<Button>(), letsPlayerWalk: true, first: isLocked ? null : ways[0].Need<Button>());
    }

    /// <summary>
    /// The second argument is the index that Select passes along, so Chances must be in the order
    /// of Rarity. A chance is a fraction: 0.25 reads 25%. One of 0 gets the dull badge, while a
    /// tiny one may round to 0% and still keep its rarity's colour.
    /// </summary>
    private static GameObject Chance(float chance, int rarity)
    {
        var look = ((Rarity)rarity).Look();
        return Image(Panels.Badge(chance > 0 ? look.Frame : Palette.Recess)).Size(0, 48).Grow()[
            Localized($"rarity_{(Rarity)rarity}".ToLowerInvariant(), TextStyles.Tiny).TopBar(22, (6, 3, 6, 0)),
            Text(string.Create(NumberText.Format, $"{chance * 100:0.##}%"), TextStyles.Small)
                .BottomBar(24, (6, 0, 6, 4))
        ];
    }

    private static IEnumerable<GameObject> Ways(Page<ChestInReach, ChestWish> page, ChestOffer offer)
    {
        if (offer.Price is not { } price)
        {
            yield return ActionButton("open_chest", Palette.Green, () => page.Wish(ChestWish.Open)).Size(0, 70).Grow();
            yield break;
        }

        if (offer.HasFilm)
            yield return FilmButton("open_chest", offer.IsFilmFree, () => page.Wish(ChestWish.WatchFilm))
                .Size(0, 70)
                .Grow();
        // A price of 0 leaves no button to pay with, only the film if there is one. With both, the
        // film comes first.
        if (price.Amount > 0)
            yield return CostButton("open_chest", price, () => page.Wish(ChestWish.Pay)).Size(0, 70).Grow();
    }
}
