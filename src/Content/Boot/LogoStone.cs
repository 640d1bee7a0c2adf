/*
 * Builds a stone of 33 triangles between an outer ring, an inner ring and a core, and draws it for
 * any moment of the film. Until the hit the shards lie in their places, with a dark outline behind
 * them and glowing veins on top. Afterwards they fly apart, spin, fall and shrink. The constructor
 * makes the shapes once; Draw changes none of them.
 */
using SkiaSharp;

namespace Torvik.Content.Boot;

/// <summary>The stone of the logo: facets that fit together until it is hit.</summary>
internal sealed class LogoStone
{
    /// <summary>
    /// Both rings have this many corners. The veins use corner 9 of the outer ring, so fewer than
    /// 10 would throw in the constructor.
    /// </summary>
    private const int Corners = 11;
    private const float FlightSeconds = 1.1f;

    private static readonly Color Shadow = Color.Hex(0x4A3F5E);
    private static readonly Color Middle = Color.Hex(0x84778A);
    private static readonly Color Lit = Color.Hex(0xD2C3CA);
    private static readonly Color Rim = Color.Hex(0xFFC27A);
    private static readonly Color Ink = Color.Hex(0x17122B);
    private static readonly Color Vein = Color.Hex(0xFFB02E);

    private readonly List<Shard> _shards = [];
    private readonly SKPath _outline;
    private readonly SKPath _veins;

    /// <summary>
    /// Shape is stored relative to Middle, so that a shard turns and shrinks about its own centre.
    /// </summary>
    private sealed record Shard(SKPath Shape, SKPoint Middle, Color Color, SKPoint Way, float Spin);

    public LogoStone()
    {
        // Rings and facets draw from this one generator in turn, so an added or moved draw
        // reshapes what comes after it.
        var random = new Random(21);
        var outer = Ring(random, 176, 0.09f, 0);
        // The shift of half a step puts the inner corners between the outer ones, which gives the
        // strip of triangles its zigzag.
        var inner = Ring(random, 102, 0.14f, 0.5f);
        _outline = Film.Polygon(outer);
        var core = new SKPoint(-14, -20);
        for (var i = 0; i < Corners; i++)
        {
            // After corner 10 comes corner 0 again, which closes the ring.
            var next = (i + 1) % Corners;
            Add(random, outer[i], outer[next], inner[i]);
            Add(random, outer[next], inner[next], inner[i]);
            Add(random, inner[i], inner[next], core);
        }
        using var veins = new SKPathBuilder();
        // These corners follow edges that facets share, so the veins look like cracks between
        // them.
        veins.AddPoly([outer[9], inner[8], core, inner[5], outer[5]], close: false);
        veins.AddPoly([core, inner[1], outer[1]], close: false);
        _veins = veins.Detach();
    }

