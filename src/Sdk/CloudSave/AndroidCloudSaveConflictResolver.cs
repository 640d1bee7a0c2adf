/*
 * Offers the two versions of a conflicting saved game and passes the choice on to the platform.
 * All four ways to choose end in Choose, which resolves the conflict, then tells the service and
 * last the caller. The snapshots are parsed only when they are asked for.
 */
using Device;

namespace Orlith.CloudSave;

internal enum AndroidCloudSaveConflictResult
{
    Remote,
    Local,
    Error,
}

internal sealed class AndroidCloudSaveConflictResolver(
    SavedGameConflict conflict,
    Action<AndroidCloudSaveConflictResult> onResolved
) : ICloudSaveConflictResolver
{
    /// <summary>
    /// Parsed at the first access and then kept. Damaged data throws there, not when the conflict
    /// arrives.
    /// </summary>
    private readonly Lazy<Dictionary<string, object>?> _remoteSnapshot = new(() => Parse(conflict.RemoteData));
    private readonly Lazy<Dictionary<string, object>?> _localSnapshot = new(() => Parse(conflict.LocalData));

    public IReadOnlyDictionary<string, object>? RemoteSnapshot => _remoteSnapshot.Value;

    public IReadOnlyDictionary<string, object>? LocalSnapshot => _localSnapshot.Value;

    public void UseRemote(Action<bool>? onResolved = null) =>
        Choose(AndroidCloudSaveConflictResult.Remote, conflict.Remote, conflict.RemoteData, onResolved);

    public void UseLocal(Action<bool>? onResolved = null) =>
        Choose(AndroidCloudSaveConflictResult.Local, conflict.Local, conflict.LocalData, onResolved);

    public Task<bool> UseRemoteAsync()
    {
        var answer = new TaskCompletionSource<bool>();
        UseRemote(answer.SetResult);
        return answer.Task;
    }

    public Task<bool> UseLocalAsync()
    {
        var answer = new TaskCompletionSource<bool>();
        UseLocal(answer.SetResult);
        return answer.Task;
    }

    private void Choose(AndroidCloudSaveConflictResult choice, SavedGame version, byte[] data, Action<bool>? answer)
    {
        var isTaken = true;
        try
        {
            conflict.Resolve(version, data);
        }
        catch (ArgumentException)
        {
            // A refused choice is no exception for the listeners: the service gets Error and the
            // caller false.
            isTaken = false;
        }
        onResolved(isTaken ? choice : AndroidCloudSaveConflictResult.Error);
        answer?.Invoke(isTaken);
    }

    /// <summary>
    /// No data gives null and not an empty dictionary, as the interface promises.
    /// </summary>
    private static Dictionary<string, object>? Parse(byte[] data) =>
        data.Length == 0 ? null : CloudSaveUtility.ParseCompressedCloudData(data);
}
