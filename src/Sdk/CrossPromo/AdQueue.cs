namespace Orlith.CrossPromo;

/// <summary>
/// The creatives of one kind of advertisement, which take turns. If one lacks a file, it is passed over until the file
/// comes.
/// </summary>
/// <param name="canShow">Whether a creative is for this player at all.</param>
/// <param name="inAdvance">The number of creatives that have their files before their turn.</param>
internal sealed class AdQueue(Func<Creative, bool> canShow, int inAdvance)
{
    private List<Creative> _all = [];
    private int _next;

    public Creative? NextReady => Turn.FirstOrDefault(static one => one.Current != null);

    /// <summary>The creatives for this player, each once, from the next one on.</summary>
    public IEnumerable<Creative> Turn =>
        Enumerable.Range(_next, _all.Count).Select(i => _all[i % _all.Count]).Where(canShow);

    /// <summary>Takes over the server's list. The next creative stays the same.</summary>
    public void Replace(IReadOnlyList<Creative> creatives)
    {
        var before = _all;
        var next = before.Count > 0 ? before[_next].Id : null;
        _all = [.. creatives.DistinctBy(static one => one.Id)];
        foreach (var creative in _all)
            if (before.Find(one => one.Id == creative.Id) is { } known)
                creative.ContinueAfter(known);
        _next = Math.Max(0, _all.FindIndex(one => one.Id == next));
    }

    /// <summary>The missing files of the creatives that will be due soon, for all ways to present them.</summary>
    public IEnumerable<AdFile> Missing =>
        Turn.Take(inAdvance)
            .SelectMany(static one => one.Contents)
            .SelectMany(static content => content.Files)
            .Where(static file => file.Path == null);

    /// <summary>Called when a creative was shown, so the one after it is next.</summary>
    public void Advance(Creative shown, CreativeContent content)
    {
        shown.Turn(content);
        var place = _all.FindIndex(one => one.Id == shown.Id);
        if (place >= 0)
            _next = (place + 1) % _all.Count;
    }
}
