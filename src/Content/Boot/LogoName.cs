/*
 * Draws the name as seven vector letters that fade in and rise in turn. The outlines are scaled
 * once, when the type is first used, and kept; Draw then works out each letter's state from the
 * time alone, so any moment can be drawn without the ones before it. DrawLetter paints the dark
 * rim and the two-coloured face, and LogoSheen goes on top.
 */
using SkiaSharp;

namespace Torvik.Content.Boot;

/// <summary>The studio's name in letters cut like stones; each rises a moment after the one before.</summary>
internal static class LogoName
{
    private const float Height = 84;
    private const float Gap = 25;
    /// <summary>
    /// Seconds between the starts of two neighbours. The seventh letter begins at 6 * 0.055 = 0.33
    /// and is in place 0.42 later, at 0.75.
    /// </summary>
    private const float Delay = 0.055f;

    private static readonly Color Ink = Color.Hex(0x140E2C);
    private static readonly Color Top = Color.Hex(0xFFFBEF);
    private static readonly Color Low = Color.Hex(0xF3C98A);

    // In a box one high; the width comes first. Later outlines are holes.
    private static readonly (float Width, SKPath Path)[] Letters =
    [
        Cut(.96f, [0, 0, .27f, 0, .48f, .62f, .69f, 0, .96f, 0, .6f, 1, .36f, 1]),
        Cut(
            .7f,
            [
                0,
                .1f,
                .1f,
                0,
                .7f,
                0,
                .62f,
                .23f,
                .25f,
                .23f,
                .25f,
                .385f,
                .6f,
                .385f,
                .54f,
                .6f,
                .25f,
                .6f,
                .25f,
                .77f,
                .7f,
                .77f,
                .62f,
                1,
                .1f,
                1,
                0,
                .9f,
            ]
        ),
        Cut(.66f, [0, 0, .25f, 0, .25f, .77f, .66f, .77f, .58f, 1, .1f, 1, 0, .9f]),
        Cut(
            1.1f,
            [
                0,
                1,
                .08f,
                0,
                .32f,
                0,
                .55f,
                .44f,
                .78f,
                0,
                1.02f,
                0,
                1.1f,
                1,
                .85f,
                1,
                .81f,
                .46f,
                .61f,
                .84f,
                .49f,
                .84f,
                .29f,
                .46f,
                .25f,
                1,
            ]
        ),
        Cut(
            .98f,
            [.28f, 0, .7f, 0, .98f, .28f, .98f, .72f, .7f, 1, .28f, 1, 0, .72f, 0, .28f],
            [.37f, .23f, .25f, .37f, .25f, .63f, .37f, .77f, .61f, .77f, .73f, .63f, .73f, .37f, .61f, .23f]
        ),
        Cut(
            .84f,
            [0, 0, .58f, 0, .8f, .2f, .8f, .42f, .62f, .6f, .84f, 1, .56f, 1, .37f, .64f, .25f, .64f, .25f, 1, 0, 1],
            [.25f, .22f, .25f, .43f, .48f, .43f, .55f, .37f, .55f, .28f, .48f, .22f]
        ),
        Cut(
            .98f,
            [.36f, 0, .62f, 0, .98f, 1, .71f, 1, .64f, .8f, .34f, .8f, .27f, 1, 0, 1],
            [.49f, .32f, .41f, .58f, .57f, .58f]
        ),
    ];

    /// <summary>
    /// Static fields are set in the order they are written, so this has to stay below Letters. The
    /// widths add up to 6.22, which gives 6.22 * 84 + 25 * 6 = 672.48.
    /// </summary>
    private static readonly float FullWidth = Letters.Sum(letter => letter.Width * Height) + Gap * (Letters.Length - 1);

    /// <param name="middle">The middle of the whole name.</param>
    /// <param name="since">Seconds since the first letter began to rise.</param>
    public static void Draw(SKCanvas canvas, SKPoint middle, float since, float sheen)
    {
        if (since <= 0)
            return;

        var x = middle.X - FullWidth / 2;
        for (var i = 0; i < Letters.Length; i++)
        {
            var (width, path) = Letters[i];
            var begin = i * Delay;
            // The fade takes 0.16 seconds and the rise 0.42, so a letter is fully opaque while it
            // still moves.
            var shown = Film.Part(since, begin, begin + 0.16f);
            var risen = Film.Part(since, begin, begin + 0.42f, Ease.OutBack);
            if (shown > 0)
            {
                canvas.Save();
                // The path's origin is its upper left corner, hence the half height. A letter
                // starts 54 units below its place and reaches it when risen is 1.
                canvas.Translate(x, middle.Y - Height / 2 + 54 * (1 - risen));
                DrawLetter(canvas, path, shown);
                // The canvas has been moved to this letter, so the edges of the whole name are
                // given as seen from here: 0 and 672.48 for the first letter, -105.64 and 566.84
                // for the second. That way all letters share one span for the sheen.
                LogoSheen.Draw(canvas, path, sheen, middle.X - FullWidth / 2 - x, middle.X + FullWidth / 2 - x);
                canvas.Restore();
            }
            // Hidden letters take up their room too; otherwise the later ones would shift.
            x += width * Height + Gap;
        }
    }

    private static void DrawLetter(SKCanvas canvas, SKPath path, float alpha)
    {
        // Half of the stroke lies outside the outline, so 6.5 units of rim stay visible around the
        // face, and the gap of 25 leaves 12 between two rims.
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = 13,
            StrokeJoin = SKStrokeJoin.Round,
            Color = Ink.WithAlpha(alpha).ToSkia(),
        };
        // The same dark shape 5 units lower makes the rim thicker at the bottom.
        canvas.Save();
        canvas.Translate(0, 5);
        canvas.DrawPath(path, paint);
        canvas.Restore();
        canvas.DrawPath(path, paint);

        // The first colour holds down to 48 % of the height and the second begins at 52 %, so they
        // meet in a narrow band from about 40 to 44 units. Clamp carries the last colour on to the
        // bottom.
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, 0),
            new SKPoint(0, Height),
            [Top.WithAlpha(alpha).ToSkia(), Top.WithAlpha(alpha).ToSkia(), Low.WithAlpha(alpha).ToSkia()],
            [0, 0.48f, 0.52f],
            SKShaderTileMode.Clamp
        );
        paint.Style = SKPaintStyle.Fill;
        // The paint's alpha multiplies the shader's, which already contains the fade. With the
        // ink's colour left in place the fade would count twice.
        paint.Color = SKColors.White;
        paint.Shader = shader;
        canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// Each outline is a flat list of x and y in turn: .48, .62 becomes the point (40.32, 52.08).
    /// An odd count would throw while the type is being initialised.
    /// </summary>
    private static (float Width, SKPath Path) Cut(float width, params float[][] outlines)
    {
        // Even-odd filling makes an inner outline a hole whichever way round its points run.
        using var path = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        foreach (var outline in outlines)
            path.AddPoly([.. outline.Chunk(2).Select(pair => new SKPoint(pair[0] * Height, pair[1] * Height))]);
        return (width, path.Detach());
    }
}
