/*
 * Records targets in call order instead of opening them, and reports success each time.
 */
namespace Engine.Tests;

internal sealed class RecordingShell : IShell
{
    public List<string> Opened { get; } = [];

    public bool Open(string target)
    {
        Opened.Add(target);
        return true;
    }
}
