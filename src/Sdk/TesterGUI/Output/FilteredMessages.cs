using System.Diagnostics;

namespace Orlith.TesterGUI;

/// <summary>
/// The messages of a list that pass a filter. It works on this for a moment in each frame, so neither a new filter nor
/// a hundred thousand lines hold the game up.
/// </summary>
internal sealed class FilteredMessages(MessageList source, ConsoleMessageFilter filter)
{
    private const int BetweenLooksAtTheClock = 256;
    private static readonly TimeSpan Patience = TimeSpan.FromMilliseconds(.7);

    private int _next;

    public MessageList Found { get; } = new();

    public void Continue()
    {
        ForgetRemoved();
        var start = Stopwatch.GetTimestamp();
        for (var index = source.IndexOf(_next); index < source.Count; index++)
        {
            var message = source[index];
            if (filter.ShouldDisplayMessage(message))
                Found.Add(message);
            _next = message.Number + 1;
            if (index % BetweenLooksAtTheClock == 0 && Stopwatch.GetElapsedTime(start) > Patience)
                return;
        }
    }

    private void ForgetRemoved()
    {
        if (source.Count == 0)
            Found.Clear();
        else if (Found.Count > 0 && Found[0].Number < source[0].Number)
            Found.RemoveOldest(Found.IndexOf(source[0].Number));
    }
}
