namespace Device;

/// <summary>The platform's store of saved games for the player who is signed in.</summary>
public interface ISavedGames
{
    Task<RequestStatus> FetchAsync();

    /// <returns>Null unless it succeeds. A game that was never saved opens empty.</returns>
    Task<(RequestStatus Status, SavedGame? Game)> OpenAsync(string name, Action<SavedGameConflict> onConflict);

    Task<(RequestStatus Status, byte[] Data)> ReadAsync(SavedGame game);

    /// <returns>The version that was written; null unless it succeeds. The game is closed then.</returns>
    Task<(RequestStatus Status, SavedGame? Game)> CommitAsync(SavedGame game, byte[] data);
}
