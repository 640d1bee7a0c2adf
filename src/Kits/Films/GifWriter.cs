using SkiaSharp;

namespace Kits;

/// <summary>
/// Writes short films as GIF files, for pages and programs that can't show vectors. The pictures have at most 255
/// colours, repeat for ever, and are clear where nothing was drawn.
/// </summary>
public static class GifWriter
{
    private const byte Nothing = 255;

    /// <param name="size">The size of a side, in pixels.</param>
    /// <param name="seconds">The length of one picture in seconds.</param>
    /// <param name="paint">
    /// Draws a picture. It gets a clear canvas and the part of the film that is over, from 0 to 1.
    /// </param>
    public static byte[] Write(int size, int count, float seconds, Action<SKCanvas, float> paint)
    {
        var pictures = Enumerable
            .Range(0, count)
            .Select(i => Paint(size, canvas => paint(canvas, i / (float)count)))
            .ToList();
        var colors = pictures
            .SelectMany(static pixels => pixels)
            .Where(static pixel => pixel.Alpha > 127)
            .GroupBy(static pixel => (pixel.Red >> 3, pixel.Green >> 3, pixel.Blue >> 3))
            .OrderByDescending(static alike => alike.Count())
            .Take(Nothing)
            .Select(static alike => alike.First())
            .ToArray();
        var numbers = new Dictionary<SKColor, byte>();

        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("GIF89a"u8);
        writer.Write((ushort)size);
        writer.Write((ushort)size);
        // 256 colours for all pictures.
        writer.Write([0xF7, 0, 0]);
        for (var i = 0; i < 256; i++)
        {
            var color = i < colors.Length ? colors[i] : default;
            writer.Write([color.Red, color.Green, color.Blue]);
        }
        writer.Write([0x21, 0xFF, 11, .. "NETSCAPE2.0"u8, 3, 1, 0, 0, 0]);
        foreach (var pixels in pictures)
        {
            // Each picture begins on a clear ground.
            writer.Write([0x21, 0xF9, 4, 0x09]);
            writer.Write((ushort)MathF.Round(seconds * 100));
            writer.Write([Nothing, 0, 0x2C, 0, 0, 0, 0]);
            writer.Write((ushort)size);
            writer.Write((ushort)size);
            writer.Write([0, 8]);
            foreach (var block in Pack([.. pixels.Select(NumberOf)]).Chunk(255))
            {
                writer.Write((byte)block.Length);
                writer.Write(block);
            }
            writer.Write((byte)0);
        }
        writer.Write((byte)0x3B);
        return file.ToArray();

        byte NumberOf(SKColor pixel)
        {
            if (pixel.Alpha <= 127)
                return Nothing;
            if (!numbers.TryGetValue(pixel, out var number))
                numbers[pixel] = number = (byte)Array.IndexOf(colors, colors.MinBy(color => Distance(color, pixel)));
            return number;
        }
    }

    private static int Distance(SKColor one, SKColor other)
    {
        var (red, green, blue) = (one.Red - other.Red, one.Green - other.Green, one.Blue - other.Blue);
        return red * red * 2 + green * green * 4 + blue * blue * 3;
    }

    private static SKColor[] Paint(int size, Action<SKCanvas> paint)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        paint(canvas);
        canvas.Flush();
        return bitmap.Pixels;
    }

    /// <summary>
    /// Compresses the pixels. A row of pixels that has come before is written as a number, with as few bits as the
    /// numbers need at that point.
    /// </summary>
    private static List<byte> Pack(byte[] pixels)
    {
        const int Clear = 256;
        const int End = 257;
        const int Most = 4096;

        List<byte> bytes = [];
        Dictionary<(int Before, byte Pixel), int> known = [];
        var (bits, filled, width, next) = (0, 0, 9, End + 1);
        Put(Clear);
        int run = pixels[0];
        foreach (var pixel in pixels.AsSpan(1))
        {
            if (known.TryGetValue((run, pixel), out var longer))
            {
                run = longer;
                continue;
            }
            Put(run);
            if (next < Most)
            {
                known[(run, pixel)] = next;
                if (next++ == 1 << width)
                    width++;
            }
            else
            {
                Put(Clear);
                known.Clear();
                (width, next) = (9, End + 1);
            }
            run = pixel;
        }
        Put(run);
        Put(End);
        if (filled > 0)
            bytes.Add((byte)bits);
        return bytes;

        void Put(int number)
        {
            bits |= number << filled;
            filled += width;
            for (; filled >= 8; filled -= 8, bits >>= 8)
                bytes.Add((byte)bits);
        }
    }
}
