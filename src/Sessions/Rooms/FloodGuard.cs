namespace Sessions;

/// <summary>Notices whoever sends more than any honest game would.</summary>
internal sealed class FloodGuard(double bytesPerSecond)
{
    /// <summary>Sixty enemies that are struck all at once tell a lot.</summary>
    private const double MessagesPerSecond = 1200;

    /// <summary>Seconds' worth of messages that may come at once, as when somebody enters.</summary>
    private const double Patience = 3;

    private double _messages;
    private double _bytes;
    private double _checked;

    /// <returns>False once it is too much.</returns>
    public bool Allows(int bytes, double now)
    {
        var passed = now - _checked;
        _checked = now;
        _messages = Math.Max(0, _messages - passed * MessagesPerSecond) + 1;
        _bytes = Math.Max(0, _bytes - passed * bytesPerSecond) + bytes;
        return _messages < MessagesPerSecond * Patience && _bytes < bytesPerSecond * Patience;
    }
}
