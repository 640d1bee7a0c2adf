using Torvik.Content.Economy;
using Torvik.DevTools;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>
/// All parts of which screens are made, to look at, to try and to copy. The debug window leads there, and so does the
/// start with --scene "Screen Gallery".
/// </summary>
[Content]
public static class ScreenGallery
{
    [InScene(AdminOptions.GalleryScene)]
    public static GameObject Build()
    {
        var purse = Row(30)
            .FitContent()
            .At(At.TopRight, 24, 16)[CurrencyPlates.Plate(Currencies.MatchCoins, 150)]
            .AsTopBar(out var flights);
        var back = ArrowButton("left", Palette.Blue, 52).With(new LoadSceneButton { SceneName = Town.MainScene.Key });
        var cover = Plain(Color.Clear).Fill();
        return Canvas("Gallery", narrowest: NarrowScreen)[
            Backdrop,
            back.At(At.TopLeft, 22, 10),
            Text("Gallery", TextStyles.Title).At(At.TopLeft, 92, 14),
            purse,
            ScreenPieces
                .Tabs(
                    ("upgrade", ControlsPage.Build()),
                    ("backpack", CardsPage.Build()),
                    ("sell", OffersPage.Build()),
                    ("language", LettersPage.Build()),
                    ("odd_socks", OddPartsPage.Build())
                )
                .Fill((22, 72, 22, 20)),
            flights,
            cover
        ]
            .With(new InputBlock { BlockObj = cover })
            .WithKeys(back.Need<Button>());
    }

    [InScene(AdminOptions.GalleryScene)]
    [Unseen]
    public static GameObject Questions() => OddPartsPage.Questions();
}
