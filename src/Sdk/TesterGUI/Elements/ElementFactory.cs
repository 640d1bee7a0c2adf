namespace Orlith.TesterGUI;

/// <summary>Puts elements on a page for testers, or into a part of it.</summary>
public sealed class ElementFactory
{
    /// <summary>The opacity of the button that isn't in force.</summary>
    private const float Unlit = .4f;

    private readonly PageScope _page;

    internal ElementFactory(PageScope page, GroupElement content)
    {
        _page = page;
        Content = content;
    }

    public GroupElement Content { get; }

    /// <summary>The heading that opens and shuts this part; null for a row or a box.</summary>
    public FoldoutElement? Foldout => Content == _page.Content ? _page.Foldout : Content as FoldoutElement;

    /// <summary>
    /// Raised when the overlay is shut. The page must then end its subscriptions. It is filled anew when it is opened
    /// again.
    /// </summary>
    public event Action Destroyed
    {
        add => _page.Destroyed += value;
        remove => _page.Destroyed -= value;
    }

    public void Clear() => Content.Clear();

    /// <summary>Hides a page that has nothing to show now. It is there again when the overlay is next opened.</summary>
    public void HidePage() => _page.Foldout.IsShown = false;

    public T Add<T>(T element)
        where T : Element
    {
        Content.Add(element);
        return element;
    }

    public TextElement AddLabel(string text) => Add(new TextElement(text));

    /// <summary>Adds a label that asks for its text again and again.</summary>
    public TextElement AddLabel(Func<string> text)
    {
        var label = AddLabel(text());
        Content.Every(.2, () => label.Text = text());
        return label;
    }

    public TextElement AddHeader(string text) => Add(new TextElement(text) { Look = LineLook.Heading });

    public ButtonElement AddButton(string text, Action clicked) => Add(new ButtonElement(text, clicked));

    public ToggleElement AddToggle(string text, bool isOn, Action<bool> changed) =>
        Add(new ToggleElement(text, isOn, changed));

    /// <summary>Adds a toggle that is remembered on this device.</summary>
    public ToggleElement AddToggle(string text, PrefsParam<bool> stored, Action<bool> changed) =>
        AddToggle(
            text,
            stored.Value,
            isOn =>
            {
                stored.Value = isOn;
                changed(isOn);
            }
        );

    /// <summary>Adds two buttons, for something that may have to be switched on again while it is on.</summary>
    public void AddOnOffToggle(string name, bool isOn, Action switchOn, Action switchOff)
    {
        var row = AddRow();
        var label = row.AddLabel("");
        var (on, off) = (default(ButtonElement)!, default(ButtonElement)!);
        on = row.AddButton("On", () => Switch(true, switchOn));
        off = row.AddButton("Off", () => Switch(false, switchOff));
        Show(isOn);

        void Switch(bool isWanted, Action action)
        {
            Show(isWanted);
            action();
        }

        void Show(bool isOnNow)
        {
            label.Text = $"{name}: {(isOnNow ? "on" : "off")}";
            (on.Opacity, off.Opacity) = isOnNow ? (1f, Unlit) : (Unlit, 1f);
        }
    }

    public FieldElement AddTextField(string name, string text = "", Action<string>? changed = null) =>
        Add(new FieldElement(name, text, changed));

    public SliderElement AddSlider(string text, float low, float high, float value, Action<float> changed) =>
        Add(new SliderElement(text, low, high, value, changed));

    /// <summary>Adds a slider from 0 to 1. If the value lies outside, the slider reaches as far as the value.</summary>
    public SliderElement AddSlider(string text, float value, Action<float> changed) =>
        AddSlider(text, MathF.Min(value, 0), MathF.Max(value, 1), value, changed);

    /// <summary>Adds a slider that is remembered on this device.</summary>
    public SliderElement AddSlider(
        string text,
        float low,
        float high,
        PrefsParam<float> stored,
        Action<float> changed
    ) =>
        AddSlider(
            text,
            low,
            high,
            stored.Value,
            value =>
            {
                stored.Value = value;
                changed(value);
            }
        );

    /// <param name="chosen">The chosen text. If it isn't among the choices, the first one shows.</param>
    public ChoiceElement AddDropdownField(
        string text,
        IReadOnlyList<string> choices,
        Action<string> changed,
        string? chosen = null
    ) => Add(new ChoiceElement(text, choices, Math.Max(0, choices.ToList().IndexOf(chosen!)), changed));

    /// <summary>Adds a part that can be opened and shut.</summary>
    public ElementFactory AddSubFactory(string name) => Into(new FoldoutElement(name));

    /// <summary>Adds a part that is filled each time somebody opens it.</summary>
    public FoldoutElement AddSubFactory(string name, Action<ElementFactory> fill)
    {
        var part = AddSubFactory(name);
        var foldout = part.Foldout!;
        foldout.OpenChanged += isOpen =>
        {
            part.Clear();
            if (isOpen)
                fill(part);
        };
        return foldout;
    }

    /// <param name="name">The text in front of the row.</param>
    public ElementFactory AddRow(string name = "")
    {
        var row = Into(new GroupElement { IsRow = true });
        if (name.Length > 0)
            row.AddLabel(name);
        return row;
    }

    public ElementFactory AddRoundedBox() => Into(new GroupElement { HasEdge = true });

    /// <summary>Adds a button that asks before it acts.</summary>
    public void AddConfirmation(string name, Action confirmed)
    {
        var question = new FoldoutElement(name);
        var row = Into(question).AddRow();
        row.AddButton("Cancel", () => question.IsOpen = false).Color = UIStyles.CancelColor;
        row.AddButton("Confirm", confirmed).Color = UIStyles.ConfirmColor;
    }

    public void AddValueLabel(string label, string? value)
    {
        Add(new TextElement(label) { Color = UIStyles.DimColor, Look = LineLook.Small });
        AddLabel(value ?? "no value");
    }

    public void AddCopiableValue(string label, string? value)
    {
        if (value == null)
        {
            AddValueLabel(label, value);
            return;
        }
        var row = AddRow();
        row.AddButton("Copy", () => InputState.Current.Clipboard.Text = value);
        row.Add(new TextElement(label) { Color = UIStyles.DimColor });
        row.AddLabel(value);
    }

    public void AddBoolStatus(string name, Func<bool> isOn) => Add(new LampElement(name, isOn));

    /// <param name="part">How far the bar is filled, from 0 to 1.</param>
    public ProgressElement AddProgressBar(string name, Func<float> part) => Add(new ProgressElement(name, part));

    public LogFoldout AddLogFoldout(string name = "Log") => new(name, Content);

    /// <summary>Writes below the page, and into the log, what an action has done.</summary>
    public void LogResult(string message) => _page.LogResult(message);

    private ElementFactory Into(GroupElement part) => new(_page, Add(part));
}
