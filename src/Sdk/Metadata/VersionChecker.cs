/*
 * Posts the ids, versions and streams of the given modules to the service for modules and turns
 * its answer into verdicts. An HTTP failure or unreadable JSON is logged and gives null, which the
 * testers' page shows as no response.
 */
using System.Text.Json;
using Device;
using Orlith.TesterGUI;

namespace Orlith.ModuleInfo;

/// <summary>Asks the SDK's maker how old this build's modules are.</summary>
internal sealed class VersionChecker
{
    private const string Route = "api/v2/modules/version-report";

    /// <returns>Null without an answer that makes sense; the log then tells why.</returns>
    public async Task<IReadOnlyList<CoreModuleDataWithStatus>?> CheckModulesAsync(IEnumerable<CoreModuleData> modules)
    {
        // The property names are part of the protocol. The web options write them in camel case,
        // so ModuleId is sent as "moduleId".
        var question = new
        {
            Entries = modules.Select(static module => new
            {
                ModuleId = module.Id,
                module.Version,
                Stream = module.SubscriptionStream,
            }),
        };
        var answer = await Web.Send(WebCall.PostJson(Server + Route, question, JsonSerializerOptions.Web));
        if (answer.Status != 200)
        {
            Log.ErrorFormat("The service for modules gave no report: {0} {1}", answer.Error, answer.Text);
            return null;
        }
        try
        {
            // Null if the body is a JSON null or has no entries. An empty list is a valid answer
            // and stays a list.
            var entries = answer.ReadJson<VersionResponseDto>(JsonSerializerOptions.Web)?.Entries;
            // An entry that makes no sense is left out.
            return entries?.Where(static one => one is { ModuleId.Length: > 0 }).ToList();
        }
        catch (JsonException error)
        {
            // A malformed body is treated like a missing answer, so the caller has only null to
            // check.
            Log.ErrorFormat("[ModuleVersionChecker] Exception while deserializing response: {0}", error.Message);
            return null;
        }
    }

    private static string Server
    {
        get
        {
            // The tester's setting wins; when it is empty, the device's own address is used.
            var server = Core.Config.GetConfigNode<TesterGUIConfigNode>().GeneralConfiguration.ModuleServerUrl;
            // Route has no leading slash, so the base has to end with one. Trimming first makes
            // "host", "host/" and "host//" all end up as "host/"; the device's address is used
            // unchanged and must bring its own.
            return server.Length == 0 ? Handset.Current.Modules.Address : $"{server.TrimEnd('/')}/";
        }
    }
}
