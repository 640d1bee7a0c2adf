using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Orlith.Firebase;

namespace Orlith.WebConfigurator;

/// <summary>
/// Sends the change that a device has applied last to the service, so that the service knows what testers really play
/// with. Remote values decide: with "SEND_CONFIG" each device does it once, and "ENABLE_SEND_CONFIG_MENU" gives testers
/// a hidden menu for it.
/// </summary>
[RequiredServices(typeof(IMonoBehaviourHostService))]
[InitializeAfterServices(typeof(IFirebaseRemoteConfigService))]
public sealed class UploadConfigDiffService : CoreService
{
    private const string SentPreference = "uploadConfig";

    private Task<bool>? _upload;
    private SecretTestMenu? _menu;

    /// <summary>Sends the change. Callers who ask during an upload share it.</summary>
    /// <returns>False if the service didn't get it; the log says why.</returns>
    public Task<bool> SendRequestUploadConfigDiffAsync() =>
        _upload is { IsCompleted: false } ? _upload : _upload = UploadAsync();

    protected override void Initialize() => Core.InitializationSucceeded += Follow;

    protected override void Deinitialize()
    {
        Core.InitializationSucceeded -= Follow;
        _menu?.Stop();
        _menu = null;
    }

    private void Follow() => FollowAsync().Forget();

    private async Task FollowAsync()
    {
        // Before the player's answer about consent, nothing leaves the machine.
        if (Core.GetService<IConsentService>() is { } consent)
            await consent.WaitUntilAnswered();
        if (
            Core.GetService<IFirebaseRemoteConfigService>() is not { } remote
            || await remote.FetchRemoteConfigAsync() is not { } values
        )
            return;
        if (IsOn("ENABLE_SEND_CONFIG_MENU"))
            _menu ??= new SecretTestMenu(
                this,
                Core.Config.GetConfigNode<WebConfiguratorConfigNode>().SecretMenuSequence
            );
        if (IsOn("SEND_CONFIG") && !Preferences.Has(SentPreference) && await SendRequestUploadConfigDiffAsync())
            Preferences.SetString(SentPreference, "UPLOADED");

        bool IsOn(string key) => values.GetValueOrDefault(key, "").Equals("true", StringComparison.OrdinalIgnoreCase);
    }

    private static async Task<bool> UploadAsync()
    {
        var settings = Core.Config.GetConfigNode<WebConfiguratorConfigNode>();
        if (settings.FindVersionConfigUuid(DiffRequest.Platform) is not { } version)
        {
            Log.Warning("Version Config Uuid is null or empty. Please check ConfigServiceConfigNode.");
            return false;
        }
        if (ConfigTools.ReadLastPatch() is not { } patch)
        {
            Log.Warning("There is no change of the configuration that could be uploaded.");
            return false;
        }
        var web = settings.WebRequestConfiguration;
        var address = $"{web.Server}test/upload-config-diff/{Uri.EscapeDataString(version)}";
        var call = new WebCall(address)
        {
            Method = HttpMethod.Post,
            Body = Encoding.UTF8.GetBytes(WithoutSecrets(patch)),
            PatienceSeconds = web.TimeoutSeconds,
        };
        var answer = await Web.Send(call);
        if (!answer.IsSuccess)
            Log.ErrorFormat("Failure during uploading config from {0}.\nError: {1}", address, answer.Error);
        return answer.IsSuccess;
    }

    /// <summary>
    /// The change without its keys and passwords. People who read the uploaded text must not see them.
    /// </summary>
    internal static string WithoutSecrets(string patch)
    {
        var document = JsonNode.Parse(patch, documentOptions: new JsonDocumentOptions { AllowTrailingCommas = true });
        Hide(document);
        return document?.ToJsonString() ?? "";

        static void Hide(JsonNode? node)
        {
            if (node is JsonArray list)
                foreach (var item in list)
                    Hide(item);
            if (node is not JsonObject tree)
                return;
            foreach (var (key, value) in tree.ToArray())
                if (value is System.Text.Json.Nodes.JsonValue && Secrets.IsNamed(key))
                    tree[key] = Secrets.Shown;
                else
                    Hide(value);
        }
    }
}
