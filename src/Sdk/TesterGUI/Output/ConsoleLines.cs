/*
 * Makes the single line that the console shows for a message, and keeps results in 512 places so
 * that Make runs only when the message or the view has changed.
 */
using System.Globalization;

namespace Orlith.TesterGUI;

/// <summary>Turns messages into single lines, and remembers those that were just on the screen.</summary>
internal sealed class ConsoleLines(ConsoleView view, int longest)
{
    private const int Remembered = 512;

    private readonly (int Number, int Version, string Text, string Line)[] _lines = new (int, int, string, string)[
        Remembered
    ];

    public string Of(in ConsoleMessage message)
    {
        // Messages 88 and 600 share place 88, and the later one overwrites the other. The ref
        // makes the assignment below write into the array.
        ref var known = ref _lines[message.Number % Remembered];
        // The number alone isn't enough, as opened files count from 1 like the live log. The cast
        // compares references, which is cheaper than comparing long texts.
        if (known.Number != message.Number || known.Version != view.Version || known.Text != (object)message.Text)
            known = (message.Number, view.Version, message.Text, Make(message));
        return known.Line;
    }

    private string Make(in ConsoleMessage message)
    {
        var text = message.Text;
        if (view.Zoom is { } zoom)
        {
            // Both ends are clipped: with 20..220, a text of 50 characters shows its last 30 and
            // one of 10 shows [].
            var start = Math.Min(zoom.Start.Value, text.Length);
            text = $"[{text[start..Math.Min(zoom.End.Value, text.Length)]}]";
        }
        else if (longest >= 0 && text.Length > longest)
        {
            text = $"{text.AsSpan(0, longest)} (log trimmed)";
        }
        text = text.ReplaceLineEndings(" ");
        return view.HasLineNumbers ? string.Create(CultureInfo.InvariantCulture, $"{message.Number} {text}") : text;
    }
}
