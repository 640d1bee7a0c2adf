namespace Device;

/// <summary>
/// The service with texts by keys that can change a released game. All answers come later, on the main thread.
/// </summary>
public interface IRemoteValueSource
{
    event Action? Started;

    /// <summary>Raised with all values after a fetch.</summary>
    event Action<IReadOnlyDictionary<string, string>>? Fetched;

    event Action? FetchFailed;

    /// <summary>Raised when values have changed without a fetch.</summary>
    event Action<RemoteValueChanges>? Updated;

    /// <param name="shortestInterval">
    /// The least time between two fetches. An earlier fetch is answered with the known values.
    /// </param>
    void Start(TimeSpan shortestInterval);

    void Fetch(bool ignoreCache);

    void Stop();
}

/// <param name="Changed">The values that are new or different.</param>
/// <param name="Removed">The keys that don't exist any more.</param>
public sealed record RemoteValueChanges(
    IReadOnlyList<KeyValuePair<string, string>> Changed,
    IReadOnlyList<string> Removed
);
