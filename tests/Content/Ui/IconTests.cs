/*
 * Paints each icon onto a transparent bitmap with a margin and judges it by its pixels, then
 * checks the two ways to look an icon up by name.
 */
using Kits;
using SkiaSharp;

namespace Torvik.Content.Ui.Tests;

public class IconTests
{
    [Fact]
    public void EveryIconDrawsAPictureInsideItsEdges()
    {
        Assert.All(
            Icons.All,
            icon =>
            {
                const int Edge = 10;
                using var bitmap = new SKBitmap(100 + 2 * Edge, 100 + 2 * Edge);
                using var canvas = new SKCanvas(bitmap);
                canvas.Translate(Edge, Edge);
                icon.Paint(canvas);
                canvas.Flush();

                var covered = bitmap.Pixels.Count(pixel => pixel.Alpha > 128);
                // The icon's own area is 100 by 100, so the bounds reject a nearly empty drawing
                // and one that floods the whole bitmap of 14400 pixels.
                Assert.InRange(covered, 1200, 10500);
                for (var i = 0; i < bitmap.Width; i++)
                {
                    Assert.Equal(0, bitmap.GetPixel(i, 1).Alpha);
                    Assert.Equal(0, bitmap.GetPixel(i, bitmap.Height - 2).Alpha);
                    Assert.Equal(0, bitmap.GetPixel(1, i).Alpha);
                    Assert.Equal(0, bitmap.GetPixel(bitmap.Width - 2, i).Alpha);
                }
            }
        );
    }

    [Theory]
    [InlineData("coin")]
    [InlineData("nest_egg")]
    [InlineData("NestEgg")]
    [InlineData("sunsalt")]
    [InlineData("goose_librarian")]
    public void IsFoundByName(string name) => Assert.NotNull(Icons.Set.Find(name));

    [Fact]
    public void AnUnknownNameIsAnErrorInCodeButNotInTexts()
    {
        Assert.Throws<ArgumentException>(() => Icons.Get("nothing"));
        Assert.Null(Icons.Set.Find("nothing"));
    }
}
