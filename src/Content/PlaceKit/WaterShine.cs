namespace Torvik.Content.PlaceKit;

/// <summary>
/// Light on water, and what water throws on the walls beside it: thin bright lines that never keep still.
/// </summary>
public sealed class WaterShine : Effect
{
    private const int Lines = 3;
    private const int Bends = 4;

    /// <summary>World units from the eye, over the ground, within which players could see it.</summary>
    private const float Nearest = 6;
    private const float Farthest = 50;

    /// <summary>The places that shine. Each is about four units long and two across.</summary>
    public required IReadOnlyList<ShinyPlace> Places { get; init; }
    public Color Color { get; set; } = Color.Hex(0x8FE4FF);

    protected override void Draw(EffectBatch batch)
    {
        var origin = Transform.Position;
        var time = (float)(Time.Now % 1000);
        for (var i = 0; i < Places.Count; i++)
        {
            var way = Places[i].Middle + origin - batch.Eye;
            if (way.Z > Nearest && way.Z < Farthest && MathF.Abs(way.X) < 10 + way.Z * .55f)
                DrawLines(batch, Places[i], origin, time, i);
        }
    }

    private void DrawLines(EffectBatch batch, in ShinyPlace place, Vector3 origin, float time, int seed)
    {
        const float Length = 3.6f;
        const float Apart = .9f;
        const float Width = .13f;

        for (var line = 0; line < Lines; line++)
        {
            var chance = Noise.Hash(seed, line) * MathF.Tau;
            var brightness = MathF.Sin(time * .9f + chance);
            if (brightness <= .05f)
                continue;

            var color = Color.WithAlpha(brightness * place.Brightness);
            var before = Vector3.Zero;
            for (var bend = 0; bend < Bends; bend++)
            {
                var along = (bend / (Bends - 1f) - .5f) * Length + .5f * MathF.Sin(time * .4f + chance);
                var across = (line - 1) * Apart + .34f * MathF.Sin(time * 1.1f + bend * 1.9f + chance * 3);
                var here = origin + place.Middle + place.Along * along + place.Across * across;
                var half = place.Across * Width * (bend is 0 or Bends - 1 ? .2f : 1);
                if (bend > 0)
                    batch.Band(before - half, before + half, here + half, here - half, color, color, 1);
                before = here;
            }
        }
    }
}

/// <summary>A piece of water or wall that shines.</summary>
/// <param name="Along">The direction of its lines, of length 1.</param>
/// <param name="Across">The other direction of its surface, of length 1.</param>
/// <param name="Brightness">The brightness of its light, from 0 to 1.</param>
public readonly record struct ShinyPlace(Vector3 Middle, Vector3 Along, Vector3 Across, float Brightness);
