using Torvik.Content.Town;
using Torvik.Guidance;
using Torvik.Hud;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>
/// The buttons under the purse, from the right, two in a row. Each is added from its own file, in a function of the
/// scene. The order of that function also says whose news come first. Hidden buttons leave no gap.
/// </summary>
[Content]
public static class HudDock
{
    public const float ButtonSize = 54;

    private const string Root = "Dock";
    private const string Place = "Buttons";

    [Unseen]
    [InScene(MainScene.Key)]
    public static GameObject Build() =>
        Canvas(Root, CanvasLevels.Hud, NarrowScreen)[
            Box().With<SafeArea>()[
                Grid(ButtonSize, ButtonSize, gap: 10, columns: 2)
                    .Tune<Group>(buttons => buttons.IsReversed = true)
                    .FitContent()
                    .At(At.TopRight, 24, 74)
                    .Named(Place)
            ]
        ]
            .With(new LateButtons())
            .With(new OneDot())
            .WithKeys(letsPlayerWalk: true)
            .Out<ButtonFocus>(out var keys)
            .With(new DockKeys { Buttons = keys, State = ScreenStates.Gameplay });

    /// <param name="waysHome">
    /// New players see the button once they have come home that many times since the smithy stands.
    /// </param>
    public static void AddToDock(this SceneParts scene, GameObject button, int? waysHome = null)
    {
        var dock = scene.Get(Root);
        var buttons = dock.GetAllInChildren<Group>(inactive: true).First(group => group.GameObject.Name == Place);
        if (waysHome is { } count)
        {
            button = Box()[button.At(At.Center)];
            dock.Need<LateButtons>().Places.Add(button, count);
        }
        buttons.GameObject.Add(button);
    }
}
