namespace Orlith.Advertisements.Selectors;

/// <summary>The provider whose turn it is.</summary>
public enum PatternEntry
{
    /// <summary>A letter without a meaning: any provider may serve.</summary>
    Invalid,
    Mediation,
    CrossPromotion,
    Bidding,
}

/// <summary>The letters that patterns are written in.</summary>
public static class PatternEntryExtensions
{
    public static PatternEntry ToPatternEntry(this char letter)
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

    public static char GetChar(this PatternEntry entry) =>
        entry switch
        {
            PatternEntry.Invalid => 'i',
            PatternEntry.Mediation => 'm',
            PatternEntry.CrossPromotion => 'c',
            PatternEntry.Bidding => 'b',
            _ => throw new ArgumentOutOfRangeException(nameof(entry)),
        };
}

/// <summary>Goes through a pattern, one letter for each advertisement that was seen.</summary>
public sealed class PatternEntryPlayer
{
    private readonly PatternEntry[] _entries;

    public PatternEntryPlayer(string pattern, bool loops)
    {
        // Without a letter it is always the turn of the mediation.
        PatternString = pattern.Length > 0 ? pattern.ToLowerInvariant() : "m";
        _entries = [.. PatternString.Select(static letter => letter.ToPatternEntry())];
        Loop = loops;
    }

    /// <summary>Raised with the new place in the pattern.</summary>
    public event Action<int>? Moved;

    /// <summary>The pattern in small letters.</summary>
    public string PatternString { get; }

    /// <summary>True if it starts again after its last letter. Otherwise it stays there.</summary>
    public bool Loop { get; }

    public int Index { get; private set; }

    public PatternEntry CurrentStep => _entries[Index];

    public void AdvanceStep() => MoveTo(Index + 1);

    public void Reset() => MoveTo(0);

    /// <summary>
    /// Goes to a place in the pattern. Behind the end, patterns that start again go to their beginning, and others to
    /// the last letter.
    /// </summary>
    public void MoveTo(int index)
    {
        Index =
            index < _entries.Length ? Math.Max(index, 0)
            : Loop ? 0
            : _entries.Length - 1;
        Moved?.Invoke(Index);
    }
}
