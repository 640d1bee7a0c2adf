/*
 * Builds the canvas that holds the hint about upgrading the pickaxe, and gives PlayerHints both
 * the animation that shows it and the condition TownLife.KnowsTheMountain.
 */
using Torvik.Content.Town;
using Torvik.Guidance;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content.Hero;

/// <summary>What the game whispers to the digger at work.</summary>
[Content]
public static class HeroHints
{
    private const int Order = CanvasLevels.Hud;

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Hints()
    {
        // Built before the canvas because two places need it: PlayerHints takes its
        // UiAnimScalable, and the gameplay box holds the plate itself. It starts hidden, so
        // nothing shows until that animation is run.
        var hint = Image(Panels.Plate)
            .Size(620, 62)
            .At(At.Top, 0, 128)[
                Icon(Icons.Pickaxe, 44).At(At.Left, 16),
                ScreenParts.Localized("hint_upgrade_pickaxe", TextStyles.Number).Fill((66, 4, 16, 6))
            ]
            .Slides(0, 60)
            .Tune<UiAnimScalable>(anim => anim.StartAction = UiAnimScalable.StartState.Hidden);
        return new GameObject("Hints")
        {
            new Canvas
            {
                Order = Order,
                TakesPointer = false,
                Reference = new(ScreenParts.NarrowScreen, 720),
            },
            new PlayerHints
            {
                UpgradePickaxeScalable = hint.Need<UiAnimScalable>(),
                CaveCompletedCondition = TownLife.KnowsTheMountain,
            },
        }[Box().Slides(0, 60).In(ScreenStates.Gameplay)[hint]];
    }
}
