namespace Velmora;

/// <summary>Where remote texts come from.</summary>
public interface IRemoteConfig
{
    /// <summary>Whether texts have arrived.</summary>
    bool IsReady { get; }

    /// <summary>Raised when texts can be fetched.</summary>
    event Action? InitSuccess
    {
        add { }
        remove { }
    }

    /// <summary>Raised when texts have arrived, with <see cref="IsReady"/> already true.</summary>
    event Action? FetchSuccess;

    event Action? FetchFail
    {
        add { }
        remove { }
    }

    /// <returns>The text; empty if there is none for the key.</returns>
    string GetValueForKey(string key);

    /// <summary>Fetches the texts again. Values that were read keep theirs until the next start.</summary>
    void Fetch() { }
}
