/*
 * Puts the questions of cross promotion to the server and turns each answer into an object, or
 * into null where none is usable. Queues and the page with all games are posted: QueryAsync builds
 * the body and PostAsync sends it. The whitelist and the signature go through GetAsync, which
 * leaves HasMissed and IsAway as they are. IsAway follows the latest post, while HasMissed only
 * gathers failures here, so whoever reacts to it has to reset it. Only the offline queue is
 * written to the disk and read back when the server fails.
 */
using System.Text.Json.Nodes;
using Device;
using Orlith.CrossPromo.ApiConnector;
using Orlith.Metadata;

namespace Orlith.CrossPromo;

/// <summary>
/// Asks the studio's server for queues. The last one for players without a network is kept on the disk.
/// </summary>
internal sealed class PromotionClient(CrossPromoConfigNode settings)
{
    public const string DefaultQueue = "default";
    public const string OfflineQueue = "offline";

    private const string QueueRoute = "api/runtime/queue";
    private const string MoreGamesRoute = "api/runtime/MoreGamesQueue";
    private const string WhitelistRoute = "api/Whitelists/{productId}";
    private const string SignatureRoute =
        "api/get-skad-signature?promoted_app_id={promoted}&source_app_id={source}&ad_unit={unit}&api_version=2.1";
    private const int Patience = 10;

    /// <summary>
    /// An address in the settings wins over the machine's own. Slashes at the end are cut because
    /// PostAsync adds one before the route.
    /// </summary>
    private string Server =>
        (settings.ServerUrl.Length > 0 ? settings.ServerUrl : Handset.Current.Promotion.Address).TrimEnd('/');

    /// <summary>
    /// Without a metadata service or a store identifier, the application's own identifier is used.
    /// AskAsync compares the answer with the same value.
    /// </summary>
    private static string ProductId =>
        Core.GetService<IApplicationMetadataService>()?.StoreApplicationIdentifier ?? Application.Identity.Identifier;

    private static string OfflineFile =>
        Path.Combine(Application.Folders.Persistent, $"cross-promo-{OfflineQueue}-cached-response.json");

    /// <summary>True if a request has failed that may succeed soon.</summary>
    public bool HasMissed { get; set; }

    /// <summary>True if the last question reached no server at all.</summary>
    public bool IsAway { get; private set; }

    /// <returns>The answer; null if there is none that makes sense.</returns>
    public async Task<QueueAnswer?> AskAsync(string queue)
    {
        string[] units = [.. settings.Units.Select(static unit => unit.ServerName())];
        // With no units nothing is sent, both flags stay as they were, and not even the kept
        // offline queue is read.
        if (units.Length == 0)
            return null;
        var text = await PostAsync(QueueRoute, await QueryAsync(queue, units));
        var list = text == null ? null : QueueAnswer.Parse<QueueAnswer>(text);
        // If a network wants a log-in first, its page is the answer to every request.
        HasMissed |= text != null && list == null;
        // A wrong product is only logged; the list is used all the same.
        if (list is { ProductId.Length: > 0 } && list.ProductId != ProductId)
            Log.WarningFormat("[CP] The server was asked for {0} and has answered for {1}.", ProductId, list.ProductId);
        if (queue != OfflineQueue)
            return list;
        // Null here means a failed request as well as a text that couldn't be parsed. The kept
        // text goes through the same parser, so a damaged file gives null, too.
        if (list == null)
            return SafeFile.Read(OfflineFile).Bytes is { } known
                ? QueueAnswer.Parse<QueueAnswer>(System.Text.Encoding.UTF8.GetString(known))
                : null;
        // The text can't be null, since the list was parsed from it. Keeping it only now means
        // that an unreadable answer never replaces the last good one.
        Keep(text!);
        return list;
    }

    /// <inheritdoc cref="AskAsync"/>
    public async Task<MoreGamesAnswer?> AskForMoreGamesAsync() =>
        await PostAsync(MoreGamesRoute, await QueryAsync("", ["moreGames"])) is { } text
            ? QueueAnswer.Parse<MoreGamesAnswer>(text)
            : null;

