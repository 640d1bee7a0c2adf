namespace Engine;

/// <summary>A value between two ends, set by pressing or dragging along the rectangle.</summary>
public class Slider : Control, IPointerPress, IPointerDrag
{
    /// <summary>Presses of a key from one end to the other.</summary>
    private const int KeySteps = 20;

    /// <summary>How often a drag from one end to the other is heard.</summary>
    private const int Ticks = 10;

    private float _value;
    private float _minimum;
    private float _maximum = 1;
    private GameObject? _handle;
    private Image? _bar;

    [Authored]
    public float Minimum
    {
        get => _minimum;
        set
        {
            _minimum = value;
            Value = _value;
            Show();
        }
    }

    [Authored]
    public float Maximum
    {
        get => _maximum;
        set
        {
            _maximum = value;
            Value = _value;
            Show();
        }
    }

    /// <summary>True if it only takes whole numbers.</summary>
    public bool IsWhole { get; set; }

    [Authored]
    public float Value
    {
        get => _value;
        set
        {
            var before = _value;
            SetSilently(value);
            if (_value != before)
                Changed.Raise(_value);
        }
    }

    /// <summary>The value as a share of the way from one end to the other, 0 to 1.</summary>
    public float Share
    {
        get => _maximum > _minimum ? (_value - _minimum) / (_maximum - _minimum) : 0;
        set => Value = _minimum + value * (_maximum - _minimum);
    }

    /// <summary>The object that stands at the value.</summary>
    [Authored]
    public GameObject? Handle
    {
        get => _handle;
        set
        {
            _handle = value;
            Show();
        }
    }

    /// <summary>The image that is filled up to the value.</summary>
    [Authored]
    public Image? Bar
    {
        get => _bar;
        set
        {
            _bar = value;
            Show();
        }
    }

    public Signal<float> Changed { get; set; } = [];

    /// <summary>Shows another value without raising an event.</summary>
    public void SetSilently(float value)
    {
        value = Math.Clamp(value, _minimum, MathF.Max(_minimum, _maximum));
        _value = IsWhole ? MathF.Round(value) : value;
        Show();
    }

    public override bool TakesKeys => true;

    public override bool Adjust(int step)
    {
        if (Answer())
            Value += step * (IsWhole ? 1 : (_maximum - _minimum) / KeySteps);
        return true;
    }

    public void OnPress(PointerEvent pointer)
    {
        if (Answer())
            Follow(pointer);
    }

    public void OnRelease(PointerEvent pointer) { }

    public void OnDragStart(PointerEvent pointer)
    {
        // Drags across the slider go to a list around it.
        var way = pointer.Position - pointer.Start;
        if (MathF.Abs(way.Y) > MathF.Abs(way.X) || !IsUsable)
            pointer.PassOn();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!IsUsable)
            return;
        var before = (int)(Share * Ticks);
        Follow(pointer);
        if ((int)(Share * Ticks) != before)
            Canvases.Current.TellUsed(this);
    }

    public void OnDragEnd(PointerEvent pointer) { }

    private void Follow(PointerEvent pointer)
    {
        if (Rect.Width > 0)
            Share = Math.Clamp(pointer.On(Rect).X / Rect.Width + Rect.Pivot.X, 0, 1);
    }

    private void Show()
    {
        if (_bar is not null)
            _bar.Amount = Share;
        if (_handle is null)
            return;
        _handle.Rect.AnchorMin = _handle.Rect.AnchorMin with { X = Share };
        _handle.Rect.AnchorMax = _handle.Rect.AnchorMax with { X = Share };
    }
}
