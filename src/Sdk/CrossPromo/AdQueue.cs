namespace Orlith.CrossPromo;

/// <summary>The creatives of one kind of room, which take turns. One without its file is passed over until that comes.</summary>
/// <param name="canShow">Whether a creative is for this player at all.</param>
/// <param name="inAdvance">How many have their files before their turn.</param>
internal sealed class AdQueue(Func<Creative, bool> canShow, int inAdvance)
{
    private List<Creative> _all = [];
    private int _next;

    public Creative? NextReady => Turn.FirstOrDefault(static one => one.IsReady);

    /// <summary>From the next one on, all once that are for this player.</summary>
    public IEnumerable<Creative> Turn =>
        Enumerable.Range(_next, _all.Count).Select(i => _all[i % _all.Count]).Where(canShow);

    /// <summary>Takes the server's list over. Whose turn it was stays, and files that are here aren't fetched again.</summary>
    public void Replace(IReadOnlyList<Creative> creatives)
    {
        var before = _all;
        var next = before.Count > 0 ? before[_next].Id : null;
        foreach (var creative in creatives)
            creative.File = before.Find(one => one.Asset.Url == creative.Asset.Url)?.File;
        _all = [.. creatives.DistinctBy(static one => one.Id)];
        _next = Math.Max(0, _all.FindIndex(one => one.Id == next));
    }

    /// <summary>The ones that will be due soon and have no file yet.</summary>
    public IEnumerable<Creative> Missing => Turn.Take(inAdvance).Where(static one => !one.IsReady);

    /// <summary>It was shown, so the one after it is next.</summary>
    public void Advance(Creative shown)
    {
        var place = _all.FindIndex(one => one.Id == shown.Id);
        if (place >= 0)
            _next = (place + 1) % _all.Count;
    }
}
