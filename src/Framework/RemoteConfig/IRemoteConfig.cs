namespace Velmora;

/// <summary>Where remote texts come from.</summary>
public interface IRemoteConfig
{
    /// <summary>Whether texts have arrived.</summary>
    bool IsReady { get; }

    /// <summary>Raised when texts have arrived, with <see cref="IsReady"/> already true.</summary>
    event Action? FetchSuccess;

    /// <returns>Empty without such a key.</returns>
    string GetValueForKey(string key);
}
