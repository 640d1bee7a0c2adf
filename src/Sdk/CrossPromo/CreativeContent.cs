namespace Orlith.CrossPromo;

/// <summary>
/// One way to present a game: a film, the page to show it on, or both. It can't be used while one of them is missing.
/// </summary>
/// <param name="Page">The page. Advertisements that are drawn beside other things of the game need none.</param>
/// <param name="Film">The film. A page with several games has its own.</param>
/// <param name="Asset">The main file, as the server sees it.</param>
internal sealed record CreativeContent(AdFile? Page, AdFile? Film, QueueAnswer.Asset Asset)
{
    public IEnumerable<AdFile> Files => new[] { Page, Film }.OfType<AdFile>();

    public bool IsComplete => Files.All(static file => file.Path != null);

    /// <summary>
    /// All ways that the server has for this kind of advertisement. Pages and films belong together in their order.
    /// </summary>
    /// <returns>Empty if a file that it needs is missing.</returns>
    public static IReadOnlyList<CreativeContent> Find(
        IReadOnlyList<QueueAnswer.Asset> assets,
        AdUnit unit,
        bool isLandscape,
        Func<QueueAnswer.Asset, AdFile> fileOf
    )
    {
        var films = FirstOf(unit.Films(isLandscape));
        var formats = unit.Pages(isLandscape);
        var pages = FirstOf(formats);
        CreativeContent[] contents =
            formats.Count == 0
                ? [.. films.Select(film => new CreativeContent(null, fileOf(film), film))]
                :
                [
                    .. pages.Zip(films, (page, film) => new CreativeContent(fileOf(page), fileOf(film), film)),
                    .. pages
                        .Where(static page => page.IsSplitScreen || page.IsMoreGames)
                        .Select(page => new CreativeContent(fileOf(page), null, page)),
                ];
        return contents.All(static one => one.Files.All(IsFetchable)) ? contents : [];

        QueueAnswer.Asset[] FirstOf(IReadOnlyList<string> formats) =>
            formats
                .Select(format => assets.Where(asset => asset.AdUnitFormat == format && CanShow(asset)).ToArray())
                .FirstOrDefault(static found => found.Length > 0, []);

        // The strip beside the game shows pictures, no films.
        bool CanShow(QueueAnswer.Asset asset) =>
            unit != AdUnit.Banner || !asset.Url.Split('?')[0].EndsWith(".mp4", StringComparison.OrdinalIgnoreCase);

        static bool IsFetchable(AdFile file) => Links.TryParse(file.Url, out _);
    }
}
