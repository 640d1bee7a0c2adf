namespace Torvik.Ui;

/// <summary>A bar that changes the width of two rectangles: the fill moves, the target behind it jumps to the value.</summary>
public class RectProgressBar : Component, IProgressBar
{
    private Tween _tween;
    private float _currentValue;
    private float? _valueBeforeSetUp;

    public required Rect FillImage { get; init; }

    /// <summary>Stands behind the fill and jumps to the value.</summary>
    public Rect? FillTargetImage { get; init; }

    /// <summary>Gives the full size; unset, its own rectangle.</summary>
    public Rect? Container { get; set; }

    /// <summary>Width of an empty bar.</summary>
    public float LeftPadding { get; set; }

    public bool SetUpOnAwake { get; set; } = true;

    [Runtime]
    public Vector2 TotalSize { get; private set; }

    public float Height => TotalSize.Y;

    /// <summary>Takes the size of the container, and lays both fills into it.</summary>
    public void SetUp()
    {
        // It was on its way to a width of the old size.
        _tween.Kill();
        TotalSize = (Container ?? Rect).Size;
        LayOut(FillTargetImage);
        LayOut(FillImage);
        if (_valueBeforeSetUp is not { } value)
            return;
        _valueBeforeSetUp = null;
        SetFill(value, IProgressBar.Animation.None, 0);
    }

    /// <param name="value">1 is a full bar.</param>
    /// <param name="animation">How it gets there.</param>
    /// <param name="duration">Seconds for the way of a whole bar.</param>
    public virtual void SetFill(float value, IProgressBar.Animation animation, float duration)
    {
        // A bar that begins hidden has no size yet.
        if (TotalSize.X <= 0)
        {
            _valueBeforeSetUp = value;
            return;
        }

        var share = Math.Clamp(value, 0, 1);
        var width = CalculateWidth(share);
        SetWidth(FillTargetImage, width);
        switch (animation)
        {
            case IProgressBar.Animation.Repeat:
                var from = _currentValue;
                _currentValue = value;
                _tween.Kill();
                _tween = Tween.Value(from, value, MathF.Abs(value - from) * duration, DrawRepeating).EndWith(this);
                break;
            case IProgressBar.Animation.Clamped:
                var way = MathF.Abs(share - CalculatePercent());
                _tween.Kill();
                _tween = FillImage.SizeTo(new Vector2(width, TotalSize.Y), way * duration);
                break;
            default:
                SetWidth(FillImage, width);
                break;
        }
    }

    public float CalculateWidth(float percent) => LeftPadding + percent * (TotalSize.X - LeftPadding);

    public float CalculatePercent() => TotalSize.X > 0 ? FillImage.SizeDelta.X / TotalSize.X : 0;

    protected override void OnCreate()
    {
        if (SetUpOnAwake)
            SetUp();
    }

    // What comes with its scene is created before the canvas has given anything a size.
    protected override void OnStart()
    {
        if (SetUpOnAwake && TotalSize.X <= 0)
            SetUp();
    }

    private void DrawRepeating(float value)
    {
        var width = CalculateWidth(value % 1);
        SetWidth(FillTargetImage, width);
        SetWidth(FillImage, width);
    }

    private void LayOut(Rect? fill)
    {
        if (fill is null)
            return;
        fill.AnchorMin = fill.AnchorMax = fill.Pivot = new Vector2(0, 0.5f);
        fill.SizeDelta = TotalSize;
        fill.Position = default;
    }

    private void SetWidth(Rect? fill, float width)
    {
        if (fill is not null)
            fill.SizeDelta = new Vector2(width, TotalSize.Y);
    }
}
