using SkiaSharp;

namespace Engine;

/// <summary>
/// Turns the canvases into quads and an atlas. Needs no window: the desktop only uploads and draws the outcome.
/// </summary>
public sealed class CanvasPainter(int atlasSize = 2048) : IDisposable
{
    /// <summary>Pixels on a side. Every graphics card of the last fifteen years can take this size.</summary>
    private const int LargestAtlas = 8192;

    /// <summary>
    /// Frames for which a crowded atlas is normal: when one screen makes room for the next, both are there for a frame
    /// or two.
    /// </summary>
    private const int FramesOfChange = 10;

    private static readonly Area Everywhere = new(-1e6f, -1e6f, 1e6f, 1e6f);
    private readonly Dictionary<(Sprite Sprite, int Width), AtlasRegion> _sprites = [];
    private object? _generation;
    private int _crowdedFrames;
    private int _screens;

    public Atlas Atlas { get; private set; } = new(atlasSize);

    /// <summary>Raised with each part and its first quad. It tells what lies over what.</summary>
    public event Action<Graphic, int>? Drawn;

    /// <summary>
    /// The usual size of the atlas, in pixels. The atlas grows while it has no room for all that is seen, and shrinks
    /// again after that.
    /// </summary>
    public int UsualSize { get; set; } = atlasSize;

    public QuadBatch Batch { get; } = new();

    /// <summary>Pixels of a canvas unit, on the canvas that is being drawn.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>Share of the usual pixels that pictures are painted with.</summary>
    internal float Detail { get; set; } = 1;

    public Area WhiteUv => new(Atlas.White.X, Atlas.White.Y, Atlas.White.X, Atlas.White.Y);

    internal GlyphPictures Glyphs { get; private set; } = null!;

    /// <summary>Draws all canvases of the running game for its screen.</summary>
    public void Paint(Canvases canvases)
    {
        canvases.Settle();
        Batch.Begin(Display.Current.Pixels);
        Walk(canvases);
        var screens = CountScreens(canvases);
        if (Atlas.IsFull && Atlas.Size < UsualSize)
        {
            // The window has grown, and the atlas is smaller than usual.
            Replace(UsualSize, canvases);
        }
        else if (Atlas.IsFull && (_crowdedFrames % FramesOfChange == 0 || screens != _screens))
        {
            // Most of it is left from screens that are closed: what is seen now fits in an empty one. If it doesn't,
            // drawing everything anew in each frame would only hold up the change.
            Atlas.Clear();
            Batch.Restart();
            Walk(canvases);
        }
        _crowdedFrames = Atlas.IsFull ? _crowdedFrames + 1 : 0;
        if (_crowdedFrames > FramesOfChange && Atlas.Size < LargestAtlas)
        {
            // Two full screens lie over each other.
            Replace(Atlas.Size * 2, canvases);
        }
        else if (screens < _screens && Atlas.Size > UsualSize && Batch.CountPictured(Atlas.Size) < Roomy(UsualSize))
        {
            // Drawing everything anew takes a moment, which nobody notices when a screen has just gone.
            Replace(UsualSize, canvases);
        }
        _screens = screens;

        Batch.End();
    }

    /// <summary>The sprite's picture at a number of pixels a unit; drawn once and kept.</summary>
    public AtlasRegion Bake(Sprite sprite, float scale)
    {
        var width = Math.Max(1, (int)MathF.Round(sprite.Size.X * scale));
        return _sprites.TryGetValue((sprite, width), out var known) ? known : Draw(sprite, width, scale);
    }

    /// <summary>
    /// Whether units come to the screen neither turned nor zoomed, so that edges can stand on whole pixels.
    /// </summary>
    public bool IsUpright(in Matrix3x2 matrix) =>
        matrix.M12 == 0 && matrix.M21 == 0 && MathF.Abs(matrix.M11 - Scale) < 1e-4f;

    /// <summary>
    /// Moves the matrix so that a local point comes to a whole pixel; not while something is turned or zoomed.
    /// </summary>
    public void Snap(ref Matrix3x2 matrix, Vector2 point)
    {
        if (!IsUpright(matrix))
            return;
        matrix.M31 = MathF.Round(matrix.M31 + point.X * Scale) - point.X * Scale;
        matrix.M32 = MathF.Round(matrix.M32 + point.Y * Scale) - point.Y * Scale;
    }

    public Vector2 Round(Vector2 pixels) => new(MathF.Round(pixels.X), MathF.Round(pixels.Y));

    /// <summary>The upright rectangle of pixels round a local one.</summary>
    public Area Cover(in Matrix3x2 matrix, in Area local)
    {
        var a = Vector2.Transform(new Vector2(local.Left, local.Top), matrix);
        var b = Vector2.Transform(new Vector2(local.Right, local.Top), matrix);
        var c = Vector2.Transform(new Vector2(local.Right, local.Bottom), matrix);
        var d = Vector2.Transform(new Vector2(local.Left, local.Bottom), matrix);
        var low = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var high = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        return new Area(low.X, low.Y, high.X, high.Y);
    }

    public void Dispose() => Atlas.Dispose();

    /// <summary>
    /// The number of pixels for which an atlas of this size surely has room, whatever their shapes are.
    /// </summary>
    private static long Roomy(int size) => (long)size * size / 2;

    private static int CountScreens(Canvases canvases)
    {
        var count = 0;
        foreach (var canvas in canvases.InOrder())
            count += canvas.IsInWorld ? 0 : 1;
        return count;
    }

    private void Replace(int size, Canvases canvases)
    {
        Atlas.Dispose();
        Atlas = new Atlas(size);
        Batch.Restart();
        Walk(canvases);
    }

