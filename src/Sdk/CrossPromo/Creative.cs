namespace Orlith.CrossPromo;

/// <summary>The advertisement for one game, as the server describes it.</summary>
internal sealed class Creative
{
    private int _turn;

    public required string Id { get; init; }
    public required string Name { get; init; }
    public required string Campaign { get; init; }

    /// <summary>Ways to present it, which take turns.</summary>
    public IReadOnlyList<CreativeContent> Contents { get; init; } = [];

    /// <summary>The page of the game in its store; an absolute web address.</summary>
    public required string StoreUrl { get; init; }

    /// <summary>The link that is used instead of the store if the player has the game.</summary>
    public string? Deeplink { get; init; }

    /// <summary>Where the server wants a click to lead instead of the store.</summary>
    public string? Page { get; init; }

    /// <summary>The id of the game.</summary>
    public required string BundleId { get; init; }

    /// <summary>True if it is shown to players who have the game, too.</summary>
    public bool IsForEverybody { get; init; }

    public required IReadOnlyList<string> Impressions { get; init; }
    public required IReadOnlyList<string> Clicks { get; init; }

    /// <summary>The next way to present it whose files are all here; null without one.</summary>
    public CreativeContent? Current =>
        Enumerable
            .Range(_turn, Contents.Count)
            .Select(i => Contents[i % Contents.Count])
            .FirstOrDefault(static content => content.IsComplete);

    /// <returns>Null if it leads nowhere.</returns>
    public static Creative? From(
        QueueAnswer.Item item,
        string campaign,
        IReadOnlyList<CreativeContent>? contents = null
    )
    {
        if (contents is { Count: 0 } || TargetStore.WayTo(item.ClickTargets) is not var (store, page))
        {
            Log.WarningFormat("[CP] '{0}' lacks a file or a page and is left out.", item.ProductName);
            return null;
        }
        return new Creative
        {
            Id = item.CreativeId,
            Name = item.CreativeName,
            Campaign = campaign,
            Contents = contents ?? [],
            StoreUrl = page,
            Deeplink = item.Deeplink,
            BundleId = store.BundleId,
            IsForEverybody = store.IgnoreWhitelist,
            Impressions = [.. item.Analytics.OnImpression.Select(static call => call.Uri)],
            Clicks =
            [
                .. item.Analytics.OnClick.Where(static call => !call.OpenInForeground).Select(static call => call.Uri),
            ],
            Page = item.Analytics.OnClick.FirstOrDefault(static call => call.OpenInForeground)?.Uri,
        };
    }

    /// <summary>Called when one way to present it was seen, so another one comes next.</summary>
    public void Turn(CreativeContent shown) => _turn = Contents.Index().First(one => one.Item == shown).Index + 1;

    /// <summary>Called when the server has described the same creative anew.</summary>
    public void ContinueAfter(Creative before) => _turn = before._turn;
}
