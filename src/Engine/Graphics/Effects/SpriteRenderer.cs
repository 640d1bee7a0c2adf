namespace Engine;

/// <summary>
/// A drawn picture that stands in the world and turns to the eye: marks over heads, map symbols, lens flares.
/// </summary>
public sealed class SpriteRenderer : Effect
{
    public Sprite? Sprite { get; set; }
    public Color Color { get; set; } = Color.White;

    /// <summary>Half its width in world units.</summary>
    public float Size { get; set; } = 1;

    /// <summary>How it is drawn: 1 adds light, 0 covers like paint.</summary>
    public float Added { get; set; }

    /// <summary>False if it keeps its own turn, like a sign on a wall.</summary>
    public bool FacesEye { get; set; } = true;

    protected internal override void Draw(EffectBatch batch)
    {
        if (Sprite is null)
            return;

        var at = Transform.Position;
        var size = Size * Transform.Scale.X;
        var x = (FacesEye ? batch.EyeRight : Transform.Right) * size;
        var y = (FacesEye ? batch.EyeUp : Transform.Up) * (size * Sprite.Size.Y / Sprite.Size.X);
        batch.Picture(Sprite, at - x - y, at + x - y, at + x + y, at - x + y, Color, Added);
    }
}
