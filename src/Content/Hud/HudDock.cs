using Torvik.Content.Places;
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>
/// The buttons under the purse, from the right, two in a row. Whoever has one lays it there in a function of its own scene
/// order; those that don't show leave no gap.
/// </summary>
[Content]
public static class HudDock
{
    public const float ButtonSize = 54;

    private const string Root = "Dock";
    private const string Place = "Buttons";

    [InScene(MainScene.Key)]
    public static GameObject Build() =>
        Canvas(Root, CanvasLevels.Hud, ScreenParts.NarrowScreen)[
            Box().With<SafeArea>()[
                Grid(ButtonSize, ButtonSize, gap: 10, columns: 2)
                    .Tune<Group>(buttons => buttons.IsReversed = true)
                    .FitContent()
                    .At(At.TopRight, 24, 74)
                    .Named(Place)
            ]
        ];

    public static void AddToDock(this SceneParts scene, GameObject button) =>
        scene
            .Get(Root)
            .GetAllInChildren<Group>(inactive: true)
            .First(group => group.GameObject.Name == Place)
            .GameObject.Add(button);
}
