namespace Engine;

/// <summary>Tweens of what is drawn in the world.</summary>
public static class RendererTweens
{
    public static Tween FadeTo(this SpriteRenderer target, float alpha, float seconds) =>
        Tween.To(
            target,
            static t => t.Color.A,
            static (t, value) => t.Color = t.Color.WithAlpha(value),
            alpha,
            seconds
        );
}
