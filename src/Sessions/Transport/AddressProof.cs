using System.Buffers.Binary;
using System.Net;
using System.Security.Cryptography;

namespace Sessions;

/// <summary>
/// Bytes that a game can only repeat if it is reached at its address. A packet may name any sender. Without this proof
/// a stranger could have the server send whole matches to people who never asked, and fill all its places.
/// </summary>
internal sealed class AddressProof
{
    public const int Length = 8;

    /// <summary>Milliseconds. Each proof is valid for one to two of these spans.</summary>
    private const long Span = 30_000;

    private readonly byte[] _secret = RandomNumberGenerator.GetBytes(32);

    private static long Now => Environment.TickCount64 / Span;

    public byte[] For(IPEndPoint address) => Make(address, Now);

    public bool IsGiven(IPEndPoint address, ReadOnlySpan<byte> words) =>
        words.SequenceEqual(Make(address, Now)) || words.SequenceEqual(Make(address, Now - 1));

    private byte[] Make(IPEndPoint address, long time)
    {
        Span<byte> facts = stackalloc byte[16];
        BinaryPrimitives.WriteInt64LittleEndian(facts, time);
        BinaryPrimitives.WriteInt32LittleEndian(facts[8..], address.Port);
        address.Address.TryWriteBytes(facts[12..], out _);
        return HMACSHA256.HashData(_secret, facts)[..Length];
    }
}
