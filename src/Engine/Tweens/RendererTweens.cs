namespace Engine;

/// <summary>Tweens of what is drawn in the world.</summary>
public static class RendererTweens
{
    /// <summary>Takes the object out of the picture (0) or brings it back (1).</summary>
    public static Tween FadeTo(this MeshRenderer target, float visibility, float seconds) =>
        Tween.To(target, static t => t.Visibility, static (t, value) => t.Visibility = value, visibility, seconds);

    public static Tween TintTo(this MeshRenderer target, Color tint, float seconds) =>
        Tween.To(target, static t => t.Tint, static (t, value) => t.Tint = value, tint, seconds);

    public static Tween FadeTo(this SpriteRenderer target, float alpha, float seconds) =>
        Tween.To(
            target,
            static t => t.Color.A,
            static (t, value) => t.Color = t.Color.WithAlpha(value),
            alpha,
            seconds
        );
}
