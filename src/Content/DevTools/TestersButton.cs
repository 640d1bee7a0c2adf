using Orlith.TesterGUI;
using Torvik.DevTools;
using static Kits.Ui;

namespace Torvik.Content.DevTools;

/// <summary>The way into the testers' overlay for hands without a keyboard, in the scenes where things are tried.</summary>
[Content]
public static class TestersButton
{
    [InScene(AdminOptions.GalleryScene)]
    [InScene(AdminOptions.TestGroundScene)]
    [InScene(AdminOptions.FootageScene)]
    [Unseen]
    public static GameObject Build() =>
        Canvas("Testers", CanvasLevels.Debug, ScreenParts.NarrowScreen)[
            Button("Open Tester GUI", Palette.Navy, style: TextStyles.ButtonSmall)
                .Size(170, 40)
                .At(At.Bottom, 0, 10)
                .With<OpenTesterGUIButton>()
        ];
}
