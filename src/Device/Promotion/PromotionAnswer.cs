using System.Text.Json.Nodes;

namespace Device;

/// <summary>What the server says to a game that asks for advertisements: for each room the creatives that fit there.</summary>
internal static class PromotionAnswer
{
    public const string IconEnding = ".gif";

    /// <summary>The files that each kind of room needs.</summary>
    private static readonly Dictionary<string, string[]> Formats = new()
    {
        ["embedded"] = ["hdEmbeddedFormat"],
        ["banner"] = ["hdBannerFormat"],
        ["interstitial"] = ["htmlInterstitialFormat", "videoInterstitialFormat"],
        ["rewarded"] = ["htmlRewardedFormat", "videoRewardedFormat"],
        ["interactiveIcons"] = ["gifInteractiveIconFormat"],
    };

    /// <param name="query">As the game has sent it.</param>
    /// <param name="server">Where the files lie and clicks are counted.</param>
    public static string To(JsonNode query, string server, IReadOnlyList<string> creatives, PromotionSettings settings)
    {
        var units = query["adUnits"]?.AsArray().Select(static unit => (string?)unit ?? "") ?? [];
        var queues = units
            .Where(Formats.ContainsKey)
            .Select(
                (unit, place) =>
                    new JsonObject
                    {
                        ["adUnit"] = unit,
                        ["queue"] = new JsonArray([.. Turned(creatives, place).Select(one => Item(one, unit, server))]),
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

    /// <summary>Each room begins with another game.</summary>
    private static IEnumerable<string> Turned(IReadOnlyList<string> creatives, int by) =>
        creatives.Select((_, i) => creatives[(i + by) % creatives.Count]);

    private static JsonNode Item(string creative, string unit, string server)
    {
        var store = new JsonObject { ["url"] = $"{server}store/{creative}", ["bundleId"] = $"games.{creative}" };
        var files = Formats[unit]
            .Select(format =>
                (JsonNode)
                    new JsonObject
                    {
                        ["url"] = $"{server}files/{creative}{(unit == "interactiveIcons" ? IconEnding : "")}",
                        ["adUnitFormat"] = format,
                        ["assetId"] = $"{creative}-1",
                        ["originalName"] = creative,
                    }
            );
        return new JsonObject
        {
            ["productName"] = creative,
            ["productId"] = $"games.{creative}",
            ["creativeId"] = $"{creative}-{unit}",
            ["creativeName"] = creative,
            ["assets"] = new JsonArray([.. files]),
            ["clickTargets"] = new JsonObject { ["googlePlay"] = store },
            ["analytics"] = new JsonObject
            {
                ["onImpression"] = Calls($"{server}seen?creative={{CREATIVE_ID}}&campaign={{CAMPAIGN_ID}}"),
                ["onClick"] = Calls($"{server}clicked?creative={{CREATIVE_ID}}&game={creative}"),
            },
        };
    }

    private static JsonArray Calls(string uri) => [new JsonObject { ["uri"] = uri }];
}
