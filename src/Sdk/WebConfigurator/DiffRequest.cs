/*
 * Asks the service by POST for a configuration change and hands back the raw answer, or null.
 * SendAsync looks up the uploaded configuration of this version; the result decides both the
 * endpoint and the way Payload names the build, so the two must change together. An answer counts
 * only if its text parses as JSON. Nothing is stored here except the player's seed, which is kept
 * in the preferences.
 */
using System.Text.Json.Nodes;

namespace Orlith.WebConfigurator;

/// <summary>Asks the service for the change of configuration that is meant for this build and player.</summary>
internal sealed class DiffRequest(WebConfiguratorConfigNode settings, bool hasConsent, bool isNewUser)
{
    public const string TesterModePreference = "remoteConfigTesterMode";

    private const string SeedPreference = "playerSeed";

    /// <summary>
    /// Must equal the PlatformName of an uploaded configuration, since FindVersionConfigUuid
    /// compares the two. UploadConfigDiffService searches by it, too.
    /// </summary>
    public static string Platform =>
        Machine.Platform switch
        {
            "Windows" => "WindowsStandalone",
            var other => other,
        };

    /// <returns>Null after a failure, which is logged.</returns>
    public async Task<WebAnswer?> SendAsync()
    {
        var web = settings.WebRequestConfiguration;
        if (web.Server.Length == 0 || web.GetDiffEndpoint.Length == 0)
        {
            Log.Warning("Cannot download remote config. Remote Config Service url is not set up. Check config.");
            return null;
        }

        // Null unless the entry found for this platform and application has exactly this version
        // name: with an entry for 1.2, a build 1.3 is asked for by name.
        var version = settings.FindVersionConfigUuid(Platform);
        var address = web.Server + (version == null ? web.GetDiffByNameEndpoint : web.GetDiffEndpoint);
        var call = WebCall.PostJson(address, Payload(version).ToJsonString()) with
        {
            PatienceSeconds = web.TimeoutSeconds,
        };
        var answer = await Web.Send(call);
        // The login page of a public network arrives as a success, too, so the text is checked.
        if (answer.IsSuccess && IsDocument(answer.Text))
            return answer;
        // Reached by a failed call and also by a success without JSON; the logged response reveals
        // the second case.
        Log.ErrorFormat(
            "Failure during fetching config from '{0}'. Error: '{1}'\nResponse: '{2}'",
            address,
            answer.Outcome,
            answer.Text
        );
        return null;
    }

    private static bool IsDocument(string text)
    {
        try
        {
            Json.GetPropertyTreeFromJson(text);
            return true;
        }
        catch (InvalidJsonFormatException)
        {
            return false;
        }
    }

    private JsonObject Payload(string? versionConfig)
    {
        var payload = new JsonObject();
        if (versionConfig != null)
        {
            payload["version_config_uuid"] = versionConfig;
        }
        else
        {
            payload["application_id"] = settings.ApplicationId;
            payload["platform_id"] =
                Platform == "WindowsStandalone" ? "windows-standalone" : Platform.ToLowerInvariant();
            payload["version"] = settings.ApplicationVersionName;
        }

        // The change in force now, not the one being asked for. Both identifiers are empty until a
        // change has set them.
        var applied = Core.Config.GetConfigNode<RemoteDiffConfigNode>();
        payload["player_seed"] = PlayerSeed();
        payload["has_consent"] = hasConsent;
        payload["is_editor"] = false;
        payload["parameters"] = Parameters();
        payload["experiment_info"] = new JsonObject
        {
            ["iteration"] = 0,
            ["experiment_uuid"] = applied.ExperimentUuid,
            ["experiment_diff_uuid"] = applied.DiffUuid,
        };
        return payload;
    }

    /// <summary>What the service is told. Without consent it gets nothing about the player or his machine.</summary>
    private JsonObject Parameters()
    {
        var isTester = Preferences.GetInt(TesterModePreference) == 1;
        var parameters = new JsonObject { ["tester-mode"] = isTester ? "true" : "false" };
        // Tester mode is already in, so the service learns of it without consent as well.
        if (!hasConsent)
            return parameters;
        parameters["os-version"] = Machine.OperatingSystemName;
        parameters["culture"] = Machine.Locale.Language;
        parameters["country"] = Machine.Locale.Region.ToLowerInvariant();
        parameters["new-user"] = isNewUser;
        return parameters;
    }

    /// <summary>A number that is drawn only once, so that a player stays in his group.</summary>
    private static float PlayerSeed()
    {
        // Has is asked instead of comparing with 0, because 0 is a possible draw: the range runs
        // from 0 up to, but not including, 1.
        if (!Preferences.Has(SeedPreference))
            Preferences.SetFloat(SeedPreference, Random.Shared.NextSingle());
        return Preferences.GetFloat(SeedPreference);
    }
}
