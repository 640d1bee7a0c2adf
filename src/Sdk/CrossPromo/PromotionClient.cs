using System.Text.Json.Nodes;
using Device;
using Orlith.Metadata;

namespace Orlith.CrossPromo;

/// <summary>Asks the studio's server for queues. The last one for players without a network is kept on the disk.</summary>
internal sealed class PromotionClient(CrossPromoConfigNode settings)
{
    public const string OfflineQueue = "offline";

    private const string Route = "api/runtime/queue";
    private const float Patience = 10;

    private static string OfflineFile =>
        Path.Combine(Application.Folders.Persistent, $"cross-promo-{OfflineQueue}-cached-response.json");

    /// <returns>Null without an answer that makes sense.</returns>
    public async Task<QueueAnswer?> AskAsync(string queue)
    {
        var server = settings.ServerUrl.Length > 0 ? settings.ServerUrl : Handset.Current.Promotion.Address;
        var call = WebCall.PostJson(server + Route, Query(queue).ToJsonString()) with { PatienceSeconds = Patience };
        var answer = await Web.Send(call);
        var list = answer.IsSuccess ? QueueAnswer.Parse(answer.Text) : null;
        if (queue != OfflineQueue)
            return list;
        if (list == null)
            return SafeFile.Read(OfflineFile).Bytes is { } known
                ? QueueAnswer.Parse(System.Text.Encoding.UTF8.GetString(known))
                : null;
        Keep(answer.Text);
        return list;
    }

    private static void Keep(string text)
    {
        try
        {
            SafeFile.Write(OfflineFile, System.Text.Encoding.UTF8.GetBytes(text));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.WarningFormat("[CP] The queue for players without a network can't be kept: {0}", error.Message);
        }
    }

    /// <summary>About the player and his machine only what he allows.</summary>
    private static JsonObject Query(string queue)
    {
        AdUnit[] units =
        [
            AdUnit.Banner,
            AdUnit.EmbeddedSquare,
            AdUnit.Rewarded,
            AdUnit.Interstitial,
            AdUnit.InteractiveIcon,
        ];
        var query = new JsonObject
        {
            ["productId"] = Core.GetService<IApplicationMetadataService>()?.StoreApplicationIdentifier,
            ["queueName"] = queue,
            ["osType"] = "android",
            ["supportedClickTargets"] = new JsonArray("android", "web"),
            ["adUnits"] = new JsonArray([.. units.Select(static unit => (JsonNode)unit.ServerName())]),
        };
        if (!Core.GetService<IConsentService>().AllowsAdvertisers())
            return query;
        query["userCountry"] = Machine.Locale.Region;
        query["deviceModel"] = Machine.Model;
        query["osVersion"] = Machine.OperatingSystemName;
        return query;
    }
}
