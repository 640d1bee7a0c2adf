using Torvik.Content.Economy;
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>What the player owns. It lies over all screens, so that coins from everywhere can fly there.</summary>
[Content]
public static class Purse
{
    private const int Order = 20;

    [InScene("Main Scene")]
    public static GameObject Build()
    {
        var bar = Row(30)
            .FitContent()
            .At(At.TopRight, 24, 20)[
                CurrencyPlates.Plate(Currencies.Coins, 150),
                CurrencyPlates.Plate(Currencies.Gems, 112)
            ]
            .AsTopBar(out var flights);
        var canvas = Canvas(nameof(Purse), Order, ScreenParts.NarrowScreen)[Box().With<SafeArea>()[bar], flights];
        canvas.Need<Canvas>().TakesPointer = false;
        return canvas;
    }
}
