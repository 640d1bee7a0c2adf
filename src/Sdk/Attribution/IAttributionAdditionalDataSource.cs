namespace Orlith.Attribution;

/// <summary>A part of the SDK that has something to add when the player's origin is reported. Each is found by its class.</summary>
public interface IAttributionAdditionalDataSource
{
    /// <summary>Others aren't asked.</summary>
    bool Enabled { get; }

    Task<IReadOnlyList<KeyValuePair<string, string>>> GetAdditionalDataAsync();
}

/// <summary>A source that need not be waited for.</summary>
public interface IAttributionAdditionalDataSourceWithTimeout : IAttributionAdditionalDataSource
{
    /// <summary>What there is to say when waiting has taken too long.</summary>
    IReadOnlyList<KeyValuePair<string, string>> GetAdditionalDataAfterTimeout();
}
