/*
 * Builds a message in one buffer that grows and is reused. Each write reserves its bytes through
 * Take, which moves Length; Begin and Clear only reset Length and leave the old bytes in place.
 * WireReader must mirror each format here, so change both together. Use Written before the next
 * write, which may overwrite or replace the array.
 */
using System.Buffers.Binary;
using System.Text;

namespace Sessions;

/// <summary>A message that is being written. Small numbers take few bytes.</summary>
public sealed class WireWriter
{
    private const int MostBytesOfNumber = 10;

    private byte[] _bytes = new byte[1024];

    public int Length { get; private set; }

    public ReadOnlySpan<byte> Written => _bytes.AsSpan(0, Length);

    /// <summary>Starts anew, in the same memory.</summary>
    public WireWriter Begin(MessageKind kind)
    {
        Length = 0;
        Put((byte)kind);
        return this;
    }

    public void Clear() => Length = 0;

    public void Put(byte value) => Take(1)[0] = value;

    public void Put(bool value) => Put((byte)(value ? 1 : 0));

    /// <summary>
    /// Interleaves the signs so that small negative numbers stay short too: 0, -1, 1, -2 become 0,
    /// 1, 2, 3.
    /// </summary>
    public void Put(int value) => Put((uint)(value << 1 ^ value >> 31));

    public void Put(uint value) => Put((ulong)value);

    public void Put(ulong value)
    {
        // Reserves the most that 64 bits need at seven a byte, and gives the unused rest back at
        // the end. 300 becomes 0xAC 0x02, so eight of the ten bytes are returned.
        var place = Take(MostBytesOfNumber);
        var count = 0;
        for (; value >= 0x80; value >>= 7)
            place[count++] = (byte)(value | 0x80);
        place[count++] = (byte)value;
        Length -= MostBytesOfNumber - count;
    }

    /// <summary>Writes two bytes, for counters that begin anew at their end.</summary>
    public void PutShort(int value) => BinaryPrimitives.WriteUInt16LittleEndian(Take(2), (ushort)value);

    /// <summary>Writes four bytes.</summary>
    public void PutBits(uint value) => BinaryPrimitives.WriteUInt32LittleEndian(Take(4), value);

    public void Put(string text)
    {
        // The length counts bytes, not characters, because the reader takes that many bytes; its
        // ReadText refuses more than 1024.
        var count = Encoding.UTF8.GetByteCount(text);
        Put((uint)count);
        Encoding.UTF8.GetBytes(text, Take(count));
    }

    /// <summary>Writes bytes without their length.</summary>
    public void Put(ReadOnlySpan<byte> bytes) => bytes.CopyTo(Take(bytes.Length));

    private Span<byte> Take(int count)
    {
        // Doubling keeps copies rare; the other bound serves a single write that is larger than
        // that.
        if (Length + count > _bytes.Length)
            Array.Resize(ref _bytes, Math.Max(_bytes.Length * 2, Length + count));
        Length += count;
        return _bytes.AsSpan(Length - count, count);
    }
}
