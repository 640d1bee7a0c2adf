namespace Engine.Desktop;

/// <summary>The system's sound output. When it is unplugged, the next one that appears takes over.</summary>
internal sealed unsafe class SoundCard : AudioDevice
{
    private const float SecondsBetweenChecks = .5f;
    private readonly delegate* unmanaged<nint, byte*, int*, byte> _reopen;
    private bool _isConnected = true;
    private bool _isPaused;
    private float _untilCheck = SecondsBetweenChecks;

    private SoundCard(nint handle)
        : base(handle, []) =>
        _reopen = (delegate* unmanaged<nint, byte*, int*, byte>)OpenAl.GetFunction(handle, "alcReopenDeviceSOFT");

    public override bool IsConnected => _isConnected;

    /// <returns>The sound card; null when the machine has none.</returns>
    public static SoundCard? TryOpen()
    {
        AlsaMessages.Silence();
        nint handle = OpenAl.OpenDevice(null);
        return handle == 0 ? null : new SoundCard(handle);
    }

    public override void Advance(float seconds)
    {
        _untilCheck -= seconds;
        if (_untilCheck > 0)
            return;

        _untilCheck = SecondsBetweenChecks;
        int connected = 1;
        OpenAl.GetDeviceInteger(Handle, OpenAl.IsConnected, 1, &connected);
        _isConnected = connected != 0;
        if (!_isConnected)
            TryReopen();
    }

    public void Pause(bool paused)
    {
        _isPaused = paused;
        if (paused)
            OpenAl.PauseDevice(Handle);
        else
            OpenAl.ResumeDevice(Handle);
    }

    // The new device is reported as connected at the next check only. By then all parts of the output have seen that
    // the old one was gone.
    private void TryReopen()
    {
        // If the old device was lost during a pause, it could not be resumed, and the new one would take over its
        // silence.
        if (_reopen != null && _reopen(Handle, null, null) != 0)
            Pause(_isPaused);
    }
}
