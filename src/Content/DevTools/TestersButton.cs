using Orlith.TesterGUI;
using Torvik.Content.Town;
using Torvik.DevTools;
using Velmora.DevMode;
using static Kits.Ui;

namespace Torvik.Content.DevTools;

/// <summary>
/// Opens the testers' overlay without a keyboard: in test scenes, and in the game while the developer mode is on.
/// </summary>
[Content]
public static class TestersButton
{
    [InScene(AdminOptions.GalleryScene)]
    [InScene(AdminOptions.TestGroundScene)]
    [InScene(AdminOptions.FootageScene)]
    [Unseen]
    public static GameObject Build() => Build(At.Bottom);

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject InGame() => Build(At.Left).With<DeveloperModeTarget>();

    private static GameObject Build(At place) =>
        Canvas("Testers", CanvasLevels.Debug, ScreenParts.NarrowScreen)[
            Button("Open Tester GUI", Palette.Navy, style: TextStyles.ButtonSmall)
                .Size(170, 40)
                .At(place, 0, 10)
                .With<OpenTesterGUIButton>()
        ];
}
