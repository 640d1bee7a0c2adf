namespace Orlith.Advertisements.Selectors;

/// <summary>Whose turn it is.</summary>
public enum PatternEntry
{
    /// <summary>A letter without a meaning: whoever is there serves.</summary>
    Invalid,
    Mediation,
    CrossPromotion,
    Bidding,
}

/// <summary>Goes through a pattern, one letter for each advertisement that was seen.</summary>
public sealed class PatternEntryPlayer
{
    private readonly PatternEntry[] _entries;
    private readonly bool _loops;

    public PatternEntryPlayer(string pattern, bool loops)
    {
        // Without a letter it is always the turn of the mediation.
        _entries = [.. (pattern.Length > 0 ? pattern : "m").Select(Read)];
        _loops = loops;
    }

    /// <summary>Raised with the new place.</summary>
    public event Action<int>? Moved;

    public int Index { get; private set; }

    public PatternEntry CurrentStep => _entries[Index];

    public void AdvanceStep() => MoveTo(Index + 1);

    /// <summary>A place behind the end is the beginning for patterns that start again, and the last letter for others.</summary>
    public void MoveTo(int index)
    {
        Index =
            index < _entries.Length ? Math.Max(index, 0)
            : _loops ? 0
            : _entries.Length - 1;
        Moved?.Invoke(Index);
    }

    private static PatternEntry Read(char letter)
    {
        var entry = char.ToLowerInvariant(letter) switch
        {
            'm' => PatternEntry.Mediation,
            'c' => PatternEntry.CrossPromotion,
            'b' or 'o' => PatternEntry.Bidding,
            _ => PatternEntry.Invalid,
        };
        if (entry == PatternEntry.Invalid)
            Log.ErrorFormat("Invalid pattern entry character \"{0}\".", letter);
        return entry;
    }
}