    public void Draw(SKCanvas canvas, SKPoint at, float seconds, float hit)
    {
        // Stays 0 until the hit, so the formulas below also give the stone at rest.
        var since = MathF.Max(0, seconds - hit);
        if (since >= FlightSeconds)
            return;

        var arrival = Film.Part(seconds, 0, 0.28f);
        using var paint = new SKPaint { IsAntialias = true };
        using var edge = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 17,
            StrokeJoin = SKStrokeJoin.Round,
            Color = Ink.WithAlpha(arrival).ToSkia(),
        };
        // Comes before the facets, which cover the inner half of the wide edge and leave the outer
        // half as a border.
        if (since <= 0)
            DrawWhole(canvas, at, edge, arrival);
        edge.StrokeWidth = 1.6f;
        foreach (var shard in _shards)
        {
            // Full size for 0.15 seconds, then down to nothing at FlightSeconds, so the early
            // return above cuts off no visible shard.
            var left = 1 - Film.Part(since, 0.15f, FlightSeconds, Ease.InQuad);
            canvas.Save();
            // The last term is the fall: 46 units after 0.2 seconds.
            canvas.Translate(
                at.X + shard.Middle.X + shard.Way.X * since,
                at.Y + shard.Middle.Y + shard.Way.Y * since + 1150 * since * since
            );
            canvas.RotateDegrees(shard.Spin * since);
            canvas.Scale(left);
            // The rim colour is strongest right after the hit, with a share of 0.4, and is down to
            // 0.22 after 0.1 seconds.
            var glow = since > 0 ? 0.4f * MathF.Exp(-since * 6) : 0;
            paint.Color = Color.Lerp(Ink, Color.Lerp(shard.Color, Rim, glow), arrival).ToSkia();
            edge.Color = paint.Color;
            canvas.DrawPath(shard.Shape, paint);
            canvas.DrawPath(shard.Shape, edge);
            canvas.Restore();
        }
        if (since <= 0)
            DrawVeins(canvas, at, edge, Film.Part(seconds, 0.1f, hit, Ease.InQuad));
    }

    private void DrawWhole(SKCanvas canvas, SKPoint at, SKPaint edge, float arrival)
    {
        using var shadow = new SKPaint { IsAntialias = true, Color = Ink.WithAlpha(0.55f * arrival).ToSkia() };
        canvas.DrawOval(at.X, at.Y + 178, 215, 26, shadow);
        canvas.Save();
        canvas.Translate(at.X, at.Y);
        canvas.DrawPath(_outline, edge);
        canvas.Restore();
    }

    /// <summary>Veins that already glow inside the stone.</summary>
    private void DrawVeins(SKCanvas canvas, SKPoint at, SKPaint edge, float strength)
    {
        canvas.Save();
        canvas.Translate(at.X, at.Y);
        // From wide and faint to narrow and full, so that the passes add up to a soft glow around
        // a bright line.
        foreach (var (width, alpha) in ((float, float)[])[(16, 0.18f), (8, 0.35f), (3.2f, 1)])
        {
            edge.StrokeWidth = width;
            edge.Color = Vein.WithAlpha(alpha * strength).ToSkia();
            canvas.DrawPath(_veins, edge);
        }
        canvas.Restore();
    }

    private static SKPoint[] Ring(Random random, float radius, float rough, float shift)
    {
        var ring = new SKPoint[Corners];
        for (var i = 0; i < Corners; i++)
        {
            // A step is about 32.7 degrees and the random part stays below a quarter of it, so
            // corners keep their order and the ring can't cross itself.
            var angle = (i + shift + 0.25f * random.NextSingle()) * MathF.Tau / Corners;
            var point = Film.At(default, angle, radius * (1 + rough * (2 * random.NextSingle() - 1)));
            ring[i] = new SKPoint(point.X * 1.12f, point.Y * 0.94f);
        }
        return ring;
    }

    /// <summary>Facets that look up and to the left are lit.</summary>
    private void Add(Random random, SKPoint a, SKPoint b, SKPoint c)
    {
        var middle = new SKPoint((a.X + b.X + c.X) / 3, (a.Y + b.Y + c.Y) / 3);
        // Keeps the division below from failing for a facet whose middle lies at the origin.
        var length = MathF.Max(1, middle.Length);
        // Y grows downwards, so up and left are negative: a middle at (-100, -100) gets about
        // 0.98, give or take 0.08, and is nearly Lit.
        var light = 0.5f - (0.55f * middle.X + 0.85f * middle.Y) / 290 + 0.16f * (random.NextSingle() - 0.5f);
        var color = light < 0.5f ? Color.Lerp(Shadow, Middle, light * 2) : Color.Lerp(Middle, Lit, light * 2 - 1);
        // Shards leave the centre at 420 to 940 units a second, with an upward push of 260 on top.
        var speed = 420 + 520 * random.NextSingle();
        _shards.Add(
            new Shard(
                Film.Polygon(a - middle, b - middle, c - middle),
                middle,
                color,
                new SKPoint(middle.X / length * speed, middle.Y / length * speed - 260),
                (random.NextSingle() - 0.5f) * 900
            )
        );
    }
}
