namespace Orlith.CloudSave;

/// <summary>Two versions of the saved game, of which one must be chosen. The platform waits for the choice.</summary>
public interface ICloudSaveConflictResolver
{
    /// <summary>The server's values; null when it holds none.</summary>
    IReadOnlyDictionary<string, object>? RemoteSnapshot { get; }

    /// <summary>This device's values, which never reached the server; null when it holds none.</summary>
    IReadOnlyDictionary<string, object>? LocalSnapshot { get; }

    /// <param name="onResolved">Called with whether the platform accepted the choice.</param>
    void UseRemote(Action<bool>? onResolved = null);

    void UseLocal(Action<bool>? onResolved = null);

    Task<bool> UseRemoteAsync();

    Task<bool> UseLocalAsync();
}
