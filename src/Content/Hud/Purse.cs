using Torvik.Content.Economy;
using Torvik.Content.Town;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>
/// The money that the player owns. It lies over all screens but cutscenes, so that coins from everywhere can fly there.
/// </summary>
[Content]
public static class Purse
{
    private const int Order = CanvasLevels.Purse;
    private const float FadeSeconds = .3f;

    [InScene(MainScene.Key)]
    public static GameObject Build()
    {
        var bar = Row(30)
            .FitContent()
            .At(At.TopRight, 24, 20)[
                CurrencyPlates.Plate(Currencies.Coins, 150),
                CurrencyPlates.Plate(Currencies.Gems, 112)
            ]
            .AsTopBar(out var flights);
        var group = new CanvasGroup();
        var room = Box().With<SafeArea>()[bar];
        room.Add(group);
        var canvas = Canvas(nameof(Purse), Order, ScreenParts.NarrowScreen)[room, flights];
        canvas.Add(
            new UiAnimStateListener
            {
                ShowStates = [ScreenStates.Cutscene],
                OnStateEntered = { () => group.FadeTo(0, FadeSeconds) },
                OnStateExited = { () => group.FadeTo(1, FadeSeconds) },
            }
        );
        return canvas;
    }
}
