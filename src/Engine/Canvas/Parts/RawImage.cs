namespace Engine;

/// <summary>Shows a picture from outside the atlas: of a second camera, a film, a download.</summary>
public class RawImage : Graphic
{
    public ITexture? Texture { get; set; }

    /// <summary>The part that is shown, as shares of the picture: left, top, right, bottom.</summary>
    public Area Uv { get; set; } = new(0, 0, 1, 1);

    /// <summary>Radius of the rounded corners.</summary>
    public float Corner { get; set; }

    /// <summary>True if the picture is cut to the shape of the rectangle instead of being stretched.</summary>
    public bool Covers { get; set; }

    protected internal override Vector2 Natural() => Texture is null ? default : new(Texture.Width, Texture.Height);

    protected internal override void Draw(CanvasPainter painter, in CanvasPose pose)
    {
        if (Texture is null)
            return;
        var color = pose.Pack(Color);
        var uv = Covers ? Covering() : Uv;

        // Cameras draw their lowest row first.
        if (Texture is RenderTexture)
            uv = new Area(uv.Left, 1 - uv.Top, uv.Right, 1 - uv.Bottom);
        if (Corner <= 0)
            painter.Batch.Quad(Texture, pose.Matrix, Bounds, uv, color, color);
        else
            DrawRounded(painter.Batch, pose.Matrix, uv, color);
    }

    private Area Covering()
    {
        var shape = Bounds.Right / MathF.Max(Bounds.Bottom, 1);
        var picture = Texture!.Width * (Uv.Right - Uv.Left) / (Texture.Height * (Uv.Bottom - Uv.Top));
        var keep = MathF.Min(shape / picture, picture / shape);
        var cut = (1 - keep) / 2;
        return shape < picture
            ? Uv with
            {
                Left = Uv.Left + cut * (Uv.Right - Uv.Left),
                Right = Uv.Right - cut * (Uv.Right - Uv.Left),
            }
            : Uv with
            {
                Top = Uv.Top + cut * (Uv.Bottom - Uv.Top),
                Bottom = Uv.Bottom - cut * (Uv.Bottom - Uv.Top),
            };
    }

    private void DrawRounded(QuadBatch batch, in Matrix3x2 matrix, in Area uv, uint color)
    {
        const int Steps = 8;
        var size = new Vector2(Bounds.Right, Bounds.Bottom);
        var radius = MathF.Min(Corner, MathF.Min(size.X, size.Y) / 2);
        Span<CanvasVertex> triangle = stackalloc CanvasVertex[3];
        triangle[0] = Vertex(matrix, size / 2, size, uv, color);
        for (var i = 0; i <= 4 * Steps; i++)
        {
            var quarter = i / Steps % 4;
            var center = new Vector2(
                quarter is 0 or 3 ? size.X - radius : radius,
                quarter is 0 or 1 ? size.Y - radius : radius
            );
            // The last step of a quarter belongs to the next corner; the edge between them is the straight side.
            var (sin, cos) = MathF.SinCos(i % (4 * Steps) * MathF.PI / (2 * Steps));
            var next = Vertex(matrix, center + new Vector2(cos, sin) * radius, size, uv, color);
            triangle[2] = next;
            if (i > 0)
                batch.Polygon(Texture, triangle);
            triangle[1] = next;
        }
    }

    private static CanvasVertex Vertex(in Matrix3x2 matrix, Vector2 at, Vector2 size, in Area uv, uint color) =>
        QuadBatch.Vertex(
            matrix,
            at.X,
            at.Y,
            uv.Left + (uv.Right - uv.Left) * at.X / size.X,
            uv.Top + (uv.Bottom - uv.Top) * at.Y / size.Y,
            color
        );
}
