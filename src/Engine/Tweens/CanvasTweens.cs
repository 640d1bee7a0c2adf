namespace Engine;

/// <summary>Tweens of what is seen on a canvas.</summary>
public static class CanvasTweens
{
    public static Tween FadeTo(this CanvasGroup target, float alpha, float seconds) =>
        Tween.To(target, static t => t.Alpha, static (t, value) => t.Alpha = value, alpha, seconds);

    /// <summary>Changes only the opacity. Other code may change the colour meanwhile.</summary>
    public static Tween FadeTo(this Graphic target, float alpha, float seconds) =>
        Tween.To(
            target,
            static t => t.Color.A,
            static (t, value) => t.Color = t.Color.WithAlpha(value),
            alpha,
            seconds
        );

    public static Tween ColorTo(this Graphic target, Color color, float seconds) =>
        Tween.To(target, static t => t.Color, static (t, value) => t.Color = value, color, seconds);

    /// <param name="amount">The share of the image that is shown, 0 to 1.</param>
    public static Tween FillTo(this Image target, float amount, float seconds) =>
        Tween.To(target, static t => t.Amount, static (t, value) => t.Amount = value, amount, seconds);

    /// <summary>Moves to a position in canvas units from the anchors.</summary>
    public static Tween MoveTo(this Rect target, Vector2 position, float seconds) =>
        Tween
            .To(target, static t => t.Position, static (t, value) => t.Position = value, position, seconds)
            .EndWith(target.GameObject);

    public static Tween MoveYTo(this Rect target, float y, float seconds) =>
        Tween
            .To(
                target,
                static t => t.Position.Y,
                static (t, value) => t.Position = t.Position with { Y = value },
                y,
                seconds
            )
            .EndWith(target.GameObject);

    public static Tween SizeTo(this Rect target, Vector2 size, float seconds) =>
        Tween
            .To(target, static t => t.SizeDelta, static (t, value) => t.SizeDelta = value, size, seconds)
            .EndWith(target.GameObject);
}
