/*
 * Uploads RGBA pixels to the graphics card through Rlgl and sets how the textures are sampled.
 * Load leaves a texture smooth and clamped, so Repeat has to come after it for one that should
 * tile.
 */
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>What the renderer needs of textures beyond the window library's own calls.</summary>
internal static unsafe class Textures
{
    private const int MinFilter = 0x2801;
    private const int MagFilter = 0x2800;
    private const int WrapX = 0x2802;
    private const int WrapY = 0x2803;
    private const int Linear = 0x2601;
    private const int ClampToEdge = 0x812F;
    private const int Again = 0x2901;

    /// <summary>
    /// The pointer carries no length, so the span must hold width * height * 4 bytes.
    /// </summary>
    public static uint Load(ReadOnlySpan<byte> rgba, int width, int height)
    {
        fixed (byte* bytes = rgba)
        {
            // The last argument asks for a single mip level, which is enough for the Linear
            // filter, as that reads no smaller levels.
            var texture = Rlgl.LoadTexture(bytes, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
            SmoothAndClamped(texture);
            return texture;
        }
    }

    public static void Update(uint texture, ReadOnlySpan<byte> rgba, int width, int height)
    {
        fixed (byte* bytes = rgba)
            Rlgl.UpdateTexture(texture, 0, 0, width, height, PixelFormat.UncompressedR8G8B8A8, bytes);
    }

    public static void SmoothAndClamped(uint texture)
    {
        Rlgl.TextureParameters(texture, MinFilter, Linear);
        Rlgl.TextureParameters(texture, MagFilter, Linear);
        Rlgl.TextureParameters(texture, WrapX, ClampToEdge);
        Rlgl.TextureParameters(texture, WrapY, ClampToEdge);
    }

    /// <summary>
    /// Changes only the wrapping; the filters stay as they were.
    /// </summary>
    public static void Repeat(uint texture)
    {
        Rlgl.TextureParameters(texture, WrapX, Again);
        Rlgl.TextureParameters(texture, WrapY, Again);
    }
}
