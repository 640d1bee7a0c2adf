using Torvik.Combat;
using Torvik.Hero.Controls;
using Torvik.Hud;
using Torvik.Lighting;
using Torvik.Performance;
using Torvik.States;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>What lies over the world while the digger is at work.</summary>
[Content]
public static class GameHud
{
    private const string Scene = Town.MainScene.Key;
    private const int FreezeFrameOrder = -5;
    private const int WorldOrder = -10;
    private const int FaderOrder = CanvasLevels.Fader;

    private static readonly Vector2 Room = new(ScreenParts.NarrowScreen, 720);

    /// <summary>Everything that hangs over places in the world, below the rest of the interface.</summary>
    [InScene(Scene)]
    [Unseen]
    public static GameObject WorldElements() =>
        new GameObject("World Elements")
        {
            new Canvas
            {
                Order = WorldOrder,
                TakesPointer = false,
                Reference = Room,
            },
            new DynamicElementsCanvas(),
            new StillBehindScreens(),
            new GameObject("Vignette") { new Vignette() },
        }[ProgressCircle(), FloatingTexts.Root()];

    [InScene(Scene)]
    public static GameObject Hud()
    {
        const float Top = 76;
        const float BelowThePlate = 130;
        const float BesideTheRunes = 20;
        const float BelowTheRunes = 90;
        const float BesideTheDock = 60;

        var hud = Build(Top, BackpackGauge.Build());
        var bars = hud.GetInChildren<GlobalHealthBarView>()!.GameObject;
        bars.Add(
            new ByRoom
            {
                // Between the digger's plate and the purse.
                Needed = 1140,
                Wide = static bars => bars.At(At.Top, 0, Top),
                Narrow = static bars => bars.At(At.Top, BesideTheRunes, BelowThePlate),
            }
        );
        bars.Parent!.Add(
            new ByRoom
            {
                // Between the runes and the dock.
                Needed = 900,
                Wide = static room => room.Fill(),
                Narrow = static room => room.Fill((0, BelowTheRunes, BesideTheDock, 0)),
            }
        );
        return hud;
    }

    /// <summary>The things that every place needs where somebody plays.</summary>
    /// <param name="bossBars">The distance from the top of the screen to the bars of bosses.</param>
    internal static GameObject Build(float bossBars, params GameObject[] tools) =>
        new GameObject("Hud")
        {
            new Canvas { Reference = Room },
            new MainCanvas(),
            new RootCanvas(),
            new UiAnimStateMachine { InitState = ScreenStates.Gameplay },
        }[
            Box().With<SafeArea>()[
                Box().KeepSides()[Joystick()][tools],
                // One bar below the other, with room for their names.
                Box()[Column(42).Size(460, 26).At(At.Top, 0, bossBars).Named("Boss Bars").With<GlobalHealthBarView>()]
            ]
        ];

    /// <summary>Every place comes out of its own mist.</summary>
    [InScene(Scene)]
    [Unseen]
    public static GameObject Arrival() =>
        new("Arrival")
        {
            new UiFogBlink
            {
                ShowGameStates = [GameState.GAMEPLAY],
                ShowDuration = 0,
                HideDuration = 1.4f,
                // The digger is always seen.
                ToFogStart = 3,
                ToFogEnd = 14,
            },
        };

    /// <summary>A cover for pages that hide the world: behind them, the world is not drawn.</summary>
    [InScene(Scene)]
    [Unseen]
    public static GameObject Cover() =>
        new("Cover")
        {
            new UIOnStateFrameRateChange
            {
                SmoothStates =
                [
                    ScreenStates.Skills,
                    ScreenStates.GemShop,
                    ScreenStates.Pass,
                    ScreenStates.Chores,
                    ScreenStates.Wheel,
                    ScreenStates.Achievements,
                    ScreenStates.Leaders,
                    ScreenStates.Drill,
                ],
            },
        };

    [InScene(Scene)]
    [Unseen]
    public static GameObject Fader() =>
        new GameObject("Fader") { new Canvas { Order = FaderOrder } }[
            Plain(Palette.Ink).Fill().With(new CanvasGroup { Alpha = 0, TakesPointer = false }).With<FadeView>()
        ];

    /// <summary>A picture of the old place while the next one appears.</summary>
    [InScene(Scene)]
    [Unseen]
    public static GameObject FreezeFrame()
    {
        var image = new RawImage { TakesPointer = false };
        var eye = new Camera();
        return new GameObject("Freeze Frame")
        {
            new Canvas { Order = FreezeFrameOrder, TakesPointer = false },
            new GameObject("Eye", active: false) { eye },
        }[
            new GameObject("Picture")
            {
                image,
                new FreezeFrame { Camera = eye, Image = image },
            }.Fill()
        ];
    }

    /// <summary>A joystick that appears where the player presses, wherever nothing else is to be pressed.</summary>
    private static GameObject Joystick()
    {
        var knob = Icon(Panels.Knob, 84).At(At.Center);
        var stick = Icon(Panels.StickGround, 188).At(At.Center)[knob];
        var holder = new GameObject("Stick") { new CanvasGroup { TakesPointer = false } }.Fill()[stick];
        var area = Plain(Color.Clear).Named("Joystick")[holder].Fill();
        return area.With(
            new JoystickRoot
            {
                Joystick = stick,
                Knob = knob,
                JoystickHolderCanvasGroup = holder.Need<CanvasGroup>(),
            }
        );
    }

    /// <summary>A circle that fills over the digger who stands still where something can be done.</summary>
    private static GameObject ProgressCircle()
    {
        var fill = Light(Panels.Disc, 56, Palette.Gold)
            .Tune<Image>(image => (image.Fill, image.Amount) = (Fill.Radial, 0));
        return new GameObject("Progress Circle")
        {
            new CanvasGroup { Alpha = 0 },
            new DynamicUiElement(),
            new UiAnim
            {
                StartHidden = true,
                DontRepeatAction = true,
                ShowDuration = 0.15f,
                HideDuration = 0.15f,
            },
            new ProgressBar { Image = fill.Need<Image>() },
        }
            .Size(70, 70)[Icon(Panels.MapDisc, 70).At(At.Center), fill.At(At.Center), Icon("check", 30).At(At.Center)]
            .With(node =>
                node.Add(
                    new PlayerProgressCircle { ProgressBar = node.Need<ProgressBar>(), UiAnim = node.Need<UiAnim>() }
                )
            );
    }
}
