namespace Engine;

/// <summary>Shows a sprite, or without one a plain rectangle.</summary>
public class Image : Graphic
{
    private Sprite? _sprite;

    [Authored]
    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (ReferenceEquals(_sprite, value))
                return;
            if (Owner is { OwnRect.HasSize: false } && _sprite?.Size != value?.Size)
                Rect.RequestLayout();
            _sprite = value;
        }
    }

    /// <summary>Colour of the lower edge; unset, as above.</summary>
    public Color? ColorBelow { get; set; }

    public Fill Fill { get; set; }

    /// <summary>Share that is shown, from 0 to 1.</summary>
    public float Amount { get; set; } = 1;

    /// <summary>True if it adds light instead of covering.</summary>
    public bool IsAdditive { get; set; }

    /// <summary>
    /// True if a sprite without borders is stretched to the whole rectangle instead of keeping its shape.
    /// </summary>
    public bool IsStretched { get; set; }

    /// <summary>
    /// True if the sprite points along the text, such as an arrow to what comes next. It then turns with the player's
    /// language.
    /// </summary>
    public bool IsAlongText { get; set; }

    // A bar grows in the direction of reading.
    private Fill ShownFill =>
        (Fill, Rect.IsMirrored) switch
        {
            (Fill.FromLeft, true) => Fill.FromRight,
            (Fill.FromRight, true) => Fill.FromLeft,
            _ => Fill,
        };

    protected internal override Vector2 Natural() => _sprite?.Size ?? default;

    protected internal override void Draw(CanvasPainter painter, in CanvasPose pose)
    {
        var amount = Math.Clamp(Amount, 0, 1);
        if (amount == 0)
            return;
        var above = pose.Pack(Color, IsAdditive);
        var below = ColorBelow is { } color ? pose.Pack(color, IsAdditive) : above;

        if (_sprite is null)
            painter.Batch.Quad(null, pose.Matrix, Part(Bounds, amount), painter.WhiteUv, above, below);
        else if (_sprite.IsSliced)
            DrawSliced(painter, pose, amount, above, below);
        else
            DrawWhole(painter, pose, amount, above, below);
    }

    private void DrawWhole(CanvasPainter painter, in CanvasPose pose, float amount, uint above, uint below)
    {
        var at = Bounds;
        AtlasRegion region;
        var matrix = pose.Matrix;
        if (IsAlongText && Rect.IsMirrored)
            matrix = Matrix3x2.CreateScale(-1, 1, new Vector2(at.Right / 2, 0)) * matrix;
        if (_sprite!.Soft)
        {
            region = painter.Bake(_sprite, 1);
        }
        else
        {
            var room = new Vector2(at.Right, at.Bottom);
            var stretch = room / _sprite.Size;
            var zoom = MathF.Min(stretch.X, stretch.Y);
            var scale = painter.Scale * painter.Detail;
            region = painter.Bake(_sprite, zoom * scale);
            var drawn = new Vector2(region.Width, region.Height) / scale;
            if (IsStretched)
                drawn *= stretch / zoom;
            var corner = (room - drawn) / 2;
            painter.Snap(ref matrix, corner);
            at = new Area(corner.X, corner.Y, corner.X + drawn.X, corner.Y + drawn.Y);
        }

        if (amount == 1)
            painter.Batch.Quad(null, matrix, at, region.Uv, above, below);
        else if (Fill == Fill.Radial)
            DrawRadial(painter.Batch, matrix, at, region.Uv, amount, above);
        else
            painter.Batch.Quad(null, matrix, Part(at, amount), Part(region.Uv, amount), above, below);
    }

    private void DrawSliced(CanvasPainter painter, in CanvasPose pose, float amount, uint above, uint below)
    {
        var size = new Vector2(Bounds.Right, Bounds.Bottom);
        var matrix = pose.Matrix;
        if (painter.IsUpright(matrix))
        {
            // Both edges on whole pixels, so that borders stay crisp at any size.
            var end = painter.Round(new Vector2(matrix.M31, matrix.M32) + size * painter.Scale);
            painter.Snap(ref matrix, default);
            size = (end - new Vector2(matrix.M31, matrix.M32)) / painter.Scale;
        }

        var clip = painter.Batch.Clip;
        if (amount < 1)
        {
            // A bar keeps its round ends; what is shorter than both of them is cut off.
            var borders = _sprite!.Borders.X + _sprite.Borders.Z;
            var shown = size.X * amount;
            if (ShownFill is not (Fill.FromLeft or Fill.FromRight) || shown < borders)
                painter.Batch.Clip = clip.Cut(painter.Cover(matrix, Part(Bounds, amount)));
            if (ShownFill is Fill.FromLeft or Fill.FromRight)
            {
                var rest = size.X - MathF.Max(borders, shown);
                size.X -= rest;
                if (ShownFill is Fill.FromRight)
                    matrix = Matrix3x2.CreateTranslation(rest, 0) * matrix;
            }
        }

        new SlicedSprite(_sprite!, painter.Bake(_sprite!, painter.Scale), painter.Scale).Draw(
            painter.Batch,
            matrix,
            size,
            above,
            below
        );
        painter.Batch.Clip = clip;
    }

    private Area Part(in Area whole, float amount) =>
        ShownFill switch
        {
            Fill.FromLeft => whole with { Right = whole.Left + (whole.Right - whole.Left) * amount },
            Fill.FromRight => whole with { Left = whole.Right - (whole.Right - whole.Left) * amount },
            Fill.FromTop => whole with { Bottom = whole.Top + (whole.Bottom - whole.Top) * amount },
            _ => whole with { Top = whole.Bottom - (whole.Bottom - whole.Top) * amount },
        };

    /// <summary>A fan from the middle to the outline, one triangle for each eighth or quarter of the turn.</summary>
    private static void DrawRadial(QuadBatch batch, in Matrix3x2 matrix, Area at, Area uv, float amount, uint color)
    {
        const float Corner = MathF.PI / 4;
        var end = amount * MathF.Tau;
        var from = 0f;
        Span<CanvasVertex> triangle = stackalloc CanvasVertex[3];
        for (var corner = Corner; from < end; corner += 2 * Corner)
        {
            var to = MathF.Min(MathF.Min(corner, MathF.Tau), end);
            triangle[0] = Vertex(matrix, at, uv, new Vector2(0.5f), color);
            triangle[1] = Vertex(matrix, at, uv, OnOutline(from), color);
            triangle[2] = Vertex(matrix, at, uv, OnOutline(to), color);
            batch.Polygon(null, triangle);
            from = to;
        }
    }

    private static Vector2 OnOutline(float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        var reach = 0.5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
        return new Vector2(0.5f + sin * reach, 0.5f - cos * reach);
    }

    private static CanvasVertex Vertex(in Matrix3x2 matrix, in Area at, in Area uv, Vector2 share, uint color) =>
        QuadBatch.Vertex(
            matrix,
            at.Left + (at.Right - at.Left) * share.X,
            at.Top + (at.Bottom - at.Top) * share.Y,
            uv.Left + (uv.Right - uv.Left) * share.X,
            uv.Top + (uv.Bottom - uv.Top) * share.Y,
            color
        );
}
