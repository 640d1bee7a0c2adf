using static Kits.Ui;
using static Torvik.Content.ScreenParts;

namespace Torvik.Content;

/// <summary>
/// The rows of settings: the name on the one side, the value on the other. A click anywhere changes it.
/// </summary>
public static class SettingRows
{
    private const float ValueWidth = 132;
    private const float Edge = 7;

    /// <summary>A setting that is on or off. The row is a toggle.</summary>
    /// <param name="key">Text key.</param>
    public static GameObject Switch(string key, string icon)
    {
        var (on, off) = (State("on", Color.White), State("off", Palette.TextDim));
        // The switch stands in the middle below the values of the other rows.
        var track = Form.Switch(out var look).At(At.Right, 35)[on, off];
        return Line(key, icon)[track].WithToggle(look).Tune<Toggle>(toggle => (toggle.Mark, toggle.Blank) = (on, off));
    }

    /// <summary>A setting with several values. The row is a button.</summary>
    /// <param name="key">Text key.</param>
    /// <param name="value">The present value; it fills the field at the end of the row.</param>
    public static GameObject Choice(string key, string icon, GameObject value, Action change) =>
        Line(key, icon).OnClick(change)[
            Image(Panels.Button(Palette.Navy))
                .Size(ValueWidth, 44)
                .At(At.Right, Edge, 1)
                .Tune<Image>(image => image.TakesPointer = false)[value]
        ];

    /// <summary>A small button beside the value of a choice.</summary>
    public static GameObject BesideValue(this GameObject button) => button.At(At.Right, Edge + ValueWidth + 6, 1);

    /// <summary>A value in words.</summary>
    public static GameObject Value() => Text("", TextStyles.ButtonSmall).Fill((6, 0, 6, 6));

    /// <summary>A value that is one step of several, with a mark for each of them below its name.</summary>
    public static GameObject ValueWithMarks(int steps, out Label name, out IReadOnlyList<Image> marks)
    {
        var dots = Enumerable.Range(0, steps).Select(static _ => Image(Panels.Disc).Size(9, 9)).ToArray();
        marks = [.. dots.Select(static dot => dot.Need<Image>())];
        var text = Text("", TextStyles.NumberSmall).Fill((6, 1, 6, 16));
        name = text.Need<Label>();
        return Box()[text, Row(5).At(At.Bottom, 0, 7)[dots]];
    }

    /// <summary>The state in one word, beside the switch.</summary>
    private static GameObject State(string key, Color color) =>
        Localized(key, TextStyles.NumberSmall with { Color = color }, TextAlign.Right).Size(96, 28).At(At.Left, -106);

    private static GameObject Line(string key, string icon) =>
        Image(Panels.Well).Size(0, 56)[
            Icon(icon, 36).At(At.Left, 14),
            Localized(key, TextStyles.Number, TextAlign.Left).At(At.Left, 62)
        ];
}
