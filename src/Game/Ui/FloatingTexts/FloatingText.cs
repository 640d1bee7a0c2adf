namespace Torvik.Ui;

/// <summary>
/// A number or word that pops up over a point of the world, and goes back to its pool after a second.
/// </summary>
public sealed class FloatingText : GameObjectPoolItem
{
    public const float Duration = 1;

    private DynamicUiElement _element = null!;
    private Label _text = null!;
    private CanvasGroup _group = null!;
    private float _offset;
    private float _lift;
    private float _elapsed;
    private float _targetScale = 1;

    /// <summary>
    /// A curve over the seconds of its life. It gives the size from 0 to 1, and, less a half, the opacity.
    /// </summary>
    public required Curve AnimationCurve { get; init; }

    /// <summary>Canvas units by which it rises, over the seconds of its life.</summary>
    public Curve Rise { get; set; } = Curve.Linear((0, 0), (1, 0));

    public required Image IconImage { get; init; }

    /// <summary>The place of the point when the text was shown.</summary>
    [Runtime]
    public Vector3 TargetPosition { get; private set; }

    /// <param name="text">The text.</param>
    /// <param name="point">A point whose present place the text keeps.</param>
    /// <param name="color">The colour of the letters.</param>
    /// <param name="scale">The full size.</param>
    /// <param name="useIcon">True if the text has an icon. Without another icon, the last one is shown again.</param>
    /// <param name="icon">The icon beside the text.</param>
    /// <param name="above">The offset from the point, in the world.</param>
    public void Show(
        string text,
        Transform point,
        Color color,
        float scale = 1,
        bool useIcon = false,
        Sprite? icon = null,
        Vector3 above = default
    )
    {
        _targetScale = scale;
        _text.Color = color;
        _text.Text = text;
        TargetPosition = point.Position + above;
        (_offset, _lift) = FloatingTextsRoot.Instance?.NextPlace() ?? default;
        (_offset, _lift) = (_offset * scale, _lift * scale);
        _elapsed = 0;
        ShowIcon(useIcon, icon);
        Draw();
    }

    public override void Init(Action<GameObjectPoolItem> returning)
    {
        base.Init(returning);
        _element = Need<DynamicUiElement>();
        _text = GetInChildren<Label>(inactive: true)!;
        _group = Need<CanvasGroup>();
    }

    protected override void OnFrame()
    {
        Draw();
        _elapsed += Time.Delta;
        if (_elapsed >= Duration)
            ReturnObjectToPool();
    }

    private void ShowIcon(bool useIcon, Sprite? icon)
    {
        if (useIcon && icon == null)
            return;
        IconImage.Sprite = icon;
        IconImage.Color = useIcon ? Color.White : Color.White.WithAlpha(0);
    }

    private void Draw()
    {
        var strength = AnimationCurve.At(_elapsed);
        _element.UpdatePosition(TargetPosition + new Vector3(_offset, 0, 0));
        Rect.Position = new Vector2(0, Rise.At(_elapsed) + _lift);
        Transform.LocalScale = new Vector3(_targetScale * Math.Clamp(strength, 0, 1));
        _group.Alpha = strength + 0.5f;
    }
}
