namespace Torvik.Ui;

/// <summary>
/// A bar that changes the width of two rectangles: the fill moves slowly, the target behind it jumps to the value.
/// </summary>
public class RectProgressBar : Component, IProgressBar
{
    private Tween _tween;
    private float _currentValue;
    private float? _valueBeforeSetUp;

    public required Rect FillImage { get; init; }

    /// <summary>The target behind the fill, which jumps to the value.</summary>
    public Rect? FillTargetImage { get; init; }

    /// <summary>The rectangle that gives the full size; null for its own.</summary>
    public Rect? Container { get; set; }

    /// <summary>The width of an empty bar.</summary>
    public float LeftPadding { get; set; }

    public bool SetUpOnAwake { get; set; } = true;

    [Runtime]
    public Vector2 TotalSize { get; private set; }

    public float Height => TotalSize.Y;

    /// <summary>Takes the size of the container, and fits both fills to it.</summary>
    public void SetUp()
    {
        // The fill was on its way to a width of the old size.
        _tween.Kill();
        TotalSize = (Container ?? Rect).Size;
        LayOut(FillTargetImage);
        LayOut(FillImage);
        if (_valueBeforeSetUp is not { } value)
            return;
        _valueBeforeSetUp = null;
        SetFill(value, IProgressBar.Animation.None, 0);
    }

    /// <param name="value">The value; 1 is a full bar.</param>
    /// <param name="animation">How it gets there.</param>
    /// <param name="duration">Seconds that a whole bar would take.</param>
    public virtual void SetFill(float value, IProgressBar.Animation animation, float duration)
    {
        // A bar that is hidden at first has no size yet.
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

    // A bar that comes with its scene is created before the canvas has set any sizes.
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
