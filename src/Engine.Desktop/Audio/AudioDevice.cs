namespace Engine.Desktop;

/// <summary>An open sound device. Its context belongs to the thread that opened it.</summary>
internal abstract unsafe class AudioDevice : IDisposable
{
    public const int Hz = 48000;
    private readonly nint _context;

    protected AudioDevice(nint handle, ReadOnlySpan<int> format)
    {
        Handle = handle;
        int[] attributes =
        [
            OpenAl.FrequencyAttribute,
            Hz,
            OpenAl.MaximumSendsAttribute,
            1,
            OpenAl.HeadphoneFilterAttribute,
            0,
            OpenAl.LimiterAttribute,
            1,
            .. format,
            0,
        ];
        fixed (int* first = attributes)
            _context = OpenAl.CreateContext(handle, first);
        if (_context == 0)
        {
            OpenAl.CloseDevice(handle);
            throw new AudioException("the sound device accepts no context.");
        }
        OpenAl.SetThreadContext(_context);
    }

    protected nint Handle { get; }

    public virtual bool IsConnected => true;

    /// <summary>Called when time has passed and all changes of the frame are known.</summary>
    public virtual void Advance(float seconds) { }

    public void Dispose()
    {
        OpenAl.SetThreadContext(0);
        OpenAl.DestroyContext(_context);
        OpenAl.CloseDevice(Handle);
    }
}
