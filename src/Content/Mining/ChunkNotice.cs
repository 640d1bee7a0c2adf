/*
 * Builds a canvas for the main scene, one level above the HUD, with a ribbon that announces a
 * cleared chunk. Notice makes the canvas and hangs Banner in it. The ribbon starts hidden, and its
 * view component gets the label that shows the count.
 */
using Torvik.Content.Town;
using Torvik.Mining;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content.Mining;

/// <summary>A notice that drops into the picture for a moment when a chunk is cleared.</summary>
[Content]
public static class ChunkNotice
{
    private const int Order = CanvasLevels.Hud + 1;

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Notice() =>
        new GameObject("Chunk Notice")
        {
            new Canvas { Order = Order, TakesPointer = false },
        }.PassesOverPlay()[Banner()];

    private static GameObject Banner()
    {
        // Kept in a variable because the same object is placed in the ribbon and then searched for
        // its Label.
        var count = Text("", TextStyles.Gold);
        return Image(Panels.Ribbon(Palette.Gold))
            .Size(400, 76)
            .At(At.Top, 0, 12)[
                Icon(Icons.Pickaxe, 54).At(At.Left, 22, 2),
                ScreenParts.Localized("chunk_cleared", TextStyles.Heading).Fill((84, 6, 120, 10)),
                count.At(At.Right, 26, 2)
            ]
            .Pops()
            .Tune<UiAnimScalable>(anim => anim.StartAction = UiAnimScalable.StartState.Hidden)
            .With(new ChunkCompletedNotificationView { Count = count.Need<Label>() });
    }
}
