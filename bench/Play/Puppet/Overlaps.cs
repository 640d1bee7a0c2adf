using System.Text.RegularExpressions;
using SkiaSharp;
using Torvik.Content;
using Torvik.Dialogues;
using Torvik.Hero;
using Torvik.Ui;

namespace Bench.Play;

/// <summary>
/// Finds texts and buttons that are covered by something, and a player who is hidden. It uses what is drawn, so shapes,
/// fading and masks count. Things below a dark shade are meant to be covered.
/// </summary>
internal sealed partial class Overlaps : IDisposable
{
    /// <summary>Pixels of the window, along both sides, that are treated as one.</summary>
    private const int Cell = 4;

    /// <summary>
    /// The least covered part of a text or button. A smaller part is an ornament, or the space round letters.
    /// </summary>
    private const float LeastShare = .25f;

    /// <summary>The opacity from which on a graphic hides what is below it.</summary>
    private const float Opaque = .4f;

    /// <summary>
    /// The least part of the window that a shade covers. A shade that is so large and so dark wants all attention.
    /// </summary>
    private const float ShadeShare = .8f;
    private const float ShadeDarkness = .15f;

    /// <summary>The digger's height in world units.</summary>
    private const float Height = 1.8f;

    private readonly CanvasPainter _painter = new();
    private readonly List<(Graphic Graphic, int First)> _drawn = [];

    /// <summary>A copy of the atlas, as a graphics card would have it.</summary>
    private SKBitmap _pictures = new();

    /// <summary>Texts and buttons, and how many cells each has.</summary>
    private readonly List<Component> _readable = [];
    private readonly List<int> _sizes = [];
    private readonly Dictionary<(int Below, Component Above), int> _covered = [];

    /// <summary>The number of the text that is visible in each cell, or -1.</summary>
    private int[] _texts = [];
    private int[] _buttons = [];
    private int _columns;
    private int _rows;

    public Overlaps() =>
        _painter.Drawn += (graphic, first) =>
        {
            // The painter may have started again.
            while (_drawn.Count > 0 && _drawn[^1].First > first)
                _drawn.RemoveAt(_drawn.Count - 1);
            _drawn.Add((graphic, first));
        };

    /// <summary>
    /// Bars and numbers over the world and flying coins pass over each other all the time. Speech has to be readable.
    /// </summary>
    private static bool IsPassing(Graphic graphic) =>
        graphic is IconFlight or ParticleGraphic
        || graphic.GetInParents<SpeechBubble>() is null
            && (
                graphic.GetInParents<WorldSpaceUIElement>() is not null
                || graphic.GetInParents<WorldAnchor>() is not null
                || graphic.GetInParents<FloatingText>() is not null
                || graphic.GetInParents<Canvas>() is { IsInWorld: true }
            );

    public void Dispose()
    {
        _painter.Dispose();
        _pictures.Dispose();
    }

    public IEnumerable<Overlap> Find()
    {
        Look();
        return _covered
            .Where(pair => pair.Value >= LeastShare * _sizes[pair.Key.Below])
            .Select(pair => new Overlap(
                _readable[pair.Key.Below],
                pair.Key.Above,
                pair.Value / (float)_sizes[pair.Key.Below]
            ));
    }

