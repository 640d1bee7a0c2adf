using System.Buffers.Binary;
using System.Text;

namespace Sessions;

/// <summary>Reads a message from any sender. Any fault in it ends in a <see cref="WireException"/>.</summary>
public ref struct WireReader(ReadOnlySpan<byte> message)
{
    private const int LongestText = 1024;

    /// <summary>
    /// Throws for bytes that are no text. Otherwise they would be replaced and the text would become longer than it may
    /// be.
    /// </summary>
    private static readonly UTF8Encoding Strict = new(
        encoderShouldEmitUTF8Identifier: false,
        throwOnInvalidBytes: true
    );

    /// <summary>The bytes that are still to be read.</summary>
    public ReadOnlySpan<byte> Rest { get; private set; } = message;

    public readonly bool IsAtEnd => Rest.IsEmpty;

    public byte ReadByte() => Take(1)[0];

    public bool ReadBool() => ReadByte() != 0;

    public int ReadInt()
    {
        var value = ReadUInt();
        return (int)(value >> 1) ^ -(int)(value & 1);
    }

    public uint ReadUInt()
    {
        var value = ReadULong();
        return value <= uint.MaxValue ? (uint)value : throw new WireException("a number is too large");
    }

    public ulong ReadULong()
    {
        ulong value = 0;
        for (var shift = 0; shift < 64; shift += 7)
        {
            var part = ReadByte();
            value |= (ulong)(part & 0x7F) << shift;
            if (part < 0x80)
                return value;
        }
        throw new WireException("a number has no end");
    }

    /// <summary>
    /// Reads a tick of a session. No session lasts for years, and much later ticks would turn below zero in the middle
    /// of a match.
    /// </summary>
    public int ReadTick()
    {
        var tick = ReadInt();
        return tick is >= 0 and < int.MaxValue / 2 ? tick : throw new WireException("a time that no session reaches");
    }

    public ushort ReadShort() => BinaryPrimitives.ReadUInt16LittleEndian(Take(2));

    public uint ReadBits() => BinaryPrimitives.ReadUInt32LittleEndian(Take(4));

    /// <summary>Reads the number of things that follow.</summary>
    /// <param name="most">The most that is allowed. Below 0 nothing is: the last place of an empty list.</param>
    public int ReadCount(int most)
    {
        var count = ReadULong();
        return most >= 0 && count <= (ulong)most
            ? (int)count
            : throw new WireException($"{count} are more than {most}");
    }

    public string ReadText()
    {
        var bytes = Take(ReadCount(LongestText));
        try
        {
            return Strict.GetString(bytes);
        }
        catch (DecoderFallbackException error)
        {
            throw new WireException(error.Message);
        }
    }

    public ReadOnlySpan<byte> Take(int count)
    {
        if (count > Rest.Length)
            throw new WireException("the message is too short");
        var taken = Rest[..count];
        Rest = Rest[count..];
        return taken;
    }
}

/// <summary>Thrown for a message that no honest program has written.</summary>
public sealed class WireException(string problem) : Exception(problem);
