/*
 * Cuts a sprite at its borders into a grid of three by three and sends the parts to the batch as
 * atlas quads. Four positions and four texture coordinates per axis mark the cuts.
 */
namespace Engine;

/// <summary>A sprite in nine parts, so that it can be stretched while its corners keep their shape.</summary>
internal readonly ref struct SlicedSprite(Sprite sprite, AtlasRegion region, float scale)
{
    public void Draw(QuadBatch batch, in Matrix3x2 matrix, Vector2 size, uint above, uint below)
    {
        // The margin by which the baked picture reaches beyond the sprite; an origin of -2 at
        // scale 2 gives 1. Borders and room grow by it, so that the margin stays with the outer
        // parts.
        var bleed = -region.Origin / scale;
        var baked = new Vector2(region.Width, region.Height) / scale;
        var borders = sprite.Borders + new Vector4(bleed.X, bleed.Y, bleed.X, bleed.Y);
        var room = size + bleed * 2;

        // In a rectangle smaller than its borders they shrink together.
        var fit = MathF.Min(1, MathF.Min(room.X / (borders.X + borders.Z), room.Y / (borders.Y + borders.W)));
        var uv = region.Uv;
        var texel = new Vector2(uv.Right - uv.Left, uv.Bottom - uv.Top) / baked;

        Span<float> x = [-bleed.X, borders.X * fit - bleed.X, size.X + bleed.X - borders.Z * fit, size.X + bleed.X];
        Span<float> y = [-bleed.Y, borders.Y * fit - bleed.Y, size.Y + bleed.Y - borders.W * fit, size.Y + bleed.Y];
        // Not multiplied by fit: a shrunken corner still shows its whole picture.
        Span<float> u = [uv.Left, uv.Left + borders.X * texel.X, uv.Right - borders.Z * texel.X, uv.Right];
        Span<float> v = [uv.Top, uv.Top + borders.Y * texel.Y, uv.Bottom - borders.W * texel.Y, uv.Bottom];

        // Columns or rows without extent, such as a border of zero, are skipped.
        for (var row = 0; row < 3; row++)
        for (var column = 0; column < 3; column++)
            if (x[column + 1] > x[column] && y[row + 1] > y[row])
                batch.Quad(
                    null,
                    matrix,
                    new Area(x[column], y[row], x[column + 1], y[row + 1]),
                    new Area(u[column], v[row], u[column + 1], v[row + 1]),
                    above,
                    below
                );
    }
}
