namespace Device;

/// <summary>The platform's store of saved games for the player who is signed in.</summary>
public interface ISavedGames
{
    Task<RequestStatus> FetchAsync();

    /// <returns>The game is null unless this succeeds. A game that was never saved is empty.</returns>
    Task<(RequestStatus Status, SavedGame? Game)> OpenAsync(string name, Action<SavedGameConflict> onConflict);

    Task<(RequestStatus Status, byte[] Data)> ReadAsync(SavedGame game);

    /// <returns>The written version; null unless this succeeds. The game is closed then.</returns>
    Task<(RequestStatus Status, SavedGame? Game)> CommitAsync(SavedGame game, byte[] data);
}
