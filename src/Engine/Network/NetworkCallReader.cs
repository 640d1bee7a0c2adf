/*
 * Reads back what the Put methods of NetworkCall wrote, and also the pose in an object's origin.
 * Each read moves on through the bytes, so order and types must match those of the writer.
 */
using System.ComponentModel;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Sessions;

namespace Engine;

/// <summary>The arguments of a remote call that another game has sent.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public ref struct NetworkCallReader
{
    private WireReader _reader;

    internal NetworkCallReader(WireReader reader) => _reader = reader;

    public int ReadInt() => _reader.ReadInt();

    public uint ReadUInt() => _reader.ReadUInt();

    public bool ReadBool() => _reader.ReadBool();

    public float ReadFloat() => NetworkWord.ToFloat((uint)_reader.ReadInt());

    public string ReadText() => _reader.ReadText();

    /// <summary>
    /// C# evaluates arguments from left to right, so X is read first, as it was written.
    /// </summary>
    public Vector2 ReadVector2() => new(ReadFloat(), ReadFloat());

    public Vector3 ReadVector3() => new(ReadFloat(), ReadFloat(), ReadFloat());

    public Quaternion ReadQuaternion() =>
        NetworkWord.ToTurn(
            (uint)_reader.ReadInt(),
            (uint)_reader.ReadInt(),
            (uint)_reader.ReadInt(),
            (uint)_reader.ReadInt()
        );

    public PlayerRef ReadPlayer() => new(_reader.ReadByte());

    public TickTimer ReadTimer() => new(_reader.ReadInt());

    public T ReadStruct<T>()
        where T : unmanaged
    {
        // These bytes are the struct's memory as the sender had it, so both games need the same
        // layout. A failed number check throws before a value is made.
        var bytes = _reader.Take(Unsafe.SizeOf<T>());
        return FloatsOf<T>.AreNumbers(bytes)
            ? MemoryMarshal.Read<T>(bytes)
            : throw new WireException($"no number in a {typeof(T).Name}");
    }
}
