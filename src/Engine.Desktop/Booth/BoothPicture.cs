using SkiaSharp;

namespace Engine.Desktop;

/// <summary>A picture taken in the booth.</summary>
public sealed class BoothPicture
{
    /// <summary>
    /// Quick compression. There are thousands of pictures: files that are a little larger cost less than half of the
    /// time.
    /// </summary>
    private static readonly SKPngEncoderOptions Quick = new(SKPngEncoderFilterFlags.Up, zLibLevel: 1);

    private readonly byte[] _rgba;

    internal BoothPicture(int width, int height, byte[] rgba)
    {
        Width = width;
        Height = height;
        _rgba = rgba;
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>Counts the pixels that plainly differ from another picture of the same size.</summary>
    public int CountChanges(BoothPicture other)
    {
        const int Noise = 12;
        var changes = 0;
        for (var i = 0; i < _rgba.Length; i += 4)
        {
            var difference = Math.Abs(_rgba[i] - other._rgba[i]);
            difference = Math.Max(difference, Math.Abs(_rgba[i + 1] - other._rgba[i + 1]));
            difference = Math.Max(difference, Math.Abs(_rgba[i + 2] - other._rgba[i + 2]));
            if (difference > Noise)
                changes++;
        }
        return changes;
    }

    /// <summary>The colour of a pixel: red, green and blue from 0 to 255; (0, 0) is the upper left corner.</summary>
    public Vector3 At(int x, int y)
    {
        var first = (y * Width + x) * 4;
        return new(_rgba[first], _rgba[first + 1], _rgba[first + 2]);
    }

    public void Save(string path) => SaveSheet(path, [this]);

    /// <summary>Saves several pictures in one file, from left to right and down.</summary>
    public static void SaveSheet(string path, IReadOnlyList<BoothPicture> pictures, int columns = 4)
    {
        columns = Math.Min(columns, pictures.Count);
        var rows = (pictures.Count + columns - 1) / columns;
        var (width, height) = (pictures[0].Width, pictures[0].Height);
        using var sheet = new SKBitmap(width * columns, height * rows);
        using (var canvas = new SKCanvas(sheet))
        {
            for (var i = 0; i < pictures.Count; i++)
                canvas.DrawImage(
                    pictures[i].ToImage(),
                    i % columns * width,
                    i / columns * height,
                    SKSamplingOptions.Default
                );
        }

        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        using var pixels = sheet.PeekPixels();
        if (!pixels.Encode(file, Quick))
            throw new IOException($"{path} could not be written.");
    }

    private SKImage ToImage() =>
        SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque), _rgba);
}