    /// <summary>Writes a picture of the interface alone, as it was at the last look.</summary>
    /// <param name="marked">A control that gets a red frame.</param>
    public void Save(string path, Rect? marked)
    {
        var (atlas, window) = (_painter.Atlas, Display.Current.Pixels);
        using var surface = SKSurface.Create(new SKImageInfo((int)window.X, (int)window.Y));
        surface.Canvas.Clear(SKColors.SlateGray);
        using var shader = _pictures.ToShader();
        using var paint = new SKPaint();
        paint.Shader = shader;
        foreach (var run in _painter.Batch.Runs)
        {
            var corners = _painter.Batch.Vertices.Slice(run.First * 4, run.Count * 4).ToArray();
            // Other textures than the atlas are drawn as plain areas.
            var points = Array.ConvertAll(
                corners,
                corner => (run.Texture is null ? new Vector2(corner.U, corner.V) : atlas.White) * atlas.Size
            );
            int[] order = [.. Enumerable.Range(0, corners.Length / 4 * 6).Select(static i => i / 6 * 4 + Turn[i % 6])];
            surface.Canvas.DrawVertices(
                SKVertexMode.Triangles,
                Array.ConvertAll(order, i => new SKPoint(corners[i].X, corners[i].Y)),
                Array.ConvertAll(order, i => new SKPoint(points[i].X, points[i].Y)),
                Array.ConvertAll(order, i => ColorOf(corners[i].Color)),
                SKBlendMode.Modulate,
                null,
                paint
            );
        }
        if (marked is not null)
        {
            using var frame = new SKPaint();
            (frame.Color, frame.IsStroke, frame.StrokeWidth) = (SKColors.Red, true, 2);
            var (a, b) = (
                marked.ToScreen(-marked.Pivot * marked.Size),
                marked.ToScreen((Vector2.One - marked.Pivot) * marked.Size)
            );
            surface.Canvas.DrawRect(new SKRect(a.X, a.Y, b.X, b.Y).Standardized, frame);
        }
        using var picture = surface.Snapshot();
        using var file = File.Create(path);
        picture.Encode(SKEncodedImageFormat.Png, 100).SaveTo(file);
    }

    /// <summary>Two triangles of four corners.</summary>
    private static ReadOnlySpan<int> Turn => [0, 1, 2, 0, 2, 3];

    private static SKColor ColorOf(uint premultiplied)
    {
        var alpha = premultiplied >> 24;
        return new(Part(0), Part(8), Part(16), (byte)alpha);
        byte Part(int shift) => (byte)(alpha == 0 ? 0 : Math.Min(255, (premultiplied >> shift & 255) * 255 / alpha));
    }

    private void Look()
    {
        var window = Display.Current.Pixels;
        (_columns, _rows) = ((int)window.X / Cell, (int)window.Y / Cell);
        (_texts, _buttons) = (new int[_columns * _rows], new int[_columns * _rows]);
        Forget();
        _drawn.Clear();
        _readable.Clear();
        _sizes.Clear();
        _covered.Clear();
        _painter.Paint(Canvases.Current);
        Follow(_painter.Atlas);

        if (
            PlayerFacade.Instance is { } player
            && UiAnimStateMachine.CurrentState == ScreenStates.Gameplay
            && !InputState.Current.IsChoosing
        )
            Stand(player);
        var batch = _painter.Batch;
        for (var i = 0; i < _drawn.Count; i++)
        {
            var (graphic, first) = _drawn[i];
            var end = i + 1 < _drawn.Count ? _drawn[i + 1].First : batch.Quads;
            if (first == end || IsPassing(graphic))
                continue;
            var text = graphic is Label ? NumberOf(graphic) : -1;
            var button = graphic.GetInParents<Button>() is { IsUsable: true } control ? NumberOf(control) : -1;
            for (var quad = first; quad < end; quad++)
                Draw(graphic, text, button, batch.Vertices.Slice(quad * 4, 4));
        }
    }

