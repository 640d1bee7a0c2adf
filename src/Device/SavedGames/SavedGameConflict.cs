namespace Device;

/// <summary>
/// Two versions of a saved game: the server has one, and this device has another that never reached the server. The
/// game opens once one of them is chosen.
/// </summary>
public sealed record SavedGameConflict(
    SavedGame Remote,
    byte[] RemoteData,
    SavedGame Local,
    byte[] LocalData,
    Action<SavedGame, byte[]> Resolve
);
