using System.Text;

namespace Velmora;

/// <summary>
/// A long message that is gathered line by line. Each message has a number, so that testers see whether it is a new
/// one.
/// </summary>
public static class DebugMessage
{
    private static readonly PerGame<State> Current = new(static () => new State());

    public static string Msg => $"{Current.Value.Text}";

    public static void Clear()
    {
        Current.Value.Text.Clear();
        Add($"Msg id : {Current.Value.Counter}");
    }

    public static void Add(string log) => Current.Value.Text.AppendLine(log);

    /// <summary>Call it when the message is complete.</summary>
    public static void Flush() => Current.Value.Counter++;

    private sealed class State
    {
        public readonly StringBuilder Text = new();
        public int Counter;
    }
}
