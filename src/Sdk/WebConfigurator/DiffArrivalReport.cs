using System.Globalization;
using System.Text.Json.Nodes;
using Orlith.Firebase;

namespace Orlith.WebConfigurator;

/// <summary>
/// Tells the service how long a change has taken to reach a player, if the remote value "SEND_TIME_DIFF" wants to know.
/// </summary>
internal static class DiffArrivalReport
{
    private const string Header = "ModificationTimeStamp";

    /// <param name="answer">The answer that brought the change that is in force now.</param>
    public static async Task SendAsync(WebAnswer answer)
    {
        if (
            !DateTimeOffset.TryParseExact(
                answer.Headers.GetValueOrDefault(Header),
                "MM/dd/yyyy HH:mm:ss zzz",
                CultureInfo.InvariantCulture,
                DateTimeStyles.None,
                out var modified
            )
            || Core.GetService<IFirebaseRemoteConfigService>() is not { } remote
            || await remote.FetchRemoteConfigAsync() is not { } values
            || !values.GetValueOrDefault("SEND_TIME_DIFF", "").Equals("true", StringComparison.OrdinalIgnoreCase)
        )
            return;

        var web = Core.Config.GetConfigNode<WebConfiguratorConfigNode>().WebRequestConfiguration;
        var diff = Core.Config.GetConfigNode<RemoteDiffConfigNode>().DiffUuid;
        var address = $"{web.Server}test/upload-time-diff/{Uri.EscapeDataString(diff)}";
        var payload = new JsonObject { ["modificationTimeStamp"] = $"{modified.UtcDateTime:s}" };
        var report = await Web.Send(
            WebCall.PostJson(address, payload.ToJsonString()) with
            {
                PatienceSeconds = web.TimeoutSeconds,
            }
        );
        if (!report.IsSuccess)
            Log.ErrorFormat("TIME DIFF Failure during fetching config from {0}.\nError: {1}", address, report.Error);
    }
}
