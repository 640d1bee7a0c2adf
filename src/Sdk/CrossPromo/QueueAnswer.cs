using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Orlith.CrossPromo;

/// <summary>The server's answer to a request for one queue. Missing parts are empty.</summary>
internal sealed class QueueAnswer
{
    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutNull } },
    };

    /// <summary>The game for which the server has searched; empty if it doesn't tell.</summary>
    public string ProductId { get; init; } = "";
    public string WaterfallId { get; init; } = "";
    public IReadOnlyList<UnitQueue> Queues { get; init; } = [];

    /// <returns>Null if the text is no such answer.</returns>
    public static T? Parse<T>(string text)
        where T : class
    {
        try
        {
            return System.Text.Json.JsonSerializer.Deserialize<T>(text, Format);
        }
        catch (JsonException error)
        {
            Log.WarningFormat("[CP] The server's answer makes no sense: {0}", error.Message);
            return null;
        }
    }

    /// <summary>Reads null as an empty list, because some servers write it like that.</summary>
    private static void LeaveOutNull(JsonTypeInfo type)
    {
        foreach (var property in type.Properties)
        {
            if (property.Set is { } set)
                property.Set = (target, value) =>
                {
                    if (value != null)
                        set(target, value);
                };
        }
    }

    public UnitQueue? Find(AdUnit unit) => Queues.FirstOrDefault(queue => queue.AdUnit == unit.ServerName());

    internal sealed record UnitQueue
    {
        public string AdUnit { get; init; } = "";
        public IReadOnlyList<Item> Queue { get; init; } = [];
        public SelectorData? SelectorData { get; init; }
    }

    internal sealed record Item
    {
        public string ProductName { get; init; } = "";
        public string CreativeId { get; init; } = "";
        public string CreativeName { get; init; } = "";
        public string? Deeplink { get; init; }
        public IReadOnlyList<Asset> Assets { get; init; } = [];
        public Targets ClickTargets { get; init; } = new();
        public Calls Analytics { get; init; } = new();
    }

    internal sealed record Asset
    {
        public string Url { get; init; } = "";
        public string AdUnitFormat { get; init; } = "";
        public string AssetId { get; init; } = "";
        public string OriginalName { get; init; } = "";

        /// <summary>The size in bytes; empty if the server doesn't know it.</summary>
        public string Size { get; init; } = "";

        /// <summary>True for a page with more than one game, which has its own films.</summary>
        public bool IsSplitScreen { get; init; }

        /// <inheritdoc cref="IsSplitScreen"/>
        public bool IsMoreGames { get; init; }
    }

    internal sealed record Targets
    {
        public Target? GooglePlay { get; init; }
        public Target? AmazonStore { get; init; }
        public Target? SamsungStore { get; init; }
        public Target? AppStore { get; init; }
        public Target? Web { get; init; }
    }

    internal sealed record Target
    {
        /// <summary>The address; empty where the package is enough.</summary>
        public string Url { get; init; } = "";
        public string BundleId { get; init; } = "";

        /// <summary>Tells the store which game has sent the player.</summary>
        public string UtmSource
        {
            get;
            init => field = value.Length > 0 ? value : field;
        } = "fennick_crosspromo";

        public bool IgnoreWhitelist { get; init; }
    }

    internal sealed record Calls
    {
        public IReadOnlyList<Call> OnImpression { get; init; } = [];
        public IReadOnlyList<Call> OnClick { get; init; } = [];
    }

    internal sealed record Call
    {
        public string Uri { get; init; } = "";

        /// <summary>True if the address isn't for counting, but is shown instead of the store.</summary>
        public bool OpenInForeground { get; init; }
    }
}

internal static class AdUnits
{
    public static string ServerName(this AdUnit unit) =>
        unit switch
        {
            AdUnit.EmbeddedSquare => "embedded",
            AdUnit.Banner => "banner",
            AdUnit.Interstitial => "interstitial",
            AdUnit.Rewarded => "rewarded",
            AdUnit.InteractiveIcon => "interactiveIcons",
            _ => "unknown",
        };

    /// <summary>The formats of films and pictures that fit, the best first.</summary>
    public static IReadOnlyList<string> Films(this AdUnit unit, bool isLandscape) =>
        unit switch
        {
            AdUnit.EmbeddedSquare => ["hdEmbeddedFormat"],
            AdUnit.Banner => ["hdBannerFormat", "sdBannerFormat"],
            AdUnit.Interstitial => ForShape("videoInterstitialFormat", isLandscape),
            AdUnit.Rewarded => ForShape("videoRewardedFormat", isLandscape),
            AdUnit.InteractiveIcon =>
            [
                "gifInteractiveIconFormat",
                "bigInteractiveIconsFormat",
                "smallInteractiveIconsFormat",
            ],
            _ => [],
        };

    /// <summary>
    /// The formats of the pages on which films are shown. Empty for advertisements that are drawn beside other things.
    /// </summary>
    public static IReadOnlyList<string> Pages(this AdUnit unit, bool isLandscape) =>
        unit switch
        {
            AdUnit.Interstitial => ForShape("htmlInterstitialFormat", isLandscape),
            AdUnit.Rewarded => ForShape("htmlRewardedFormat", isLandscape),
            _ => [],
        };

    private static string[] ForShape(string format, bool isLandscape) =>
        isLandscape ? [$"{format}Landscape", format] : [format];
}
