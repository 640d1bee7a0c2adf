/*
 * Creates and fills textures of 4 bytes a pixel; a new one has undefined content until Update has
 * written it.
 */
using Raylib_cs;

namespace Engine.Desktop;

internal static unsafe class CanvasTextures
{
    /// <summary>Makes a smooth texture without content.</summary>
    public static uint Create(int width, int height)
    {
        var handle = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Textures.SmoothAndClamped(handle);
        return handle;
    }

    /// <summary>
    /// Reads area.Width * area.Height * 4 bytes from pixels.
    /// </summary>
    public static void Update(uint handle, PixelArea area, byte* pixels) =>
        Rlgl.UpdateTexture(handle, area.X, area.Y, area.Width, area.Height, PixelFormat.UncompressedR8G8B8A8, pixels);
}
