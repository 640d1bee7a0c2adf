namespace Sessions;

/// <summary>Notices a connection that sends more than any honest game would.</summary>
internal sealed class FloodGuard(double bytesPerSecond)
{
    /// <summary>The most messages a second. Sixty enemies that are hit at once need many.</summary>
    private const double MessagesPerSecond = 1200;

    /// <summary>Seconds' worth of messages that may come at once, as when a player enters.</summary>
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
