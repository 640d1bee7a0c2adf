namespace Orlith.CrossPromo;

/// <summary>One advertisement as the server describes it, with the file that is fetched for it.</summary>
internal sealed class Creative
{
    public required string Id { get; init; }
    public required string Name { get; init; }
    public required string Campaign { get; init; }
    public required QueueAnswer.Asset Asset { get; init; }

    /// <summary>Where the game can be had; an absolute web address.</summary>
    public required string StoreUrl { get; init; }

    /// <summary>Goes before the store where the player has the game.</summary>
    public string? Deeplink { get; init; }

    /// <summary>Where the server wants a click to lead instead of the store.</summary>
    public string? Page { get; init; }

    /// <summary>Of the game.</summary>
    public required string BundleId { get; init; }

    /// <summary>It is shown to those who have the game, too.</summary>
    public bool IsForEverybody { get; init; }

    public required IReadOnlyList<string> Impressions { get; init; }
    public required IReadOnlyList<string> Clicks { get; init; }

    /// <summary>Where the file lies; null until it has come.</summary>
    public string? File { get; set; }

    public bool IsReady => File != null;

    /// <returns>Null if it can't be shown or leads nowhere.</returns>
    public static Creative? From(QueueAnswer.Item item, AdUnit unit, string campaign)
    {
        var file = unit.Formats()
            .Select(format => item.Assets.FirstOrDefault(asset => asset.AdUnitFormat == format))
            .FirstOrDefault(static asset => asset != null);
        var store = item.ClickTargets.GooglePlay ?? item.ClickTargets.Web;
        if (!Links.TryParse(file?.Url, out _) || !Links.TryParse(store?.Url, out _))
        {
            Log.WarningFormat("[CP] '{0}' lacks a file or a page and is left out.", item.ProductName);
            return null;
        }
        return new Creative
        {
            Id = item.CreativeId,
            Name = item.CreativeName,
            Campaign = campaign,
            Asset = file!,
            StoreUrl = store!.Url,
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
}
