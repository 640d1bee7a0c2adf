namespace Orlith.CloudSave;

/// <summary>Values by key that the platform keeps for the player on all devices.</summary>
[ServiceIdentifyingType]
public interface ICloudSaveService : ICoreService
{
    /// <summary>Raised once, when the values of the cloud are there.</summary>
    event Action Ready;

    /// <summary>
    /// Raised with two versions of the saved game. The first handler gets an earlier conflict at once.
    /// </summary>
    event Action<ICloudSaveConflictResolver> SaveConflicted;

    bool IsReady { get; }

    bool IsCloudAvailable { get; }

    /// <summary>
    /// True if the last attempt to get the values failed, so waiting is of no use. The next one comes with a sign-in or
    /// a synchronisation.
    /// </summary>
    bool HasFailed { get; }

    void SetBytes(string key, byte[] value);

    void SetString(string key, string value);

    void SetInt(string key, int value);

    void SetFloat(string key, float value);

    /// <returns>The value; empty if there is none.</returns>
    byte[] GetBytes(string key);

    string GetString(string key, string defaultValue);

    int GetInt(string key, int defaultValue);

    float GetFloat(string key, float defaultValue);

    IEnumerable<string> GetAllKeys();

    /// <summary>Sends all values to the platform.</summary>
    /// <returns>False if it failed, or if another device has written in the meantime: then nothing is written over.</returns>
    Task<bool> Synchronize();

    void RemoveKey(string key);

    void Clear();
}
