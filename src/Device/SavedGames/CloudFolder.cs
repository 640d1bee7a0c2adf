/*
 * Keeps each saved game as one file in a folder and answers requests as a remote service would:
 * late, with an error or not at all. Each request first awaits AnswerAsync, which turns the
 * current Trouble and the network into a status, and goes on to the file only after a success.
 * Load and Store share the file's layout, a version followed by the data. OpenAsync can hold a
 * game back until the caller has resolved a conflict.
 */
using System.Text;

namespace Device;

/// <summary>
/// Keeps saved games in a folder. Machines that share the folder act as several devices of one player.
/// </summary>
public sealed class CloudFolder(string folder, Reachability network) : ISavedGames
{
    /// <summary>
    /// The length of a Guid in the format "N". Store writes that many ASCII characters before the
    /// data, and Load cuts there.
    /// </summary>
    private const int VersionLength = 32;

    /// <summary>
    /// Compared as a record, by its values and with arrays by reference. Only a Trouble that
    /// differs raises a conflict again.
    /// </summary>
    private CloudTrouble? _reported;

    /// <summary>The folder that the variable TORVIK_CLOUD names, to try several devices; null without one.</summary>
    public static string? Chosen =>
        Environment.GetEnvironmentVariable($"{Application.Product.ToUpperInvariant()}_CLOUD") is { Length: > 0 } chosen
            ? chosen
            : null;

    public string Folder { get; set; } = folder;

    public CloudTrouble Trouble { get; set; } = new();

    public Task<RequestStatus> FetchAsync() => AnswerAsync();

    public async Task<(RequestStatus Status, SavedGame? Game)> OpenAsync(
        string name,
        Action<SavedGameConflict> onConflict
    )
    {
        var status = await AnswerAsync();
        if (status != RequestStatus.Success)
            return (status, null);

        var (version, data) = Load(name);
        var game = new SavedGame(name, version);
        if (Trouble.UnsyncedVersion is { } unsynced && _reported != Trouble)
        {
            // Set before the wait, so that another call doesn't report the same conflict while
            // this one is unresolved.
            _reported = Trouble;
            game = await ResolveAsync(game, data, unsynced, onConflict);
        }
        return (RequestStatus.Success, game);
    }

    public async Task<(RequestStatus Status, byte[] Data)> ReadAsync(SavedGame game)
    {
        var status = await AnswerAsync();
        return status == RequestStatus.Success ? (status, Trouble.Rubbish ?? Load(game.Name).Data) : (status, []);
    }

    public async Task<(RequestStatus Status, SavedGame? Game)> CommitAsync(SavedGame game, byte[] data)
    {
        var status = await AnswerAsync();
        return status == RequestStatus.Success ? Store(game.Name, data) : (status, null);
    }

    private async Task<RequestStatus> AnswerAsync()
    {
        if (Trouble.IsSilent)
            await new TaskCompletionSource().Task;
        if (Trouble.Delay > 0)
            await Task.Delay(TimeSpan.FromSeconds(Trouble.Delay), Game.Current.Clock);
        await Task.Yield();
        // Without a network the status in Trouble doesn't count, and the answer is a timeout.
        return network.IsReachable ? Trouble.Status : RequestStatus.TimeoutError;
    }

    private async Task<SavedGame> ResolveAsync(
        SavedGame remote,
        byte[] remoteData,
        byte[] localData,
        Action<SavedGameConflict> onConflict
    )
    {
        var chosen = new TaskCompletionSource<SavedGame>();
        var local = new SavedGame(remote.Name, "unsynced");
        // The data counts only if the local version is chosen; it is then written under a new
        // version. If that fails, the remote game opens.
        void Resolve(SavedGame choice, byte[] data) =>
            chosen.TrySetResult(choice == local ? Store(choice.Name, data).Game ?? remote : remote);

        onConflict(new SavedGameConflict(remote, remoteData, local, localData, Resolve));
        return await chosen.Task;
    }

    private (string Version, byte[] Data) Load(string name)
    {
        var (bytes, problem) = SafeFile.Read(PathOf(name));
        if (problem != null)
            GameLog.Current.Warning(problem);
        // A file shorter than a version counts as never saved. One of exactly 32 bytes has a
        // version and empty data.
        return bytes is { Length: >= VersionLength }
            ? (Encoding.ASCII.GetString(bytes, 0, VersionLength), bytes[VersionLength..])
            : ("", []);
    }

    private (RequestStatus Status, SavedGame? Game) Store(string name, byte[] data)
    {
        var version = Guid.NewGuid().ToString("N");
        try
        {
            SafeFile.Write(PathOf(name), [.. Encoding.ASCII.GetBytes(version), .. data]);
            return (RequestStatus.Success, new SavedGame(name, version));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            GameLog.Current.Warning($"The cloud's folder can't be written: {error.Message}");
            return (RequestStatus.InternalError, null);
        }
    }

    private string PathOf(string name) => Path.Combine(Folder, name);
}
