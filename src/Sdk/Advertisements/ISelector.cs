namespace Orlith.Advertisements;

/// <summary>Chooses which of a unit's providers is used. The configuration names it; each unit has its own.</summary>
public interface ISelector<T>
    where T : class, IAdResult
{
    /// <param name="providers">The providers that have not failed yet.</param>
    /// <param name="placement">The moment of the game.</param>
    /// <param name="immediate">
    /// True if the advertisement is to be shown now, so the selector must not wait for slow providers.
    /// </param>
    /// <param name="cancellation">Cancelled when the caller doesn't wait any more.</param>
    /// <returns>The provider; null if there is none. If it isn't ready yet, the caller prepares it.</returns>
    Task<IAdUnitProvider<T>?> SelectProvider(
        IReadOnlyList<IAdUnitProvider<T>> providers,
        string placement,
        bool immediate,
        CancellationToken cancellation
    );

    /// <summary>Called with the result of every showing.</summary>
    void OnFinished(T result);
}
