namespace Orlith.Localization;

/// <summary>
/// Shows a translated text on the label of its object. The letters are as large as fits, in as many lines as necessary.
/// </summary>
public sealed class FittedLabel : Component, ILocalizedLabel
{
    private readonly Label _ruler = new();
    private Label _label = null!;
    private LocalizedLabelController _controller = null!;
    private TextStyle _style = null!;
    private Vector2 _room;

    public required string Key { get; init; }

    /// <summary>The most lines; 0 for any number.</summary>
    public int MaxLines { get; init; }

    bool ILocalizedLabel.Resize => true;

    float ILocalizedLabel.MaximumWidth => _room.X;

    float ILocalizedLabel.MaximumHeight => _room.Y;

    float ILocalizedLabel.LineHeight => MeasureText("X").Y;

    bool ILocalizedLabel.IsActive => IsActive && _room is { X: > 0, Y: > 0 };

    float ILocalizedLabel.Measure(string text) => MeasureText(text).X;

    void ILocalizedLabel.Show(string text, float scale) =>
        (_label.Style, _label.Text) = (_style with { Size = _style.Size * scale }, text);

    protected override void OnCreate()
    {
        _label = Need<Label>();
        _style = _ruler.Style = _label.Style;
        new GameObject("Ruler").Add(_ruler);
        _controller = new LocalizedLabelController(this)
        {
            Wrap = LocalizedLabelController.WrapMode.Allowed,
            MaxWrapLines = MaxLines,
        };
        _controller.Initialize();
        _controller.SetText(Key);
    }

    // The language may have changed while it was hidden.
    protected override void OnEnable() => _controller.UpdateIfDirty();

    protected override void OnDestroy() => _controller.Deinitialize();

    // The room is known only once the page is laid out, and changes with the window.
    protected override void OnLateFrame()
    {
        if (_room == Rect.Size)
            return;
        _room = Rect.Size;
        _controller.MarkDirty();
    }

    private Vector2 MeasureText(string text)
    {
        _ruler.Text = text;
        return _ruler.PreferredSize;
    }
}
