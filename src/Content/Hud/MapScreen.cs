/*
 * Builds the layer over the map with a fixed stock of marks and waypoints, and the dock button
 * that leads to it. MinimapUi receives the view, the stock and the texts. Button and screen are
 * joined by ScreenStates.Minimap alone: the button is given that state, and the screen appears in
 * it.
 */
using Torvik.Content.Town;
using Torvik.Hud;
using Torvik.Minimap;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>What lies over the cave when it is seen as a map, and the button that shows it.</summary>
[Content]
public static class MapScreen
{
    private const int Order = CanvasLevels.Screens + 2;

    // Enough for the largest floor: marks beyond these numbers are not on its map.
    private const int MostWaypoints = 16;
    private const int MostMarks = 60;

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Build()
    {
        // The arrays matter: marks and waypoints are read twice, once as children and once for
        // MinimapUi. A lazy sequence would build a second set, and MinimapUi would hold objects
        // that are not on the screen.
        var marks = Enumerable.Range(0, MostMarks).Select(_ => Mark()).ToArray();
        var waypoints = Enumerable.Range(0, MostWaypoints).Select(_ => Waypoint()).ToArray();
        var title = Text("", TextStyles.Heading);
        var close = IconButton("close", Palette.Red, 54).With<UIButton>();
        var question = Image(Panels.Plate).Size(290, 52).At(At.TopLeft, 52, 96)[
            Localized("map_question", TextStyles.Number).Fill((16, 2, 16, 4))
        ];
        // Two layers: the markers over the map, with the digger last and so on top, then the
        // title, question and close button inside the safe area.
        var view = Box()
            .Named("View")[
                Box().KeepSides()[marks][waypoints][You()],
                Box().With<SafeArea>()[
                    Image(Panels.Ribbon(Palette.Blue)).Size(346, 66).At(At.TopLeft, 24, 20)[title.Fill((50, 4, 50, 8))],
                    question,
                    close.At(At.TopRight, 24, 74)
                ]
            ]
            .WithKeys(close.Need<Button>())
            .Hidden();
        var screen = Box().Named("Map")[view].Fades(.1f).In(ScreenStates.Minimap).WithSounds();
        // The fade must not switch this object off, because MinimapUi and the raycaster sit on it
        // and not on the view.
        screen.Need<UiAnimScalable>().ToggleActivation = false;
        screen.Add(new MinimapGroundRaycaster());
        screen.Add(
            new MinimapUi
            {
                View = view,
                // The one furthest on is the last marker: keys and gamepad begin there, not back at the entrance.
                WayPointButtons =
                [
                    .. waypoints.AsEnumerable().Reverse().Select(button => button.Need<MinimapViewWayPointButton>()),
                ],
                IconItems = [.. marks.Select(mark => mark.Need<MinimapViewDiscoverIcon>())],
                CloseButton = close.Need<UIButton>(),
                Title = title.Need<Label>(),
                Question = question,
            }
        );
        return Canvas("Map", Order, NarrowScreen)[screen];
    }

    /// <summary>The last button of the dock, since there is none in town.</summary>
    [InScene(MainScene.Key, order: 90)]
    public static void AddButton(SceneParts scene)
    {
        var button = IconButton("map", Palette.Navy, HudDock.ButtonSize).With<RestsInFights>().Pops();
        // Pops has created this animation. OpenMinimapButton gets it below, to bring out a button
        // that starts hidden.
        var anim = button.Need<UiAnimScalable>();
        anim.StartAction = UiAnimScalable.StartState.Hidden;
        (anim.ToggleRaycast, anim.ToggleInteractable) = (true, true);
        button.Add(new OpenMinimapButton { MinimapState = ScreenStates.Minimap, Anim = anim });
        // The box has an animation of its own, driven by the screen state, while the inner one
        // belongs to OpenMinimapButton. The button is seen when both show it.
        scene.AddToDock(Box()[button.At(At.Center)].Pops().In(ScreenStates.Gameplay));
    }

    private static GameObject Waypoint()
    {
        // The arrow is 44 high and starts 46 above the top edge, so it rests 2 clear of the button
        // before it floats.
        var arrow = Icon("down", 44)
            .At(At.Top, 0, -46)
            .With<Floating>(floating => (floating.Way, floating.Period) = (new(0, 8), .9f));
        var button = RoundButton("rune", Palette.Blue, 64).At(At.Center);
        return OverMap(64)[button, arrow]
            .With(new MinimapViewWayPointButton { Button = button.Need<Button>(), HintArrow = arrow });
    }

    /// <summary>
    /// The glow of 110 comes first, so it lies behind and spreads far beyond the mark of 38.
    /// CompleteMark is the green ground, not the icon, so the two can be shown independently.
    /// </summary>
    private static GameObject Mark()
    {
        var icon = Icon("check", 30).At(At.Center);
        var ground = Image(Panels.Badge(Palette.Green)).Size(38, 38).At(At.Center);
        var pulse = Light(Panels.Glow, 110, Palette.Gold).At(At.Center).With<Pulsing>();
        return OverMap(38)[pulse, ground, icon]
            .With(
                new MinimapViewDiscoverIcon
                {
                    IconImage = icon.Need<Image>(),
                    CompleteMark = ground,
                    CenterPulseIcon = pulse,
                }
            );
    }

    /// <summary>
    /// This one is not handed to MinimapUi; it carries its own MinimapViewPlayerIcon.
    /// </summary>
    private static GameObject You() =>
        OverMap(50)[
            Light(Panels.Glow, 120, Palette.Gold).At(At.Center),
            Icon("helmet", 46)
                .At(At.Center)
                .With<Floating>(floating => (floating.Way, floating.Period) = (new(0, 5), .8f))
        ]
            .With<MinimapViewPlayerIcon>();

    /// <summary>
    /// The pivot is in the middle, so markers of 38, 50 and 64 alike stand with their centre on
    /// their place.
    /// </summary>
    private static GameObject OverMap(float size) =>
        new GameObject("Over the map") { new DynamicUiElement() }
            .Size(size, size)
            .Center();
}
