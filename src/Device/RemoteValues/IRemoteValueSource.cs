namespace Device;

/// <summary>
/// The service that hands out texts by key, so that a released game can be changed. All answers come later, on the main thread.
/// </summary>
public interface IRemoteValueSource
{
    event Action? Started;

    /// <summary>Raised with all values.</summary>
    event Action<IReadOnlyDictionary<string, string>>? Fetched;

    event Action? FetchFailed;

    /// <summary>Values changed without being asked for.</summary>
    event Action<RemoteValueChanges>? Updated;

    /// <param name="shortestInterval">Fetches that come sooner after the last one are answered with what is known.</param>
    void Start(TimeSpan shortestInterval);

    void Fetch(bool ignoreCache);

    void Stop();
}

/// <param name="Changed">What is new or differs.</param>
/// <param name="Removed">Keys that are gone.</param>
public sealed record RemoteValueChanges(
    IReadOnlyList<KeyValuePair<string, string>> Changed,
    IReadOnlyList<string> Removed
);
