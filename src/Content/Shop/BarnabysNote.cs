/*
 * Builds a window, hidden at first, that points the player to a section of the shop, together with
 * the PromoPanel that works with it. The page ties them together: a PromoNote goes in and fills
 * the speaker's text, and a bool comes out through Wish. The panel holds the notes, the page and
 * the window.
 */
using Torvik.Content.Town;
using Torvik.Shop;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.PagePieces;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Shop;

/// <summary>What Barnaby whispers to players who come back: many overlook something on his other counter.</summary>
[Content]
public static class BarnabysNote
{
    private const int Order = CanvasLevels.Windows;

    [Unseen]
    [InScene(MainScene.Key)]
    public static GameObject Build()
    {
        // Made before the window, since the buttons and the speaker's part all refer to this one
        // page.
        var page = new Page<PromoNote, bool>();
        // Closing gives the same answer as the button for "not now"; only the green button wishes
        // true.
        var close = IconButton("close", Palette.Red, 50, () => page.Wish(false));
        var window = Canvas("Barnaby's Note", Order, NarrowScreen)[
            Veil,
            WindowFrames.Dialog("promo_title", Palette.Blue, 520, 460, close)[
                page.Part(
                    static note => note,
                    static note => Speaker("barnaby", Mood.Happy, note.Text).Fill((40, 78, 40, 96))
                ),
                Row(14).Stretch().BottomBar(66, (28, 0, 28, 24))[
                    ActionButton("not_now", Palette.Navy, () => page.Wish(false)).Size(0, 66).Grow(),
                    ActionButton("promo_open", Palette.Green, () => page.Wish(true)).Size(0, 66).Grow()
                ]
            ]
        ]
            .With(page)
            .WithKeys(close.Need<Button>())
            .Hidden();
        return new GameObject("Promotion")
        {
            new PromoPanel
            {
                // Each note pairs the key of its text with the section of the shop that it speaks
                // of.
                Notes =
                [
                    new("promo_gift", ShopSection.Today),
                    new("promo_code", ShopSection.Codes),
                    new("promo_boosts", ShopSection.Boosts),
                ],
                Page = page,
                Window = window,
                GameplayState = ScreenStates.Gameplay,
            },
        }[window];
    }
}
