/*
 * Gathers one outgoing remote call as bytes and hands it to the runner. Begin empties the buffer
 * and writes the header, the Put methods append the arguments in order, and Send passes it all on.
 * A runner reuses one instance for its calls, so each must be sent before the next Begin.
 */
using System.ComponentModel;
using System.Runtime.InteropServices;
using Sessions;

namespace Engine;

/// <summary>The arguments of a remote call on their way out, as the generated half of a class writes them.</summary>
[EditorBrowsable(EditorBrowsableState.Never)]
public sealed class NetworkCall
{
    private readonly NetworkRunner _runner;
    private readonly WireWriter _writer = new();
    /// <summary>
    /// Null for a call that belongs to no object; its header then starts with a type name instead
    /// of a behaviour number.
    /// </summary>
    private StateRecord? _record;
    private bool _isForAll;

    internal NetworkCall(NetworkRunner runner) => _runner = runner;

    public void Put(int value) => _writer.Put(value);

    public void Put(uint value) => _writer.Put(value);

    public void Put(bool value) => _writer.Put(value);

    public void Put(float value) => _writer.Put((int)NetworkWord.FromFloat(value));

    /// <summary>
    /// Null goes out as an empty text, so the receiver can't tell the two apart.
    /// </summary>
    public void Put(string? value) => _writer.Put(value ?? "");

    public void Put(Vector2 value)
    {
        Put(value.X);
        Put(value.Y);
    }

    public void Put(Vector3 value)
    {
        Put(value.X);
        Put(value.Y);
        Put(value.Z);
    }

    public void Put(Quaternion value)
    {
        foreach (var part in (ReadOnlySpan<float>)[value.X, value.Y, value.Z, value.W])
            _writer.Put((int)NetworkWord.FromPart(part));
    }

    public void Put(PlayerRef value) => _writer.Put(value.Number);

    public void Put(TickTimer value) => _writer.Put(value.Target);

    /// <summary>Adds a struct of such values.</summary>
    public void PutStruct<T>(T value)
        where T : unmanaged => _writer.Put(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value)));

    /// <summary>
    /// Doesn't empty the buffer; the runner copies the bytes if the call must wait for a newborn
    /// object.
    /// </summary>
    public void Send() => _runner.SendCall(_record, _isForAll, _writer.Written);

    internal NetworkCall Begin(StateRecord record, byte behaviour, int call, bool isForAll)
    {
        (_record, _isForAll) = (record, isForAll);
        _writer.Clear();
        _writer.Put(behaviour);
        _writer.Put((byte)call);
        return this;
    }

    internal NetworkCall Begin(string type, int call, bool isForAll)
    {
        (_record, _isForAll) = (null, isForAll);
        _writer.Clear();
        _writer.Put(type);
        _writer.Put((byte)call);
        return this;
    }
}
