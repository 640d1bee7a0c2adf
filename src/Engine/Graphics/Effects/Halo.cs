namespace Engine;

/// <summary>The glow in the air round a flame, a lamp or an eye.</summary>
public sealed class Halo : Effect
{
    public Color Color { get; set; } = Color.Hex(0xFF6A1C);

    /// <summary>How bright it is, up to 1; 0 is off.</summary>
    public float Brightness { get; set; } = .26f;
    public float Radius { get; set; } = 2.6f;

    /// <summary>How much it flickers, 0 to 1.</summary>
    public float Flicker { get; set; }

    protected internal override void Draw(EffectBatch batch)
    {
        if (Brightness <= 0)
            return;

        var time = (float)(Time.Now % 1000) + GameObject.Id % 17;
        var flicker = 1 - Flicker * (.5f + .3f * MathF.Sin(time * 11) + .2f * MathF.Sin(time * 23));
        batch.Puff(Transform.Position, Radius * flicker, Color.WithAlpha(Brightness), 1);
    }
}
