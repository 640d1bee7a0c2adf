namespace Orlith.CrossPromo;

/// <summary>The server's answer to a request for the page with all games. Both lists know a game by its package.</summary>
internal sealed class MoreGamesAnswer
{
    public string HtmlUrl { get; init; } = "";
    public IReadOnlyDictionary<string, QueueAnswer.Targets> ClickTargets { get; init; } =
        new Dictionary<string, QueueAnswer.Targets>();
    public IReadOnlyDictionary<string, QueueAnswer.Calls> Analytics { get; init; } =
        new Dictionary<string, QueueAnswer.Calls>();
}

/// <summary>The page with all games of the studio, and where each of them leads.</summary>
/// <param name="Games">By their packages.</param>
internal sealed record MoreGames(AdFile Page, IReadOnlyDictionary<string, Creative> Games)
{
    /// <returns>Null without a page.</returns>
    public static MoreGames? From(MoreGamesAnswer answer, CreativeDownloads downloads)
    {
        if (!Links.TryParse(answer.HtmlUrl, out _))
            return null;
        var games = answer
            .ClickTargets.Select(target =>
                Creative.From(
                    new QueueAnswer.Item
                    {
                        ProductName = target.Key,
                        CreativeId = target.Key,
                        CreativeName = target.Key,
                        ClickTargets = target.Value,
                        Analytics = answer.Analytics.GetValueOrDefault(target.Key) ?? new(),
                    },
                    "more games"
                )
            )
            .OfType<Creative>();
        return new MoreGames(
            downloads.FileOf(new QueueAnswer.Asset { Url = answer.HtmlUrl }),
            games.ToDictionary(static game => game.BundleId)
        );
    }
}
