using System.Buffers;

namespace Engine.Desktop;

/// <summary>A long clip on its way to a source. The device has no more of it than the next seconds.</summary>
internal sealed unsafe class ClipStream : IDisposable
{
    /// <summary>
    /// The number of pieces on the device, a second each. With them music goes on while the game stands still for a
    /// moment.
    /// </summary>
    private const int Pieces = 8;

    private readonly uint _source;
    private readonly AudioClip _clip;
    private readonly bool _loop;
    private readonly uint[] _buffers = new uint[Pieces];
    private int _queued;

    /// <summary>The first samples on the device, and the first ones that are not there yet.</summary>
    private int _first;
    private int _next;

    public ClipStream(uint source, AudioClip clip, int sample, bool loop)
    {
        (_source, _clip, _loop) = (source, clip, loop);
        _first = _next = sample;
        fixed (uint* buffers = _buffers)
            OpenAl.CreateBuffers(Pieces, buffers);
        foreach (var buffer in _buffers)
            Send(buffer);
    }

    /// <summary>The sample that is heard now; the clip's length when it has ended.</summary>
    public int Position
    {
        get
        {
            if (HasStopped)
                return _next;

            var position = _first + Ask(OpenAl.SampleOffset);
            return _loop ? position % _clip.Samples : position;
        }
    }

    private bool HasStopped => Ask(OpenAl.SourceState) == OpenAl.Stopped;

    /// <summary>Called once a frame: what was heard makes room for what comes.</summary>
    public void Advance()
    {
        var hasStopped = HasStopped;
        for (var heard = Ask(OpenAl.BuffersProcessed); heard > 0; heard--)
        {
            uint buffer;
            OpenAl.UnqueueBuffers(_source, 1, &buffer);
            _queued--;
            _first = FindEnd(_first);
            Send(buffer);
        }
        // The game has stood still for so long that the sound ran out, so it is started again.
        if (hasStopped && _queued > 0)
            OpenAl.PlaySource(_source);
    }

    /// <summary>Only call this after the source has let go of the buffers.</summary>
    public void Dispose()
    {
        fixed (uint* buffers = _buffers)
            OpenAl.DeleteBuffers(Pieces, buffers);
    }

    private int Ask(int what)
    {
        int answer;
        OpenAl.GetSource(_source, what, &answer);
        return answer;
    }

    private void Send(uint buffer)
    {
        var length = MeasurePiece(_next);
        if (length == 0)
            return;

        var values = ArrayPool<short>.Shared.Rent(length * _clip.Channels);
        var piece = values.AsSpan(0, length * _clip.Channels);
        _clip.Read(_next, piece);
        ClipBuffers.Fill(buffer, _clip, piece);
        ArrayPool<short>.Shared.Return(values);
        OpenAl.QueueBuffers(_source, 1, &buffer);
        _queued++;
        _next = FindEnd(_next);
    }

    private int MeasurePiece(int first) => Math.Min(_clip.Hz, _clip.Samples - first);

    private int FindEnd(int first)
    {
        var end = first + MeasurePiece(first);
        return _loop && end == _clip.Samples ? 0 : end;
    }
}