    private void Follow(Atlas atlas)
    {
        if (_pictures.Width != atlas.Size)
        {
            _pictures.Dispose();
            _pictures = new SKBitmap(atlas.Size, atlas.Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        }
        using var canvas = new SKCanvas(_pictures);
        using var paint = new SKPaint();
        paint.BlendMode = SKBlendMode.Src;
        foreach (var (x, y, picture) in atlas.Changes)
            canvas.DrawBitmap(picture, x, y, SKSamplingOptions.Default, paint);
        atlas.ForgetChanges();
    }

    /// <summary>Enters the player below everything else. He has to be as visible as any text.</summary>
    private void Stand(PlayerFacade player)
    {
        var feet = Camera.Main!.ToScreen(player.Transform.Position).AsXY();
        var head = Camera.Main.ToScreen(player.Transform.Position + new Vector3(0, Height, 0)).AsXY();
        var breadth = MathF.Abs(feet.Y - head.Y) / 4;
        var (left, right) = Cells(feet.X - breadth, feet.X + breadth, _columns);
        var (top, bottom) = Cells(head.Y, feet.Y, _rows);
        var number = NumberOf(player);
        for (var y = top; y < bottom; y++)
        for (var x = left; x < right; x++)
            Cover(ref _texts[y * _columns + x], number, player);
    }

    private void Forget()
    {
        Array.Fill(_texts, -1);
        Array.Fill(_buttons, -1);
    }

    private int NumberOf(Component readable)
    {
        var known = _readable.LastIndexOf(readable);
        if (known >= 0)
            return known;
        _readable.Add(readable);
        _sizes.Add(0);
        return _readable.Count - 1;
    }

    private void Draw(Graphic graphic, int text, int button, ReadOnlySpan<CanvasVertex> corners)
    {
        var (from, to) = (corners[0], corners[2]);
        var (left, right) = Cells(from.X, to.X, _columns);
        var (top, bottom) = Cells(from.Y, to.Y, _rows);
        var tint = (from.Color >> 24) / 255f;
        if (text < 0 && tint > ShadeDarkness && (right - left) * (bottom - top) > ShadeShare * _columns * _rows)
            Forget();
        else if (tint > Opaque)
            for (var y = top; y < bottom; y++)
            for (var x = left; x < right; x++)
            {
                var share = new Vector2(
                    ((x + .5f) * Cell - from.X) / (to.X - from.X),
                    ((y + .5f) * Cell - from.Y) / (to.Y - from.Y)
                );
                // The whole field of a letter counts, because it can't be read with another letter between its strokes.
                if (text < 0 && tint * OpacityAt(from, to, share) < Opaque)
                    continue;
                Cover(ref _texts[y * _columns + x], text, graphic);
                Cover(ref _buttons[y * _columns + x], button, button < 0 ? graphic : _readable[button]);
            }
    }

    private static (int From, int To) Cells(float a, float b, int count) =>
        (
            Math.Clamp((int)MathF.Round(MathF.Min(a, b) / Cell), 0, count),
            Math.Clamp((int)MathF.Round(MathF.Max(a, b) / Cell), 0, count)
        );

    private void Cover(ref int seen, int number, Component above)
    {
        if (seen == number)
            return;
        if (seen >= 0)
            _covered[(seen, above)] = _covered.GetValueOrDefault((seen, above)) + 1;
        seen = number;
        if (number >= 0)
            _sizes[number]++;
    }

    private float OpacityAt(in CanvasVertex from, in CanvasVertex to, Vector2 share)
    {
        var size = _pictures.Width;
        var x = (int)(float.Lerp(from.U, to.U, share.X) * size);
        var y = (int)(float.Lerp(from.V, to.V, share.Y) * size);
        return _pictures.GetPixel(Math.Clamp(x, 0, size - 1), Math.Clamp(y, 0, size - 1)).Alpha / 255f;
    }
}

/// <param name="Share">The part of the lower one that is covered.</param>
internal sealed partial record Overlap(Component Below, Component Above, float Share)
{
    /// <summary>A text that is the same for all things of one kind.</summary>
    public string Kind { get; } = $"{Name(Below)} under {Name(Above)}";

    public override string ToString() => $"{Share:0%} of {Kind} ({TextOf(Below)} | {TextOf(Above)})";

    private static string? TextOf(Component part) => part.GameObject.GetAllInChildren<Label>().FirstOrDefault()?.Text;

    private static string Name(Component part) => Digits().Replace(part.GameObject.Path, "#");

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Digits();
}
