using SkiaSharp;

namespace Engine;

/// <summary>A picture that code fills: premultiplied red, green, blue, alpha, the upper row first.</summary>
public sealed class PixelTexture(int width, int height) : ITexture, ISharedData
{
    public int Width => width;

    public int Height => height;

    /// <summary>True if the picture begins anew beyond its edges.</summary>
    public bool Repeats { get; init; }

    public int Version { get; private set; }

    public byte[] Pixels { get; } = new byte[width * height * 4];

    /// <summary>Tells that the pixels changed.</summary>
    public void Apply() => Version++;

    /// <summary>Draws with the vector library right into the pixels.</summary>
    public unsafe void Paint(Action<SKCanvas> paint)
    {
        var format = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        fixed (byte* pixels = Pixels)
        {
            using var surface = SKSurface.Create(format, (nint)pixels, width * 4);
            paint(surface.Canvas);
            surface.Canvas.Flush();
        }

        Apply();
    }

    /// <returns>Null if the data is no picture that can be read.</returns>
    public static PixelTexture? Decode(byte[] file)
    {
        using var codec = SKCodec.Create(new MemoryStream(file));
        using var bitmap = codec is null ? null : SKBitmap.Decode(codec);
        if (bitmap is null || bitmap.Width == 0 || bitmap.Height == 0)
            return null;
        var texture = new PixelTexture(bitmap.Width, bitmap.Height);
        texture.Paint(canvas =>
        {
            canvas.Clear();
            canvas.DrawBitmap(bitmap, 0, 0, SKSamplingOptions.Default);
        });
        return texture;
    }
}
