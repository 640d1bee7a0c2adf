using Torvik.Content.Economy;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>All that screens are made of, to look at, to try and to copy: start the program with --scene "Screen Gallery".</summary>
[Content]
public static class ScreenGallery
{
    [InScene("Screen Gallery")]
    public static GameObject Build()
    {
        var purse = Row(30)
            .FitContent()
            .At(At.TopRight, 24, 16)[CurrencyPlates.Plate(Currencies.MatchCoins, 150)]
            .AsTopBar(out var flights);
        return Canvas("Gallery")[
            Backdrop,
            Text("Gallery", TextStyles.Title).At(At.TopLeft, 28, 14),
            purse,
            ScreenPieces
                .Tabs(
                    ("upgrade", ControlsPage.Build()),
                    ("backpack", CardsPage.Build()),
                    ("sell", OffersPage.Build()),
                    ("language", LettersPage.Build())
                )
                .Fill((22, 72, 22, 20)),
            flights
        ]
            .WithKeys();
    }
}