    /// <summary>The packages of the games that this one may look for on a phone.</summary>
    /// <inheritdoc cref="AskAsync"/>
    public async Task<IReadOnlyList<string>?> AskForWhitelistAsync()
    {
        // The key includes the braces, because it has to match the placeholder in the route.
        var route = new Route(WhitelistRoute, new Dictionary<string, string> { ["{productId}"] = ProductId });
        return await GetAsync<List<string>>(route);
    }

    /// <param name="package">The package of the game that is to be advertised.</param>
    /// <inheritdoc cref="AskAsync"/>
    public Task<AdSignature?> AskForSignatureAsync(string package, AdUnit unit) =>
        GetAsync<AdSignature>(
            new Route(
                SignatureRoute,
                new Dictionary<string, string>
                {
                    ["{promoted}"] = package,
                    ["{source}"] = ProductId,
                    ["{unit}"] = unit.ServerName(),
                }
            )
        );

    private async Task<T?> GetAsync<T>(Route route)
        where T : class
    {
        // Only an answer in the wrong format becomes null. Any other exception from the request
        // reaches the caller.
        try
        {
            return await new JsonApiGetRequest<T>(Server, route) { Timeout = Patience }.SendAsync();
        }
        catch (InvalidJsonFormatException error)
        {
            Log.WarningFormat("[CP] The server's answer makes no sense: {0}", error.Message);
            return null;
        }
    }

    private async Task<string?> PostAsync(string route, JsonObject query)
    {
        var call = WebCall.PostJson($"{Server}/{route}", query.ToJsonString()) with { PatienceSeconds = Patience };
        var answer = await Web.Send(call);
        // Or-ing keeps an earlier failure when a later request succeeds, whereas IsAway is
        // overwritten each time. No answer sets both; status 503 sets HasMissed only; status 404
        // sets neither, because asking again wouldn't help, and is just logged.
        HasMissed |= MissedCalls.IsMissed(answer);
        IsAway = answer.Outcome != WebOutcome.Answered;
        if (!IsAway && !answer.IsSuccess)
            Log.WarningFormat("[CP] {0}: {1}", route, answer.Error);
        return answer.IsSuccess ? answer.Text : null;
    }

    private static void Keep(string text)
    {
        // A full or locked disk costs only the fallback: AskAsync still returns the fresh list.
        try
        {
            SafeFile.Write(OfflineFile, System.Text.Encoding.UTF8.GetBytes(text));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.WarningFormat("[CP] The queue for players without a network can't be kept: {0}", error.Message);
        }
    }

    /// <summary>The question. It contains only what the player allows about himself and his machine.</summary>
    private static async Task<JsonObject> QueryAsync(string queue, IEnumerable<string> units)
    {
        // Decides the store's name and the click targets together. For Amazon's store these are
        // "android", "amazon" and "web"; for Google's just "android" and "web", since duplicates
        // are dropped.
        var store = TargetStore.Current;
        // One identifier fills both the idfa and the gaid field, whatever the machine. It is
        // KnownPlayer.Unknown if the player refuses, so the fields are never missing.
        var player = await KnownPlayer.FindAsync();
        var query = new JsonObject
        {
            ["productId"] = ProductId,
            ["queueName"] = queue,
            ["idfa"] = player,
            ["gaid"] = player,
            ["osType"] = store.Id,
            ["supportedClickTargets"] = new JsonArray([
                .. store.ClickTargets.Select(static target => (JsonNode)target),
            ]),
            ["adUnits"] = new JsonArray([.. units.Select(static unit => (JsonNode)unit)]),
        };
        // Without consent the question ends here, with no region, model, system or screen size.
        // Anything new that describes the player or his machine belongs below this line.
        if (!Core.GetService<IConsentService>().AllowsAdvertisers())
            return query;
        var screen = Display.Current.Pixels;
        query["userCountry"] = Machine.Locale.Region;
        query["userRegion"] = Machine.Locale.Region;
        query["deviceModel"] = Machine.Model;
        query["osVersion"] = Machine.OperatingSystemName;
        query["resolution"] = new JsonObject { ["width"] = (int)screen.X, ["height"] = (int)screen.Y };
        return query;
    }
}
