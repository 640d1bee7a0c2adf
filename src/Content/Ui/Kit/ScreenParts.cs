using Torvik.Cameras;
using Torvik.Hud;
using Torvik.Localization;
using Torvik.Ui;
using static Kits.Ui;

namespace Torvik.Content;

/// <summary>The parts that the screens have in common.</summary>
public static class ScreenParts
{
    /// <summary>
    /// The least width, in canvas units, in which most screens find room. In narrower windows they are drawn smaller; a
    /// screen that needs more tells its canvas.
    /// </summary>
    public const float NarrowScreen = 760;

    /// <summary>The ground of a screen that covers the world.</summary>
    public static GameObject Backdrop =>
        Plain(Palette.BackdropAbove, Palette.BackdropBelow).Fill()[
            Light(Panels.Rays, 1500, Palette.Sunbeam).At(At.Center, -300, -40).Turns(2)
        ];

    /// <summary>Darkens and blurs the world behind a popup, and keeps the pointer from it.</summary>
    public static GameObject Veil => ClearVeil.With<BlursWorld>();

    /// <summary>Darkens the world behind a popup, but leaves it sharp.</summary>
    public static GameObject ClearVeil => Plain(Palette.Veil).Fill().Named("Veil");

    /// <summary>A text that follows the player's language.</summary>
    public static GameObject Localized(string key, TextStyle style, TextAlign align = TextAlign.Center) =>
        Text(key, style, align).With<LocalizationRichTextLabel>(label => label.LocalizationKey = key);

    /// <summary>The same text in as many lines as it needs.</summary>
    public static GameObject LocalizedParagraph(string key, TextStyle style, TextAlign align = TextAlign.Center) =>
        Localized(key, style, align).Tune<Label>(static text => text.IsWrapping = true);

    /// <summary>A button with a text that follows the player's language.</summary>
    public static GameObject LocalizedButton(string key, Color color) =>
        Image(Panels.Button(color))
            .OnClick(null)
            .Tune<Button>(static button => button.RestingAlpha = Form.RestingAlpha)[
            Localized(key, TextStyles.Button).Fill((10, 2, 10, 8))
        ];

    /// <summary>A button with an arrow along the text, on whichever side that begins.</summary>
    public static GameObject ArrowButton(string icon, Color color, float size, Action? click = null) =>
        Image(Panels.Button(color))
            .Size(size)
            .OnClick(click)
            .Tune<Button>(static button => button.RestingAlpha = Form.RestingAlpha)[
            Icon(icon, size * 0.62f).At(At.Center, 0, 3).Tune<Image>(static arrow => arrow.IsAlongText = true)
        ];

    /// <summary>Holds buttons that thin out while somebody fights behind them.</summary>
    public static GameObject SeenThrough(GameObject buttons)
    {
        var group = new CanvasGroup();
        return Box()[buttons].With(group).With(new ThinBeforeFight { Panel = buttons, Group = group });
    }

    /// <summary>Shows the key that does the same as a button, on the keyboard or the gamepad.</summary>
    public static GameObject KeySign(GameObject onKeyboard, GameObject onPad) =>
        Box()
            .Size(onKeyboard.Rect.SizeDelta.X, onKeyboard.Rect.SizeDelta.Y)[
                onKeyboard.At(At.Center),
                onPad.At(At.Center)
            ]
            .With(new KeySign { OnKeyboard = onKeyboard, OnPad = onPad });

    /// <summary>Makes a whole screen usable by keys and gamepad.</summary>
    /// <param name="back">The button that the key for "back" clicks.</param>
    /// <param name="letsPlayerWalk">
    /// True for screens beside the game, not over it: the player can walk meanwhile.
    /// </param>
    /// <param name="first">
    /// The button that stands ready: the key for "yes" presses it without choosing it first.
    /// </param>
    public static GameObject WithKeys(
        this GameObject screen,
        Button? back = null,
        bool letsPlayerWalk = false,
        Button? first = null
    )
    {
        var frame = Box().Size(0).At(At.Center).Named("Focus").Hidden()[
            Icon(Panels.Focus, 0).Fill().With<Floating>(ring => (ring.Breath, ring.Period) = (.02f, .9f))
        ];
        return screen[frame]
            .With(
                new ButtonFocus
                {
                    Frame = frame,
                    BackButton = back,
                    FirstButton = first,
                    LetsPlayerWalk = letsPlayerWalk,
                }
            );
    }

    /// <summary>Adds a component that is set up already.</summary>
    public static GameObject With(this GameObject node, Component part)
    {
        node.Add(part);
        return node;
    }
}
