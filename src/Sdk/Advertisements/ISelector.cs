namespace Orlith.Advertisements;

/// <summary>Chooses which of a unit's providers is used. Named in the configuration; each unit has its own.</summary>
public interface ISelector<T>
    where T : class, IAdResult
{
    /// <param name="providers">Those that have not failed yet.</param>
    /// <param name="placement">The moment of the game.</param>
    /// <param name="immediate">It is to be shown now, so nothing slow may be waited for.</param>
    /// <param name="cancellation">Nobody waits any more.</param>
    /// <returns>Null if there is none; one that isn't ready yet is prepared by the caller.</returns>
    Task<IAdUnitProvider<T>?> SelectProvider(
        IReadOnlyList<IAdUnitProvider<T>> providers,
        string placement,
        bool immediate,
        CancellationToken cancellation
    );

    /// <summary>Called with the result of every showing.</summary>
    void OnFinished(T result);
}
