/*
 * Builds each control as a tree of objects: the methods draw the parts, then hand them to a
 * component such as Slider or InputField that works them. Toggle joins Switch, which makes the
 * look, with WithToggle, which adds the behaviour. Dropdown passes on List as the function that
 * builds its rows. First values are set silently and before the caller's listener is added, so
 * that building a control reports no change.
 */
namespace Kits;

/// <summary>
/// Controls that hold a value. Each is found on the object by its type: <c>Form.Slider(200).Out(out Slider volume)</c>.
/// </summary>
public static class Form
{
    /// <summary>The opacity of controls that don't react now.</summary>
    public const float RestingAlpha = 0.45f;

    /// <summary>A switch that is gold and on the right while it is on.</summary>
    public static GameObject Toggle(bool isOn, Action<bool>? changed = null)
    {
        var track = Switch(out var look);
        return track.WithToggle(look, isOn, changed);
    }

    /// <summary>
    /// Only the look of a switch, for a row that is a toggle as a whole: see <see cref="WithToggle"/>.
    /// </summary>
    public static GameObject Switch(out SwitchLook look)
    {
        const float KnobSize = 38;
        var bar = Ui.Image(Panels.Bar(Palette.Green)).Fill();
        var knob = Ui.Icon(Panels.Knob, KnobSize).At(At.Left);
        knob.Rect.Pivot = new Vector2(0.5f);
        look = new SwitchLook(knob, bar.Need<Image>());
        // The knob's centre moves within a box that is narrower than the track. Here sides is 38 /
        // 2 - 5 = 14, so in a track of 76 the centre runs from 14 to 62, and at either end the
        // knob stands out by 5.
        var sides = KnobSize / 2 - 5;
        return Ui.Image(Panels.Track).Size(76, 32)[bar, Ui.Box().Fill((sides, 0, sides, 0))[knob]];
    }

    /// <summary>
    /// The node may be the track itself, as in Toggle, or a whole row that holds the look somewhere
    /// inside. The look must come from Switch, as its knob and bar are what the toggle works.
    /// </summary>
    public static GameObject WithToggle(
        this GameObject node,
        SwitchLook look,
        bool isOn = false,
        Action<bool>? changed = null
    ) =>
        node.With<Toggle>(toggle =>
        {
            (toggle.Knob, toggle.Bar) = (look.Knob, look.Bar);
            toggle.RestingAlpha = RestingAlpha;
            toggle.SetSilently(isOn);
            if (changed != null)
                toggle.Changed.Add(changed);
        });

    public static GameObject Slider(float width, float value = 0, float maximum = 1, Action<float>? changed = null)
    {
        var bar = Ui.Image(Panels.Bar(Palette.Gold)).Fill();
        // The handle takes the pointer itself, because at both ends half of it stands out of the track.
        var handle = Ui.Image(Panels.Knob).Size(36).At(At.Left);
        // With the pivot in the middle, the handle's position is that of its centre, so the value
        // 0 lies exactly on the track's left end.
        handle.Rect.Pivot = new Vector2(0.5f);
        return Ui.Image(Panels.Track)
            .Size(width, 24)[bar, handle]
            .With<Slider>(slider =>
            {
                slider.RestingAlpha = RestingAlpha;
                // The range and both parts are given first, so that SetSilently finds them when it
                // takes the value.
                slider.Maximum = maximum;
                slider.Bar = bar.Need<Image>();
                slider.Handle = handle;
                slider.SetSilently(value);
                if (changed != null)
                    slider.Changed.Add(changed);
            });
    }

    public static GameObject Input(string hint, float width, TextKind kind = TextKind.Any, int maxLength = 0)
    {
        var style = TextStyles.Body;
        var label = Ui.Text("", style, TextAlign.Left).Fill();
        var hintText = Ui.Text(hint, TextStyles.Dim, TextAlign.Left).Fill();
        var cursor = Ui.Plain(Color.White).Size(2, style.Size * 1.3f).At(At.Left);
        // It has no width yet, so nothing looks selected at first.
        var selection = Ui.Plain(Palette.Blue.WithAlpha(0.6f)).Size(0, style.Size * 1.4f).At(At.Left);
        label.Tune<Label>(text => text.FitsSize = false);
        // The left edge becomes the point of reference, so that position 0 is where the text
        // begins.
        label.Rect.Pivot = new Vector2(0, 0.5f);
        label.Rect.Position = default;
        // The window's children go from back to front: the selection lies behind the text and the
        // cursor before it. The mask cuts off text that is too long. At a width of 200 the window
        // is 176 wide and 34 high.
        return new GameObject("Input")
        {
            new Image { Sprite = Panels.Well },
            new GameObject("Window") { hintText, selection, label, cursor, new Mask() }
                .Fill((12, 4, 12, 4))
                .KeepSides(),
            new InputField
            {
                Label = label.Need<Label>(),
                Hint = hintText,
                Cursor = cursor,
                Selection = selection,
                TextKind = kind,
                MaxLength = maxLength,
                RestingAlpha = RestingAlpha,
            },
        }.Size(width, 42);
    }

