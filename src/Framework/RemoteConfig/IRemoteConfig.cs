namespace Velmora;

/// <summary>Where remote texts come from.</summary>
public interface IRemoteConfig
{
    /// <summary>Whether texts have arrived.</summary>
    bool IsReady { get; }

    /// <summary>Texts can be fetched from now on.</summary>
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

    /// <returns>Empty without such a key.</returns>
    string GetValueForKey(string key);

    /// <summary>Asks for the texts anew. Values that were read keep theirs until the next start.</summary>
    void Fetch() { }
}
