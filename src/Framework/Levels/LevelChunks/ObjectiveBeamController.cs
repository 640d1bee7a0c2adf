namespace Velmora.Levels.LevelChunks;

/// <summary>A pillar of light over a goal. It pulses, and two layers of streaks run through it.</summary>
public sealed class ObjectiveBeamController : Effect
{
    private const int Streaks = 5;

    private Vector2 _offset1;
    private Vector2 _offset2;

    public Color BeamColor { get; set; } = new(.2f, .8f, 1, 1);

    public float Height { get; set; } = 14;
    public float Radius { get; set; } = 1.6f;

    /// <summary>The part of the light that is in the second layer of streaks.</summary>
    public float LayerBlend { get; set; } = .5f;

    /// <summary>The part of its width over which its sides fade.</summary>
    public float EdgeFade { get; set; } = .15f;

    /// <summary>The speed of the pulse, in radians a second.</summary>
    public float PulseSpeed { get; set; } = 2;
    public float PulseMinAlpha { get; set; } = .3f;
    public float PulseMaxAlpha { get; set; } = 1;

    /// <summary>The direction in which the streaks run: round the pillar and up.</summary>
    public Vector2 ScrollDir1 { get; set; } = new(0, 1);

    /// <summary>The speed of the streaks, in heights of the pillar a second.</summary>
    public float ScrollSpeed1 { get; set; } = .3f;
    public Vector2 ScrollDir2 { get; set; } = new(.15f, .2f);
    public float ScrollSpeed2 { get; set; } = .2f;

    protected override void OnEnable()
    {
        base.OnEnable();
        _offset1 = _offset2 = default;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        _offset1 = Scroll(_offset1, ScrollDir1, ScrollSpeed1);
        _offset2 = Scroll(_offset2, ScrollDir2, ScrollSpeed2);
    }

    protected override void Draw(EffectBatch batch)
    {
        var beat = Math.Clamp((MathF.Sin((float)(Time.Now * PulseSpeed % MathF.Tau)) + 1) / 2, 0, 1);
        var alpha = float.Lerp(PulseMinAlpha, PulseMaxAlpha, beat);
        var foot = Transform.Position;
        var top = foot + new Vector3(0, Height, 0);
        // Several pillars are drawn one in the other, so that the sides are soft.
        for (var width = 1f; width > .2f; width -= .25f + EdgeFade)
            DrawBand(batch, foot, top, Radius * width, BeamColor.WithAlpha(alpha * .22f));
        DrawLayer(batch, _offset1, alpha * (1 - LayerBlend));
        DrawLayer(batch, _offset2, alpha * LayerBlend);
        batch.FloorDisc(foot + new Vector3(0, .06f, 0), Radius * 1.3f, BeamColor.WithAlpha(alpha * .7f), added: 1);
    }

    private static Vector2 Scroll(Vector2 offset, Vector2 direction, float speed)
    {
        offset += Vector2.Normalize(direction) * (speed * Time.Delta);
        return new(offset.X - MathF.Floor(offset.X), offset.Y - MathF.Floor(offset.Y));
    }

    private static void DrawBand(EffectBatch batch, Vector3 from, Vector3 to, float radius, Color color)
    {
        var side = batch.SideOf(from, to) * radius;
        batch.Band(from - side, from + side, to + side, to - side, color, color.WithAlpha(0), added: 1);
    }

    private void DrawLayer(EffectBatch batch, Vector2 offset, float alpha)
    {
        for (var i = 0; i < Streaks; i++)
        {
            var (sine, cosine) = MathF.SinCos((i / (float)Streaks + offset.X) * MathF.Tau);
            var height = (i * .37f + offset.Y) % 1;
            var from = Transform.Position + new Vector3(sine * Radius * .7f, height * Height, cosine * Radius * .7f);
            var color = Color.Lerp(BeamColor, Color.White, .4f).WithAlpha(alpha * (1 - height));
            batch.Streak(from, from + new Vector3(0, Height * .2f, 0), .12f, color);
        }
    }
}