    public static GameObject Dropdown(
        float width,
        IEnumerable<string> options,
        int selected = 0,
        Action<int>? changed = null
    )
    {
        // The right margin of 40 keeps long captions off the arrow, which takes up 30: its size of
        // 18 and 12 to the edge.
        var caption = Ui.Text("", TextStyles.Small, TextAlign.Left).Fill((14, 0, 40, 4));
        var dropdown = new Dropdown
        {
            Caption = caption.Need<Label>(),
            Options = [.. options],
            MakeList = List,
            RestingAlpha = RestingAlpha,
        };
        // The options must be there before one of them is selected by its index.
        dropdown.SetSilently(selected);
        if (changed != null)
            dropdown.Changed.Add(changed);
        return new GameObject("Dropdown")
        {
            new Image { Sprite = Panels.Tile },
            caption,
            Ui.Icon("right", 18).At(At.Right, 12, 2).Turn(-90),
            dropdown,
        }.Size(width, 42);
    }

    /// <summary>
    /// A heading that opens and closes the part below it. It is a <see cref="Toggle"/>, which is on while the part is
    /// open. The heading is the toggle's object, and more can be added to it.
    /// </summary>
    public static GameObject Foldout(
        string caption,
        GameObject content,
        bool isOpen = false,
        Action<bool>? changed = null
    )
    {
        var open = Ui.Icon("right", 18).At(At.Left, 14).Turn(-90);
        var closed = Ui.Icon("right", 18).At(At.Left, 14);
        return Ui.Column(4).Stretch()[
            Ui.Image(Panels.Tile)
                .Size(0, 42)[open, closed, Ui.Text(caption, TextStyles.Small, TextAlign.Left).Fill((42, 0, 14, 4))]
                .With<Toggle>(toggle =>
                {
                    toggle.Mark = open;
                    toggle.Blank = closed;
                    // Added ahead of the caller's listener, so that the part is already switched
                    // when the caller hears of it.
                    toggle.Changed.Add(isOn => content.Active = isOn);
                    // This doesn't run the listener above, which is why the content gets its first
                    // state separately below.
                    toggle.SetSilently(isOpen);
                    if (changed != null)
                        toggle.Changed.Add(changed);
                }),
            content.With(part => part.Active = isOpen)
        ];
    }

    /// <summary>A list with a bar beside it.</summary>
    public static GameObject ScrollWithBar(GameObject content)
    {
        // The margin of 16 holds the bar of 12 and a gap of 4.
        var list = Ui.Scroll(content).Fill((0, 0, 16, 0));
        var handle = Ui.Image(Panels.Bar(Palette.Blue)).Fill();
        return Ui.Box()[
            list,
            new GameObject("Bar")
            {
                new Image { Sprite = Panels.Track },
                handle,
                new ScrollBar { Scroll = list.Need<Scroll>(), Handle = handle },
            }.RightBar(12, (0, 4, 0, 4))
        ];
    }

    /// <summary>
    /// Reads the selection and the width when it is called, so the marked row and the size fit the
    /// dropdown's state at that moment.
    /// </summary>
    private static GameObject List(Dropdown dropdown)
    {
        const float Row = 38;
        const int MostRows = 7;
        var entries = dropdown.Options.Select(
            (option, i) =>
                Ui.Image(i == dropdown.Selected ? Panels.Tile : Panels.Well)
                    .Size(0, Row)
                    .OnClick(() => dropdown.Choose(i))[
                    Ui.Text(option, TextStyles.Small, TextAlign.Left).Fill((14, 0, 8, 2))
                ]
        );
        // Each row counts with a gap of 2, but the last has none below it, so the margins of 2 * 8
        // add only 14. Three options give 3 * 40 + 14 = 134, which leaves 118 inside: three rows
        // of 38 and two gaps. From seven options on it stays at 294, and the rest is scrolled.
        var height = Math.Min(MostRows, dropdown.Options.Count) * (Row + 2) + 14;
        return Ui.Image(Panels.Window).Size(dropdown.Rect.Width, height)[
            Ui.Scroll(Ui.Column(2).Stretch()[entries]).Fill(8)
        ];
    }
}
