namespace Device;

/// <summary>
/// The server holds one version and this device another that never reached it. The opening goes on once one is chosen.
/// </summary>
public sealed record SavedGameConflict(
    SavedGame Remote,
    byte[] RemoteData,
    SavedGame Local,
    byte[] LocalData,
    Action<SavedGame, byte[]> Resolve
);
