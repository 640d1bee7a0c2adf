/*
 * Reports the applied experiment variant, or on request any applied change, as a single pair for
 * attribution. GetAdditionalDataAsync waits until the service has applied a change;
 * GetAdditionalDataAfterTimeout answers at once with what is in force and has the next experiment
 * cancelled. Both read the result through Variant.
 */
using Orlith.Attribution;

namespace Orlith.WebConfigurator;

/// <summary>
/// Tells attribution which variant of an experiment the player has. If it can't wait for the answer, a variant that
/// comes later isn't applied, so that the report stays true.
/// </summary>
public sealed class WebConfiguratorAttributionAdditionalDataSource : IAttributionAdditionalDataSourceWithTimeout
{
    private const string Key = "di";

    /// <summary>
    /// Enabled is false for a handler that isn't listed here, even if it applies the web's changes.
    /// </summary>
    private static readonly Type[] Handlers =
    [
        typeof(WebConfiguratorRemoteConfigHandler),
        typeof(WebConfiguratorAndFirebaseRemoteConfigHandler),
    ];

    public bool Enabled =>
        Handlers.Contains(
            ReflectionUtility.GetTypeIncludingFormerNames(
                Core.Config.GetConfigNode<ServicesFacadeConfigNode>().RemoteConfigHandlerTypeName
            )
        );

    public async Task<IReadOnlyList<KeyValuePair<string, string>>> GetAdditionalDataAsync()
    {
        if (Core.GetService<WebConfiguratorService>() is not { } service)
            return [];

        // Has no time limit of its own; if no change is ever applied, this never returns.
        await Frames.Until(() => service.HasAppliedConfigDiff);
        return Variant();
    }

    public IReadOnlyList<KeyValuePair<string, string>> GetAdditionalDataAfterTimeout()
    {
        Core.GetService<WebConfiguratorService>()?.ScheduleNextExperimentDiffCancellation();
        return Variant();
    }

    private static KeyValuePair<string, string>[] Variant()
    {
        var applied = Core.Config.GetConfigNode<RemoteDiffConfigNode>();
        if (applied.ExperimentDiffShortId.Length > 0)
            return [new(Key, applied.ExperimentDiffShortId)];

        // Without a short identifier, the change's own is reported only if the setting allows it;
        // otherwise the list is empty.
        var reportsGroups = Core.Config.GetConfigNode<WebConfiguratorConfigNode>().SendGroupDiffToAppsFlyer;
        return reportsGroups && applied.DiffUuid.Length > 0 ? [new(Key, applied.DiffUuid)] : [];
    }
}
