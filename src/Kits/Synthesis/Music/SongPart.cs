namespace Kits;

/// <summary>The notes of one instrument in a song, written as text.</summary>
/// <param name="loudness">
/// The loudness of its loudest three seconds, in decibels. So the parts are balanced by measuring, not by ear.
/// </param>
/// <param name="echo">The part of the sound that goes into the echo.</param>
public sealed class SongPart(string name, Instrument instrument, float loudness, float echo = .2f)
{
    /// <param name="At">The beginning in beats, like the length.</param>
    /// <param name="HalfSteps">The pitch in half steps above C0; null for drums.</param>
    public readonly record struct Entry(float At, float Beats, int? HalfSteps, float Strength);

    private readonly List<Entry> _entries = [];

    public string Name => name;
    public Instrument Instrument => instrument;
    public float Loudness => loudness;
    public float Echo => echo;
    public IReadOnlyList<Entry> Entries => _entries;

    /// <summary>The seconds by which notes are late at most.</summary>
    public float Looseness { get; init; }

    /// <summary>The part of its length for which a note is really held.</summary>
    public float Hold { get; init; } = .94f;

    /// <summary>How late every second step comes, as a part of a step.</summary>
    public float Swing { get; init; }

    /// <summary>
    /// Adds tones one step apart, such as "E4 - G4+C5 . | A4!". "-" holds a tone, "." rests, "+" joins a chord, and "!"
    /// stresses. Bar lines are only for the reader.
    /// </summary>
    /// <param name="beat">The beat at which it begins.</param>
    /// <param name="step">Beats from one tone to the next.</param>
    public SongPart Play(float beat, string score, float step = .5f, float strength = 1)
    {
        string[] tokens = score.Split([' ', '|', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < tokens.Length; i++)
        {
            if (tokens[i] is "." or "-")
                continue;

            int steps = 1;
            while (i + steps < tokens.Length && tokens[i + steps] == "-")
                steps++;
            bool isStressed = tokens[i].EndsWith('!');
            foreach (string tone in tokens[i].TrimEnd('!').Split('+'))
                Add(beat, i, step, steps, Pitch.Parse(tone), strength * (isStressed ? 1.25f : 1));
        }
        return this;
    }

    /// <summary>
    /// Adds strokes such as "X..x..o.", which are strong, soft and between the two. "." rests. Spaces are only for the
    /// reader.
    /// </summary>
    public SongPart Beat(float beat, string score, int repeat = 1, float step = .25f, float strength = 1)
    {
        string strokes = score.Replace(" ", "");
        for (int i = 0; i < strokes.Length * repeat; i++)
        {
            float stroke = strokes[i % strokes.Length] switch
            {
                'X' => 1,
                'o' => .7f,
                'x' => .42f,
                '.' => 0,
                var other => throw new FormatException($"'{other}' is no stroke."),
            };
            if (stroke > 0)
                Add(beat, i, step, 1, null, strength * stroke);
        }
        return this;
    }

    private void Add(float beat, int number, float step, int steps, int? halfSteps, float strength)
    {
        float late = number % 2 == 1 ? Swing * step : 0;
        _entries.Add(new Entry(beat + number * step + late, steps * step, halfSteps, strength));
    }
}
