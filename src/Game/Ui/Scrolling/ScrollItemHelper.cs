namespace Torvik.Ui;

/// <summary>
/// Changes a part of a <see cref="Scroll"/> with its distance from the middle of the view. Outside of any scroll, the
/// whole screen counts as the view.
/// </summary>
public abstract class ScrollItemHelper : Component
{
    private Scroll? _scroll;

    /// <summary>
    /// The distance at which the end value is reached, in widths of the view, or in heights if it only scrolls up and
    /// down.
    /// </summary>
    public float DistanceToEndValue { get; init; } = 1;

    protected override void OnCreate() => _scroll = GetInParents<Scroll>(inactive: true);

    protected override void OnLateFrame()
    {
        var (middle, length) = Measure();
        var away = (Rect.Middle - middle).Length() / MathF.Max(1, length);
        Show(Math.Clamp(1 - away / DistanceToEndValue, 0, 1));
    }

    /// <param name="nearness">The nearness: 1 in the middle, 0 from that distance on.</param>
    protected abstract void Show(float nearness);

    /// <summary>The middle and the length of the view, in pixels of the screen.</summary>
    private (Vector2 Middle, float Length) Measure()
    {
        if (_scroll is null)
            return (Display.Current.Pixels / 2, Display.Current.Pixels.X);

        var view = _scroll.Rect;
        var size = Vector2.Abs(view.ToScreen(view.Size) - view.ToScreen(default));
        return (view.Middle, _scroll.IsHorizontal ? size.X : size.Y);
    }
}

/// <summary>Changes the opacity.</summary>
public sealed class ScrollFadeItemHelper : ScrollItemHelper
{
    private CanvasGroup _canvasGroup = null!;

    /// <summary>The value far away.</summary>
    public float StartValue { get; init; }

    /// <summary>The value in the middle.</summary>
    public float EndValue { get; init; } = 1;

    protected override void OnCreate()
    {
        base.OnCreate();
        _canvasGroup = Get<CanvasGroup>() ?? GameObject.Add<CanvasGroup>();
    }

    protected override void Show(float nearness) => _canvasGroup.Alpha = float.Lerp(StartValue, EndValue, nearness);
}

/// <summary>Changes the size.</summary>
public sealed class ScrollScaleItemHelper : ScrollItemHelper
{
    /// <inheritdoc cref="ScrollFadeItemHelper.StartValue"/>
    public Vector3 StartValue { get; init; }

    /// <inheritdoc cref="ScrollFadeItemHelper.EndValue"/>
    public Vector3 EndValue { get; init; } = Vector3.One;

    protected override void Show(float nearness) => Transform.LocalScale = Vector3.Lerp(StartValue, EndValue, nearness);
}

/// <summary>Changes the rotation. Angles are in degrees.</summary>
public sealed class ScrollRotationItemHelper : ScrollItemHelper
{
    /// <inheritdoc cref="ScrollFadeItemHelper.StartValue"/>
    public Vector3 StartValue { get; init; }

    /// <inheritdoc cref="ScrollFadeItemHelper.EndValue"/>
    public Vector3 EndValue { get; init; }

    protected override void Show(float nearness) =>
        Transform.LocalAngles = Vector3.Lerp(StartValue, EndValue, nearness);
}
