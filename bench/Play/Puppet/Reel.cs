using System.Globalization;
using Engine.Desktop;
using Raylib_cs;
using SkiaSharp;

namespace Bench.Play;

/// <summary>
/// Compares each picture of a game with those right before and after it. Players notice at once when something flashes,
/// jumps or is gone for a moment, but nobody finds that in pictures that are seconds apart. Not everything that this
/// reports is wrong. A blow is quick, too.
/// </summary>
internal sealed class Reel : IDrawLayer
{
    /// <summary>The side of a square in pixels. Pictures are compared by the mean colours of such squares.</summary>
    private const int Square = 4;

    /// <summary>The number of pictures on a strip. The reported moment is in the middle.</summary>
    private const int StripLength = 6;

    /// <summary>The number of changed squares from which on players see it.</summary>
    private const int FewestSquares = 40;

    /// <summary>The least difference of a square, for three channels together, of 765.</summary>
    private const float PlainDifference = 45;

    /// <summary>
    /// The least part of changed squares in the area around a flash. If fewer have changed, they are the edges of
    /// something that moves.
    /// </summary>
    private const float LeastDensity = .12f;

    private const int FramesBetweenFlashes = 12;

    /// <summary>The most reports about one kind of thing.</summary>
    private const int MostOfAKind = 4;

    private static readonly char[] Digits = [.. " 0123456789"];

    private readonly PictureFolder _folder;
    private readonly Movements _movements;
    private readonly Dictionary<string, int> _told = [];
    private readonly List<string> _news = [];
    private readonly List<Frame> _strip = [];
    private int _frames;
    private int _strips;
    private int _lastFlash = -FramesBetweenFlashes;
    private (int Frame, string Name)? _due;

    private sealed record Frame(int Number, int Width, int Height, byte[] Pixels, Vector3[] Squares);

    /// <param name="folder">The folder for the strips of pictures. It is emptied first.</param>
    public Reel(Game game, string folder)
    {
        _folder = new(folder);
        _movements = new(game, Tell);
    }

    /// <summary>Draws after all other layers.</summary>
    public int Order => 1000;

    /// <summary>Returns what was found since the last call.</summary>
    public string TakeNews()
    {
        var news = string.Join('\n', _news);
        _news.Clear();
        return news;
    }

    public void Draw(Vector2 pixels)
    {
        _frames++;
        Take((int)pixels.X, (int)pixels.Y);
        if (_due is { } due && _frames >= due.Frame)
        {
            Save(due.Name);
            _due = null;
        }
        FindFlash(1);
        FindFlash(2);
        _movements.Compare();
    }

    private unsafe void Take(int width, int height)
    {
        Rlgl.DrawRenderBatchActive();
        var data = Rlgl.ReadScreenPixels(width, height);
        var pixels = new ReadOnlySpan<byte>(data, width * height * 4).ToArray();
        Raylib.MemFree(data);
        // Pictures of different sizes can't be compared.
        if (_strip.Count > 0 && (_strip[0].Width, _strip[0].Height) != (width, height))
            _strip.Clear();
        if (_strip.Count == StripLength)
            _strip.RemoveAt(0);
        _strip.Add(new(_frames, width, height, pixels, Blur(pixels, width, height)));
    }

    private static Vector3[] Blur(byte[] pixels, int width, int height)
    {
        var (columns, rows) = (width / Square, height / Square);
        var squares = new Vector3[columns * rows];
        for (var y = 0; y < rows * Square; y++)
        for (var x = 0; x < columns * Square; x++)
        {
            var at = ((y * width) + x) * 4;
            squares[(y / Square * columns) + (x / Square)] += new Vector3(pixels[at], pixels[at + 1], pixels[at + 2]);
        }
        for (var i = 0; i < squares.Length; i++)
            squares[i] /= Square * Square;
        return squares;
    }

    /// <summary>Finds areas that differ both from the pictures before and after them.</summary>
    /// <param name="length">The number of frames for which the area was different.</param>
    private void FindFlash(int length)
    {
        if (_strip.Count < length + 2 || _frames - _lastFlash < FramesBetweenFlashes)
            return;
        var (before, first, last, after) = (
            _strip[^(length + 2)].Squares,
            _strip[^(length + 1)].Squares,
            _strip[^2].Squares,
            _strip[^1].Squares
        );
        var columns = _strip[^1].Width / Square;
        var (count, from, to) = (0, new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i < after.Length; i++)
        {
            var change = MathF.Min(Difference(before[i], first[i]), Difference(after[i], last[i]));
            if (change < PlainDifference || Difference(before[i], after[i]) > .3f * change)
                continue;
            count++;
            var place = new Vector2(i % columns, i / columns);
            (from, to) = (Vector2.Min(from, place), Vector2.Max(to, place));
        }
        var area = (to.X - from.X + 1) * (to.Y - from.Y + 1);
        if (count < FewestSquares || count < LeastDensity * area)
            return;
        _lastFlash = _frames;
        Tell("flash", "", $"{length} frames long, at {from * Square:0} to {(to + Vector2.One) * Square:0}");
    }

    private static float Difference(Vector3 one, Vector3 other)
    {
        var difference = Vector3.Abs(one - other);
        return difference.X + difference.Y + difference.Z;
    }

    /// <param name="kind">The kind of thing. Numbers at its end are left out.</param>
    private void Tell(string what, string kind, string how)
    {
        kind = $"{what} {kind.TrimEnd(Digits)}".TrimEnd();
        var count = _told[kind] = _told.GetValueOrDefault(kind) + 1;
        if (count > MostOfAKind)
            return;
        var name = $"{_strips++:000}";
        _news.Add(
            string.Create(
                CultureInfo.InvariantCulture,
                $"{name} after {Time.RealNow:0.00} s, frame {_frames}: {kind} {how}"
            )
        );
        // The strip is written two frames later, so that it shows what follows. Several finds of one moment share their
        // strip.
        _due ??= (_frames + 2, name);
    }

    private void Save(string name)
    {
        var (width, height) = (_strip[^1].Width, _strip[^1].Height);
        using var surface = SKSurface.Create(new SKImageInfo(2 * width, StripLength / 2 * height));
        using var paint = new SKPaint { Color = SKColors.Yellow };
        using var font = new SKFont(SKTypeface.Default, 14);
        for (var i = 0; i < _strip.Count; i++)
        {
            using var picture = SKImage.FromPixelCopy(
                new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque),
                _strip[i].Pixels
            );
            var (x, y) = (i % 2 * width, i / 2 * height);
            surface.Canvas.DrawImage(picture, x, y, SKSamplingOptions.Default);
            surface.Canvas.DrawText($"{_strip[i].Number}", x + 4, y + 16, SKTextAlign.Left, font, paint);
        }
        _folder.Save(surface, name);
    }
}
