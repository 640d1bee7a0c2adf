/*
 * Builds the window in which the player picks between the progress in the cloud and that on the
 * device. Build makes the two sides with Side, hands their MergeSide components to
 * SaveMergeWindow, and lays the same two objects into the panel. Config offers Build as the
 * window's prefab.
 */
using Torvik.Boot;
using Torvik.Content.Economy;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content.Boot;

/// <summary>Both sides of the player's progress beside each other, with a button for each.</summary>
[Content]
public static class SaveMergeScreen
{
    [Key("SaveMergeWindow")]
    public static WindowConfig Config => Assets.Asset<WindowConfig>(window => window.Prefab = Build);

    public static GameObject Build()
    {
        // Made ahead of the tree because they are needed twice: the window component takes their
        // MergeSide, and the panel takes the objects themselves. At 290 wide with margins of 28,
        // they leave a gap of 24 in the panel's 660.
        var (cloud, device) = (
            Side("cloud", "merge_cloud", Palette.Green),
            Side("handset", "merge_device", Palette.Blue)
        );
        return new GameObject("Save Merge")
        {
            new SaveMergeWindow { Cloud = cloud.Need<MergeSide>(), Device = device.Need<MergeSide>() },
        }[
            Veil,
            Image(Panels.Window)
                .Size(660, 480)
                .At(At.Center)[
                    Image(Panels.Header(Palette.Blue)).TopBar(64, (7, 7, 7, 0))[
                        Localized("merge_header", TextStyles.Title).Fill((20, 0, 20, 6))
                    ],
                    Localized("merge_message", TextStyles.Body).TopBar(30, (24, 84, 24, 0)),
                    Localized("merge_question", TextStyles.Heading).TopBar(34, (24, 114, 24, 0)),
                    cloud.Size(290, 292).At(At.BottomLeft, 28, 26),
                    device.Size(290, 292).At(At.BottomRight, 28, 26)
                ]
                .Pops()
                .WithItsScreen()
        ]
            .AsWindow()
            .WithKeys()
            // Players who press keys to hurry through the start must not lose an evening's work by it.
            .Tune<ButtonFocus>(static keys => keys.IsCareful = true);
    }

    /// <summary>
    /// Makes one side and ties it to its MergeSide. Both sides share this layout and differ in
    /// icon, button text and colour.
    /// </summary>
    private static GameObject Side(string icon, string name, Color color)
    {
        // The texts start empty, as the numbers aren't known while the prefab is built. MergeSide
        // gets the labels, so that they can be filled later.
        var level = Text("", TextStyles.Heading);
        var gold = Text("", TextStyles.Gold);
        var button = LocalizedButton(name, color);
        return Image(Panels.Well)[
            Light(Panels.Glow, 190, Palette.Sunbeam.WithAlpha(0.35f)).At(At.Top, 0, -34),
            Icon(icon, 104).At(At.Top, 0, 12),
            Row(6, along: 0.5f).TopBar(34, (10, 124, 10, 0))[Icon("star", 30), level],
            Row(6, along: 0.5f).TopBar(34, (10, 161, 10, 0))[Icon("coin", 30), gold],
            button.BottomBar(64, (18, 0, 18, 16))
        ]
            .With(
                new MergeSide
                {
                    Level = level.Need<Label>(),
                    Gold = gold.Need<Label>(),
                    Button = button.Need<Button>(),
                    Coins = Currencies.Coins,
                }
            );
    }
}
