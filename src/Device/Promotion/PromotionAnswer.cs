using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Device;

/// <summary>The server's answers to games that ask for advertisements.</summary>
internal static class PromotionAnswer
{
    /// <summary>
    /// The files for each kind of place: a film and, if the advertisement covers the screen, the page to show it on.
    /// </summary>
    private static readonly Dictionary<string, (string Film, string? Page)> Formats = new()
    {
        ["embedded"] = ("hdEmbeddedFormat", null),
        ["banner"] = ("hdBannerFormat", null),
        ["interstitial"] = ("videoInterstitialFormat", "htmlInterstitialFormat"),
        ["rewarded"] = ("videoRewardedFormat", "htmlRewardedFormat"),
        ["interactiveIcons"] = ("gifInteractiveIconFormat", null),
    };

    /// <summary>The stores that have the studio's games, by their names in answers and in queries.</summary>
    private static readonly (string Target, string Store)[] Stores =
    [
        ("googlePlay", PromotionFiles.UsualStore),
        ("amazonStore", "amazon"),
        ("samsungStore", "samsung"),
        ("appStore", "ios"),
    ];

    /// <summary>Lists the advertisements for each kind of place.</summary>
    /// <param name="query">The game's query.</param>
    public static string Queues(
        JsonNode query,
        IReadOnlyList<string> creatives,
        PromotionFiles files,
        PromotionSettings settings
    )
    {
        var units = query["adUnits"]?.AsArray().Select(static unit => (string?)unit ?? "") ?? [];
        var queues = units
            .Where(Formats.ContainsKey)
            .Select(
                (unit, place) =>
                    new JsonObject
                    {
                        ["adUnit"] = unit,
                        ["queue"] = new JsonArray([
                            .. Turned(creatives, place).Select((one, number) => Item(one, number, unit, files)),
                        ]),
                        ["selectorData"] = new JsonObject { ["defaultPattern"] = settings.Pattern },
                    }
            );
        return new JsonObject
        {
            ["productId"] = (string?)query["productId"],
            ["waterfallId"] = "house",
            ["queueName"] = (string?)query["queueName"],
            ["queues"] = new JsonArray([.. queues]),
        }.ToJsonString();
    }

    /// <summary>The page with all games, and the addresses that each of them leads to.</summary>
    public static string MoreGames(IReadOnlyList<string> creatives, PromotionFiles files)
    {
        const string unit = "moreGames";
        return new JsonObject
        {
            ["htmlUrl"] = creatives.Count > 0 ? files.ListPage : "",
            ["clickTargets"] = new JsonObject(creatives.Select(one => ByPackage(one, Targets(one, files)))),
            ["analytics"] = new JsonObject(creatives.Select(one => ByPackage(one, Analytics(one, unit, files)))),
        }.ToJsonString();

        static KeyValuePair<string, JsonNode?> ByPackage(string creative, JsonNode value) =>
            new(PromotionFiles.PackageOf(creative), value);
    }

    /// <summary>Proves to a phone that one game may advertise another one.</summary>
    public static string Signature(string source, string promoted)
    {
        var nonce = Guid.NewGuid().ToString();
        var time = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
        return new JsonObject
        {
            ["promoted_app"] = promoted,
            ["source_app"] = source,
            ["nonce"] = nonce,
            ["signature"] = Convert.ToHexStringLower(
                SHA256.HashData(Encoding.UTF8.GetBytes($"{source} {promoted} {nonce} {time}"))
            ),
            ["campaign_id"] = 1,
            ["timestamp"] = time,
        }.ToJsonString();
    }

    /// <summary>Turns the order, so that each kind of place begins with another game.</summary>
    private static IEnumerable<string> Turned(IReadOnlyList<string> creatives, int by) =>
        creatives.Select((_, i) => creatives[(i + by) % creatives.Count]);

    private static JsonNode Item(string creative, int number, string unit, PromotionFiles files)
    {
        var (film, page) = Formats[unit];
        var icon = unit == "interactiveIcons";
        var assets = new JsonArray { Asset(icon ? files.Icon(creative) : files.Film(creative), film, creative, files) };
        if (page != null)
            assets.Add(Asset(files.SinglePage, page, "single", files));
        // Every second game shares the screen with the next one when its turn comes again.
        if (unit == "interstitial" && number % 2 == 1)
        {
            var pair = Asset(files.PairPage(creative), page!, $"{creative}-pair", files);
            pair["isSplitScreen"] = true;
            assets.Add(pair);
        }
        return new JsonObject
        {
            ["productName"] = creative,
            ["productId"] = PromotionFiles.PackageOf(creative),
            ["creativeId"] = $"{creative}-{unit}",
            ["creativeName"] = creative,
            ["assets"] = assets,
            ["clickTargets"] = Targets(creative, files),
            ["analytics"] = Analytics(creative, unit, files),
        };
    }

    /// <summary>
    /// Describes a file. The size of an icon is unknown, because icons are only drawn when they are needed.
    /// </summary>
    private static JsonObject Asset(string url, string format, string name, PromotionFiles files) =>
        new()
        {
            ["url"] = url,
            ["adUnitFormat"] = format,
            ["assetId"] = $"{name}-1",
            ["originalName"] = name,
            ["size"] = $"{files.Read(url)?.Length}",
        };

    private static JsonObject Targets(string creative, PromotionFiles files) =>
        new(
            Stores.Select(one => new KeyValuePair<string, JsonNode?>(
                one.Target,
                new JsonObject
                {
                    ["url"] = files.Store(creative, one.Store),
                    ["bundleId"] = PromotionFiles.PackageOf(creative),
                }
            ))
        );

    private static JsonObject Analytics(string creative, string unit, PromotionFiles files) =>
        new()
        {
            ["onImpression"] = Calls(files.Seen(creative, unit)),
            ["onClick"] = Calls(files.Clicked(creative, unit)),
        };

    private static JsonArray Calls(string uri) => [new JsonObject { ["uri"] = uri }];
}