    private AtlasRegion Draw(Sprite sprite, int width, float scale)
    {
        var bleed = (int)MathF.Ceiling(sprite.Bleed * scale);
        var height = Math.Max(1, (int)MathF.Round(sprite.Size.Y * scale));
        var region = Atlas.Bake(
            width + bleed * 2,
            height + bleed * 2,
            new Vector2(-bleed),
            canvas =>
            {
                canvas.Scale(width / sprite.Size.X, height / sprite.Size.Y);
                Paint(sprite, canvas);
            }
        );
        _sprites[(sprite, width)] = region;
        return region;
    }

    private static void Paint(Sprite sprite, SKCanvas canvas)
    {
        var saved = canvas.Save();
        try
        {
            sprite.Paint(canvas);
        }
        catch (Exception error)
        {
            Game.Current.Report(new InvalidOperationException("It cannot be drawn.", error), $"Sprite {sprite.Name}");
            canvas.RestoreToCount(saved);
            StandIn.Paint(canvas, sprite.Size);
        }
    }

    private void Walk(Canvases canvases)
    {
        if (_generation != Atlas.Generation)
        {
            _generation = Atlas.Generation;
            _sprites.Clear();
            Glyphs = new GlyphPictures(Atlas);
        }

        var all = canvases.InOrder();
        for (var i = Math.Max(all.FindLastIndex(static canvas => canvas.HidesOthers), 0); i < all.Count; i++)
        {
            var canvas = all[i];
            Scale = canvas.Scale;
            var pose = new CanvasPose { Matrix = canvas.ToPixels, Alpha = 1 };
            var first = Batch.Quads;
            var screen = Batch.Clip;
            if (canvas.IsInWorld)
                Batch.Clip = Everywhere;
            Draw(canvas.GameObject, canvas.Rect, pose.Shifted(-canvas.Rect.LaidOut.X / 2, -canvas.Rect.LaidOut.Y / 2));
            Batch.Clip = screen;
            if (canvas.IsInWorld)
                canvas.Project(Batch.From(first));
        }
    }

    private void Walk(Transform transform, in CanvasPose parent, bool isListed)
    {
        var node = transform.GameObject;
        if (!node.IsActive)
            return;
        var rect = node.Rect;
        var pivot = new Vector2(rect.Pivot.X, 1 - rect.Pivot.Y) * rect.LaidOut;
        var pose = parent with { Matrix = Place(transform, parent.Matrix) };
        pose = pose.Shifted(-pivot.X, -pivot.Y);

        // Only for the cells of long lists. Other objects may have children that stick out anywhere.
        if (isListed && IsOutOfSight(pose.Matrix, rect.LaidOut))
            return;
        Draw(node, rect, pose);
    }

    private void Draw(GameObject node, Rect rect, CanvasPose pose)
    {
        var parts = node.Parts;
        var isList = false;
        for (var i = 0; i < parts.Count; i++)
            if (parts[i] is CanvasPart { IsActive: true } part)
            {
                part.Enter(this, ref pose);
                isList |= part is Group;
            }

        if (pose.Alpha > 0.002f)
        {
            for (var i = 0; i < parts.Count; i++)
                if (parts[i] is Graphic { IsActive: true } graphic)
                    Draw(graphic, pose);

            var pivot = new Vector2(rect.Pivot.X, 1 - rect.Pivot.Y) * rect.LaidOut;
            var inner = pose.Shifted(pivot.X, pivot.Y);
            var children = node.Transform.List;
            for (var i = 0; i < children.Count; i++)
                Walk(children[i], inner, isList);
        }

        for (var i = parts.Count - 1; i >= 0; i--)
            if (parts[i] is CanvasPart { IsActive: true } part)
                part.Leave(this);
    }

    /// <summary>If a part fails, it is switched off, and the rest of the screen stays.</summary>
    private void Draw(Graphic graphic, in CanvasPose pose)
    {
        try
        {
            Drawn?.Invoke(graphic, Batch.Quads);
            graphic.Draw(this, pose);
        }
        catch (Exception error)
        {
            Game.Current.Report(error, graphic);
            graphic.Enabled = false;
        }
    }

    /// <summary>Turns in all three axes count: a card turned about y gets narrow and then shows mirrored.</summary>
    internal static Matrix3x2 Place(Transform transform, in Matrix3x2 parent)
    {
        var at = transform.LocalPosition;
        var size = transform.LocalScale;
        var turn = transform.LocalRotation;
        if (turn.IsIdentity && size is { X: 1, Y: 1 })
        {
            var moved = parent;
            moved.M31 += at.X * parent.M11 - at.Y * parent.M21;
            moved.M32 += at.X * parent.M12 - at.Y * parent.M22;
            return moved;
        }

        var xx = 1 - 2 * (turn.Y * turn.Y + turn.Z * turn.Z);
        var xy = 2 * (turn.X * turn.Y + turn.Z * turn.W);
        var yx = 2 * (turn.X * turn.Y - turn.Z * turn.W);
        var yy = 1 - 2 * (turn.X * turn.X + turn.Z * turn.Z);
        return new Matrix3x2(xx * size.X, -xy * size.X, -yx * size.Y, yy * size.Y, at.X, -at.Y) * parent;
    }

    private bool IsOutOfSight(in Matrix3x2 matrix, Vector2 size)
    {
        const float Bleed = 24;
        var seen = Cover(matrix, new Area(-Bleed, -Bleed, size.X + Bleed, size.Y + Bleed));
        return seen.Cut(Batch.Clip).IsEmpty;
    }
}
