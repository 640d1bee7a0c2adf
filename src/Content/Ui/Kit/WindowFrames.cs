using Oskel;
using Torvik.Content.Sounds;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>The looks of windows and the way in which they come: over everything, or at the side of the play.</summary>
public static class WindowFrames
{
    /// <summary>The height of a dialog's coloured head. The content begins below it.</summary>
    public const float HeadHeight = 72;

    private const float SideWidth = 430;
    private const int FullScreenOrder = CanvasLevels.Screens + 2;

    /// <summary>The width that stays free for the purse, beside the name of a full screen.</summary>
    private const float PurseWidth = 372;

    /// <summary>The room of a high window, in which two panes find room below each other.</summary>
    private static readonly Vector2 UprightRoom = new(760, 1280);

    /// <summary>A window in the middle of the screen. It pops up whenever its screen becomes active.</summary>
    /// <param name="title">Text key.</param>
    /// <param name="color">The colour of the head.</param>
    /// <param name="width">Canvas units.</param>
    /// <param name="height">Canvas units.</param>
    /// <param name="close">The button that closes the window. It hangs on the upper corner.</param>
    public static GameObject Dialog(string title, Color color, float width, float height, GameObject? close = null) =>
        Image(Panels.Window)
            .Size(width, height)
            .At(At.Center)[
                Image(Panels.Header(color)).TopBar(HeadHeight - 8, (7, 7, 7, 0))[
                    Localized(title, TextStyles.Title).Fill((close is null ? 20 : 46, 0, close is null ? 20 : 46, 6))
                ],
                close?.At(At.TopRight, -12, -12)
            ]
            .Pops()
            .WithItsScreen()
            .WithSounds();

    /// <summary>
    /// A window on the right, so that the player sees the matter itself on the left. He can walk away from the window,
    /// and arrows go through its buttons.
    /// </summary>
    /// <param name="canvas">The window's canvas, to put into the scene.</param>
    /// <inheritdoc cref="Dialog"/>
    public static GameObject SideWindow(
        string title,
        float height,
        GameObject close,
        UiAnimState state,
        out GameObject canvas
    )
    {
        var window = Image(Panels.Window)
            .Size(SideWidth, height)
            .At(At.BottomRight, 22, 26)[
                Image(Panels.Header(Palette.Blue)).TopBar(56, (7, 7, 7, 0))[
                    Localized(title, TextStyles.Heading, TextAlign.Left).Fill((18, 0, 64, 4)),
                    close.At(At.Right, 8)
                ]
            ]
            .Slides(SideWidth + 60, 0)
            .In(state)
            .WithSounds()
            .WithKeys(close.Need<Button>(), letsPlayerWalk: true);
        canvas = Canvas(title, 10, NarrowScreen)[Box().With<SafeArea>()[window]];
        return window;
    }

    /// <summary>
    /// A screen that covers the world: the way back and its name above, its content below. It leaves room for the
    /// purse.
    /// </summary>
    /// <param name="title">Text key.</param>
    /// <param name="state">The mode of the screen in which it is seen.</param>
    /// <param name="content">The content, which fills the rest.</param>
    public static GameObject FullScreen(string title, UiAnimState state, params GameObject?[] content)
    {
        var back = ArrowButton("left", Palette.Blue, 56).With<ChangeUiAnimStateButton>();
        var canvas = Canvas(title, FullScreenOrder)[
            Box()[
                Backdrop,
                Box().With<SafeArea>()[
                    back.At(At.TopLeft, 18, 10),
                    Localized(title, TextStyles.Title, TextAlign.Left).TopBar(56, (90, 10, PurseWidth, 0)),
                    Box().Fill((20, 86, 20, 16))[content]
                ]
            ]
                .Fades(0.25f)
                .In(state)
                .WithSounds()
                .WithKeys(back.Need<Button>())
        ];
        canvas.Need<Canvas>().UprightReference = UprightRoom;
        return canvas;
    }

    /// <summary>Lets the object be heard when its animation shows and hides it.</summary>
    public static GameObject WithSounds(this GameObject node)
    {
        GameSounds.ScreenOpens.ToObject(out var opens);
        GameSounds.ScreenCloses.ToObject(out var closes);
        node.Add(opens.GameObject);
        node.Add(closes.GameObject);
        if (node.Get<UiAnimation>() is { } animation)
        {
            animation.OnShow.Add(() => opens.PlaySound());
            animation.OnWillHideIsInInitParam.Add(isFirst =>
            {
                if (!isFirst)
                    closes.PlaySound();
            });
            return node;
        }

        var panel = node.Need<UiAnimScalable>();
        panel.OnShow.Add(() => opens.PlaySound());
        panel.OnHide.Add(() => closes.PlaySound());
        return node;
    }
}
