namespace Orlith.Attribution;

/// <summary>
/// A part of the SDK that adds data when the player's origin is reported. Each is found by its class.
/// </summary>
public interface IAttributionAdditionalDataSource
{
    /// <summary>True if it is asked for its data.</summary>
    bool Enabled { get; }

    Task<IReadOnlyList<KeyValuePair<string, string>>> GetAdditionalDataAsync();
}

/// <summary>A source with data for the case that it takes too long.</summary>
public interface IAttributionAdditionalDataSourceWithTimeout : IAttributionAdditionalDataSource
{
    /// <summary>The data to send when waiting has taken too long.</summary>
    IReadOnlyList<KeyValuePair<string, string>> GetAdditionalDataAfterTimeout();
}
