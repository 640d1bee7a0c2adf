/*
 * Builds a gallery page that looks like a shop: a banner for one bundle above a grid of offer
 * cards, all inside one scrolling column. Build is the way in; it places Bundle first and then
 * hands rows of the Offers table to Cell, which makes a card of each. Prices and countdowns are
 * fixed text and no click handler is attached here, so the page only shows how such a screen
 * looks.
 */
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>Offers under a big banner.</summary>
internal static class OffersPage
{
    /// <summary>
    /// Amounts and prices are finished text that is shown as written, so thousands commas belong in
    /// the table. The last argument is optional and only the chest key has it.
    /// </summary>
    private static readonly Offer[] Offers =
    [
        new("Coin pile", "coin", "x120", CardLook.Common, "video", "FREE", Palette.Purple),
        new("Sky crystal", "crystal", "x500", CardLook.Rare, "gem", "115", Palette.Blue),
        new("Stardust", "dust", "x5", CardLook.Epic, "coin", "150", Palette.Green),
        new("Chest key", "key", "x1", CardLook.Common, "coin", "2,100", Palette.Green, "-30%"),
        new("Iron chest", "chest", "x10", CardLook.Rare, "gem", "95", Palette.Blue),
        new("Potion", "potion", "x100", CardLook.Common, "coin", "1,050", Palette.Green),
        new("Power cards", "card", "x25", CardLook.Epic, "coin", "2,900", Palette.Green),
        new("Gem pouch", "gem", "x10", CardLook.Legendary, "gem", "60", Palette.Blue),
        new("Dynamite", "dynamite", "x3", CardLook.Rare, "coin", "400", Palette.Green),
        new("Hero helmet", "helmet", "x1", CardLook.Legendary, "gem", "180", Palette.Blue),
    ];

    /// <summary>
    /// The grid asks for 20 cards and the remainder wraps round the table: with ten rows, card 10
    /// shows row 0 again and card 19 shows row 9. At least one row must stay, since a remainder by
    /// zero throws.
    /// </summary>
    public static GameObject Build() =>
        Scroll(
                Column(14, (14, 18, 14, 18)).Stretch()[
                    Bundle,
                    Row(10).Size(100, 34)[
                        Text("Daily deals", TextStyles.Heading),
                        Space().Grow(),
                        Text("<sprite=clock> New in 03:12:45", TextStyles.Small)
                    ],
                    Grid(199, 226, 14)[Enumerable.Range(0, 20).Select(i => Cell(Offers[i % Offers.Length]))]
                ]
            )
            .Fill(10);

    /// <summary>
    /// Each read builds a new banner, as nothing is stored between reads.
    /// </summary>
    private static GameObject Bundle =>
        Image(Panels.Banner).Size(100, 176)[
            Light(Panels.Rays, 420, CardLook.Legendary.Frame.WithAlpha(0.44f)).At(At.Left, -60),
            Icon("chest", 168).At(At.Left, 66),
            Icon("gem", 74).At(At.Left, 26, 46),
            Icon("coin", 70).At(At.Left, 206, 50),
            Icon("key", 64).At(At.Left, 222, -46),
            Text("DEEP MINER BUNDLE", TextStyles.Title).At(At.TopLeft, 326, 20),
            Text("<sprite=gem> 1,200   <sprite=coin> 50,000   <sprite=key> 10", TextStyles.Number)
                .At(At.TopLeft, 328, 66),
            Text("<sprite=clock> Ends in 11h 24m", TextStyles.Small).At(At.BottomLeft, 328, 26),
            Button("$ 4.99", Palette.Green).Size(190, 68).At(At.BottomRight, 24, 22),
            Badge("-67%", Palette.Red, TextStyles.Heading).Size(92, 44).At(At.TopRight, 16, -8).Turn(-6)
        ];

    /// <summary>
    /// Without a badge, null takes its place among the children.
    /// </summary>
    private static GameObject Cell(Offer offer) =>
        Image(Panels.Card(offer.Look))[
            Light(Panels.Rays, 170, Color.White.WithAlpha(0.38f)).At(At.Top, 0, 2),
            Text(offer.Name, TextStyles.NumberSmall).TopBar(28, (12, 9, 12, 0)),
            Icon(offer.Icon, 92).At(At.Top, 0, 38),
            Text(offer.Amount, TextStyles.Gold).At(At.Bottom, 0, 61),
            PriceButton(offer.Currency, offer.Price, offer.Key).BottomBar(46, (13, 0, 13, 13)),
            offer.Badge == null
                ? null
                : Badge(offer.Badge, Palette.Red, TextStyles.NumberSmall).Size(58, 30).At(At.TopRight, -8, 32).Turn(-8)
        ];

    /// <summary>
    /// Key is the colour of the price button, not something to look the offer up by.
    /// </summary>
    private sealed record Offer(
        string Name,
        string Icon,
        string Amount,
        CardLook Look,
        string Currency,
        string Price,
        Color Key,
        string? Badge = null
    );
}
