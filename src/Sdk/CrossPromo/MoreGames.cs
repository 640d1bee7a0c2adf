using Device;

namespace Orlith.CrossPromo;

/// <summary>
/// The server's answer to a request for the page with all games. Both lists know a game by its package.
/// </summary>
internal sealed class MoreGamesAnswer
{
    public string HtmlUrl { get; init; } = "";
    public IReadOnlyDictionary<string, QueueAnswer.Targets> ClickTargets { get; init; } =
        new Dictionary<string, QueueAnswer.Targets>();
    public IReadOnlyDictionary<string, QueueAnswer.Calls> Analytics { get; init; } =
        new Dictionary<string, QueueAnswer.Calls>();
}

/// <summary>The page with all games of the studio, and where each of them leads.</summary>
/// <param name="Games">The games by their packages.</param>
internal sealed record MoreGames(AdFile Page, IReadOnlyDictionary<string, ListedGame> Games)
{
    /// <returns>Null without a page.</returns>
    public static MoreGames? From(MoreGamesAnswer answer, AssetsDownloadManager downloads)
    {
        if (!Links.TryParse(answer.HtmlUrl, out var page))
            return null;
        var games = answer
            .ClickTargets.Select(target =>
                Creative.From(
                    new QueueAnswer.Item
                    {
                        ProductName = target.Key,
                        CreativeId = target.Key,
                        CreativeName = target.Key,
                        ClickTargets = target.Value ?? new(),
                        Analytics = Counted(answer.Analytics.GetValueOrDefault(target.Key) ?? new()),
                    },
                    "more games"
                )
            )
            .OfType<Creative>();
        return new MoreGames(
            downloads.FileOf(new QueueAnswer.Asset { Url = Guarded(page, answer.HtmlUrl) }),
            games.ToDictionary(static game => game.Id, static game => new ListedGame(game))
        );
    }

    /// <summary>
    /// Makes sure that addresses are safe, so that the page can't be changed on its way. A page of this machine itself
    /// doesn't need that.
    /// </summary>
    private static string Guarded(Uri page, string address) =>
        page.IsLoopback ? address : address.Replace("http://", "https://", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// The calls of a click on this page. They all only count the click: none of them is shown instead of the store.
    /// </summary>
    private static QueueAnswer.Calls Counted(QueueAnswer.Calls calls) =>
        calls with
        {
            OnClick = [.. calls.OnClick.Select(static call => call with { OpenInForeground = false })],
        };
}

/// <summary>
/// A game on that page. It counts once, even if the player opens the page again or comes back to the game.
/// </summary>
internal sealed class ListedGame(Creative game)
{
    private readonly Tracking _tracking = new(game);
    private bool _wasSeen;
    private Task<string?>? _click;

    public void AddTrackingParam(string key, string value) => _tracking.Add(key, value);

    public void See()
    {
        if (_wasSeen)
            return;
        _wasSeen = true;
        _tracking.SeenAsync().Forget();
    }

    public async Task VisitAsync()
    {
        _click ??= _tracking.ClickedAsync();
        var store = await _click ?? game.StoreUrl;
        if (!Handset.Current.Apps.Open(game.BundleId))
            Links.Open(store);
    }
}
