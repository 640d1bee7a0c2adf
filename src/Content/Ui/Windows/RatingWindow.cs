/*
 * Builds the window that asks for a rating: a dialog with a text, a row of stars and a button for
 * later. The stars and that button are made first, then placed in the dialog and handed to
 * RateMeWindow, which gets the stars from left to right.
 */
using Torvik.Localization;
using Torvik.Monetization;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>Asks players how many stars the game is worth.</summary>
[Content]
public static class RatingWindow
{
    private const int Stars = 5;
    private const float StarSize = 88;

    public static GameObject Build()
    {
        // The array matters: it is used for the row and again for the buttons. A lazy sequence
        // would build new stars the second time, and the component would hold buttons that nobody
        // sees.
        var stars = Enumerable.Range(0, Stars).Select(BuildStar).ToArray();
        var later = LocalizedButton("rate_later", Palette.Navy).Size(200, 58);
        return new GameObject("Rating")[
            Veil,
            WindowFrames.Dialog("rate_title", Palette.Gold, 560, 380)[
                Paragraph("", TextStyles.Body with { Size = 21 }, 470, TextAlign.Center)
                    .With<LocalizationRichTextLabel>(text => text.LocalizationKey = "rate_text")
                    .TopBar(88, (36, 78, 36, 0)),
                Row(10, along: 0.5f).TopBar(StarSize, (20, 176, 20, 0))[stars],
                later.At(At.Bottom, 0, 26)
            ]
        ]
            .AsWindow()
            .With(
                new RateMeWindow
                {
                    Stars = [.. stars.Select(star => star.Need<Button>())],
                    LaterButton = later.Need<Button>(),
                }
            )
            .WithKeys(later.Need<Button>());
    }

    /// <summary>One star. They light up one after the other.</summary>
    private static GameObject BuildStar(int number) =>
        Image(Icons.Star)
            .Size(StarSize)
            .Named($"Star {number + 1}")
            .OnClick(null)
            .Pops(delay: 0.25f + number * 0.07f, from: 0.2f)
            .WithItsScreen();
}
