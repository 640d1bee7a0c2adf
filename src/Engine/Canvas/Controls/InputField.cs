namespace Engine;

/// <summary>A line to type into, with selection, clipboard and every script.</summary>
public sealed class InputField : Control, IPointerPress, IPointerDrag
{
    private const float BlinkSeconds = 0.53f;
    private readonly TextEditor _editor = new();
    private double _activeAt;
    private double _pressedAt = double.NegativeInfinity;
    private bool _isEditing;
    private int _enteredIn;

    /// <summary>Shows the text. It lies in a masked rectangle and is moved when the text is longer.</summary>
    public required Label Label { get; set; }

    /// <summary>Shown while nothing is typed.</summary>
    public GameObject? Hint { get; set; }

    /// <summary>The cursor and the selection lie beside the label and hold on to its left edge.</summary>
    public required GameObject Cursor { get; set; }

    public required GameObject Selection { get; set; }

    [Authored]
    public string Text
    {
        get => _editor.Text;
        set
        {
            if (value == Text)
                return;
            SetSilently(value);
            Changed.Raise(value);
        }
    }

    [Authored]
    public TextKind TextKind
    {
        get => _editor.Kind;
        set => _editor.Kind = value;
    }

    /// <summary>Letters at most; 0 for any number.</summary>
    [Authored]
    public int MaxLength
    {
        get => _editor.MaxLength;
        set => _editor.MaxLength = value;
    }

    /// <summary>Raised with every letter.</summary>
    public Signal<string> Changed { get; set; } = [];

    /// <summary>Raised by the Enter key.</summary>
    public Signal<string> Submitted { get; set; } = [];

    /// <summary>Raised when the field is left, for whatever reason.</summary>
    public Signal<string> Ended { get; set; } = [];

    private string Shown => TextKind == TextKind.Password ? new string('•', Text.Length) : Text;

    private float TextWidth => Label.PreferredSize.X;

    /// <summary>Shows another text without raising an event.</summary>
    public void SetSilently(string text)
    {
        _editor.Set(text);
        Show();
    }

    public override bool TakesKeys => true;

    public override void Confirm() => StartEditing();

    public void StartEditing()
    {
        if (_isEditing || !Answer())
            return;
        _isEditing = true;
        _enteredIn = InputState.Current.Frame;
        InputState.Current.IsTyping = true;
        _editor.SelectAll();
        Show();
    }

    public void StopEditing()
    {
        if (!_isEditing)
            return;
        _isEditing = false;
        InputState.Current.IsTyping = false;
        Show();
        Ended.Raise(Text);
    }

    public void OnPress(PointerEvent pointer)
    {
        var isDouble = Time.RealNow - _pressedAt < CanvasPointers.DoubleClickSeconds;
        _pressedAt = Time.RealNow;
        // The first press selects the old text, so that new letters replace it, as when the field is entered by keys.
        if (!_isEditing)
        {
            StartEditing();
            return;
        }
        if (isDouble)
            _editor.SelectAll();
        else
            _editor.MoveTo(IndexAt(pointer.Position), select: InputState.Current.Keys.IsDown(Key.LeftShift));
        Show();
    }

    public void OnRelease(PointerEvent pointer) { }

    public void OnDragStart(PointerEvent pointer) => _editor.MoveTo(IndexAt(pointer.Start), select: false);

    public void OnDrag(PointerEvent pointer)
    {
        _editor.MoveTo(IndexAt(pointer.Position), select: true);
        Show();
    }

    public void OnDragEnd(PointerEvent pointer) { }

    protected override void OnEnable()
    {
        Label.HasMarkup = false;
        Show();
    }

    protected override void OnDisable() => StopEditing();

    protected override void OnFrame()
    {
        if (!_isEditing)
            return;
        var input = InputState.Current;
        var before = Text;
        if (input.Text.Length > 0)
            _editor.Insert(input.Text);
        if (FieldKeys.Apply(_editor, input) || input.Text.Length > 0)
            Show();
        if (Text != before)
            Changed.Raise(Text);
        Cursor.Active = !_editor.HasSelection && (Time.RealNow - _activeAt) % (2 * BlinkSeconds) < BlinkSeconds;
    }

    /// <summary>This runs late, so that nothing else takes the same Enter or Escape for itself.</summary>
    protected override void OnLateFrame()
    {
        var input = InputState.Current;
        // The key that leads into the field doesn't lead out of it at once.
        if (!_isEditing || input.Frame == _enteredIn)
            return;
        if (input.Keys.WasPressed(Key.Enter) || input.Keys.WasPressed(Key.KeypadEnter))
        {
            StopEditing();
            Submitted.Raise(Text);
        }
        // A gamepad has nothing to type with: each of its buttons leads out.
        else if (
            input.Keys.WasPressed(Key.Escape)
            || input.Pad.TryGetPressed(out _)
            || input.Pointer.WasPressed && !IsUnderPointer(input)
        )
        {
            StopEditing();
        }
    }

    private bool IsUnderPointer(InputState input) =>
        Canvases.Current.Pointers.Find(input.Pointer.Position) is { } target && target.Transform.IsUnder(Transform);

    private int IndexAt(Vector2 position)
    {
        var rect = Label.Rect;
        var x = rect.FromScreen(position).X + rect.Pivot.X * rect.Width;
        return Canvases.Current.Shaper.FindIndex(Shown, Label.Style, x);
    }

    private void Show()
    {
        if (!IsActive)
            return;
        _activeAt = Time.RealNow;
        Label.Text = Shown;
        if (Hint is not null)
            Hint.Active = Text.Length == 0;
        Cursor.Active = _isEditing && !_editor.HasSelection;
        Selection.Active = _isEditing && _editor.HasSelection;
        if (_isEditing)
            ShowCursor();
    }

    private void ShowCursor()
    {
        var shaper = Canvases.Current.Shaper;
        var at = shaper.FindCursor(Shown, Label.Style, _editor.Cursor);
        var from = shaper.FindCursor(Shown, Label.Style, _editor.Anchor);
        var moved = KeepInSight(at);
        Cursor.Rect.Position = Cursor.Rect.Position with { X = at + moved };
        Selection.Rect.Position = Selection.Rect.Position with { X = MathF.Min(at, from) + moved };
        Selection.Rect.SizeDelta = Selection.Rect.SizeDelta with { X = MathF.Abs(at - from) };
    }

    /// <returns>How far the text is moved, to the right.</returns>
    private float KeepInSight(float cursor)
    {
        const float Air = 4;
        var label = Label.Rect;
        var window = label.Width - Air;
        var moved = label.Position.X;
        moved = Math.Clamp(moved, -cursor, MathF.Max(-cursor, window - cursor));
        moved = TextWidth <= window ? 0 : MathF.Max(moved, window - TextWidth);
        label.Position = label.Position with { X = MathF.Min(0, moved) };
        return label.Position.X;
    }
}
