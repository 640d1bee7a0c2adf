namespace Orlith.Serialization;

/// <summary>Whole numbers and optional texts in as few bytes as they need.</summary>
internal static class PackedNumbers
{
    public static void WritePacked(this BinaryWriter output, int number)
    {
        switch (number)
        {
            case 0:
                output.Write((byte)0);
                break;
            case > 0 and <= byte.MaxValue:
                output.Write((byte)1);
                output.Write((byte)number);
                break;
            case >= short.MinValue and <= short.MaxValue:
                output.Write((byte)2);
                output.Write((short)number);
                break;
            default:
                output.Write((byte)4);
                output.Write(number);
                break;
        }
    }

    public static int ReadPacked(this BinaryReader input) =>
        input.ReadByte() switch
        {
            0 => 0,
            1 => input.ReadByte(),
            2 => input.ReadInt16(),
            4 => input.ReadInt32(),
            var size => throw new InvalidDataException($"No number has {size} bytes."),
        };

    /// <summary>Reads the number of things that follow. Each of them takes at least a byte.</summary>
    public static int ReadCount(this BinaryReader input)
    {
        var count = input.ReadPacked();
        return count >= 0 && count <= input.BaseStream.Length - input.BaseStream.Position
            ? count
            : throw new InvalidDataException($"{count} things can't follow.");
    }

    public static void WriteOptional(this BinaryWriter output, string? text)
    {
        output.Write(!string.IsNullOrEmpty(text));
        if (!string.IsNullOrEmpty(text))
            output.Write(text);
    }

    public static string ReadOptional(this BinaryReader input) => input.ReadBoolean() ? input.ReadString() : "";
}
