/*
 * Writes a short film as a GIF, decodes it and compares one picture with what was drawn. Draw
 * paints each pixel from ColorAt, so the test can work out the expected colour of a pixel without
 * keeping the drawn pictures.
 */
using SkiaSharp;

namespace Kits.Tests;

public sealed class GifWriterTests
{
    private const int Size = 160;
    private const int Margin = 20;

    [Fact]
    public void WhatWasDrawnIsReadAgainPictureByPicture()
    {
        // Five pictures of .2 seconds make the one second that is expected below.
        var film = AnimatedPicture.Decode(GifWriter.Write(Size, 5, .2f, Draw))!;
        Assert.Equal((5, 1, Size), (film.FrameCount, film.Seconds, film.MostRows));

        using var shown = new SKBitmap(Size, Size);
        using var canvas = new SKCanvas(shown);
        // The moment .5 lies within the third picture, which lasts from .4 to .6, hence the time
        // .4 in ColorAt below.
        film.Draw(canvas, .5f);
        for (var y = 0; y < Size; y++)
        {
            // Draw starts at column Margin, so column 19 must stay fully transparent.
            Assert.Equal(0, shown.GetPixel(Margin - 1, y).Alpha);
            // Walks down the diagonal. Its first 20 pixels lie in the unpainted margin and are
            // skipped; for the rest, red and green together may be off by 8.
            var (drawn, read) = (ColorAt(y, y, .4f), shown.GetPixel(y, y));
            if (y >= Margin)
                Assert.InRange(Math.Abs(drawn.Red - read.Red) + Math.Abs(drawn.Green - read.Green), 0, 8);
        }
    }

    /// <summary>A colour that changes so much that the numbers for repeated rows are used up several times.</summary>
    private static SKColor ColorAt(int x, int y, float time) =>
        new((byte)(y / 16 * 16), (byte)(x * x * y % 11 % 5 * 40), (byte)(time * 250));

    private static void Draw(SKCanvas canvas, float time)
    {
        using var brush = new SKPaint();
        for (var y = 0; y < Size; y++)
        {
            for (var x = Margin; x < Size; x++)
            {
                brush.Color = ColorAt(x, y, time);
                canvas.DrawRect(x, y, 1, 1, brush);
            }
        }
    }
}
