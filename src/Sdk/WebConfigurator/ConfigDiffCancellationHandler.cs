namespace Orlith.WebConfigurator;

/// <summary>
/// Keeps the player out of an experiment that begins too late: the change isn't applied, and the service is told.
/// </summary>
internal sealed class ConfigDiffCancellationHandler
{
    /// <summary>Whether the next download must not begin an experiment. The download after it may.</summary>
    public bool CancelNextExperimentDiff { get; set; }

    /// <returns>Whether the downloaded change must not be applied.</returns>
    public bool CancelDiffIfRequested(string diff, WebRequestConfiguration web)
    {
        if (!CancelNextExperimentDiff)
            return false;

        CancelNextExperimentDiff = false;
        if (InfoOf(diff) is not { ExperimentUuid.Length: > 0 } info)
            return false;
        if (info.ExperimentUuid == Core.Config.GetConfigNode<RemoteDiffConfigNode>().ExperimentUuid)
            return false;

        TellAsync(info, web).Forget();
        return true;
    }

    private static RemoteDiffConfigNode? InfoOf(string diff) =>
        Json.GetPropertyTreeFromJson(diff).PropertyTrees.TryGetValue(RemoteDiffConfigNode.ConfigKey, out var tree)
            ? Json.DeserializeFromPropertyTree<RemoteDiffConfigNode>(tree)
            : null;

    private static async Task TellAsync(RemoteDiffConfigNode info, WebRequestConfiguration web)
    {
        var address =
            $"{web.Server}{web.CancelExperimentDiffDistributionEndpoint}/{Uri.EscapeDataString(info.ExperimentUuid)}/{Uri.EscapeDataString(info.DiffUuid)}";
        var answer = await Web.Get(address, web.TimeoutSeconds);
        if (answer.IsSuccess)
            Log.InfoFormat(
                "Diff distribution canceled for experiment '{0}' diff '{1}'",
                info.ExperimentUuid,
                info.DiffUuid
            );
        else
            Log.ErrorFormat(
                "Failure during cancellation of diff distribution '{0}'. Error: '{1}'\nResponse: '{2}'",
                address,
                answer.Outcome,
                answer.Text
            );
    }
}
