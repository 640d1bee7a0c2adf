/*
 * Picks one provider out of a list by readiness. The base class takes one that is ready, or lets
 * all load at once and returns the first to succeed. The two subclasses first wait for a preferred
 * provider alone, and call the base method only when that gave nothing.
 */
namespace Orlith.Advertisements.Selectors;

/// <summary>Chooses the provider that is ready, or becomes ready first.</summary>
public class FirstReadySelector<T> : ISelector<T>
    where T : class, IAdResult
{
    public virtual async Task<IAdUnitProvider<T>?> SelectProvider(
        IReadOnlyList<IAdUnitProvider<T>> providers,
        string placement,
        bool immediate,
        CancellationToken cancellation
    )
    {
        // If several are ready, the order of the list decides.
        if (providers.FirstOrDefault(static provider => provider.IsReady) is { } ready)
            return ready;

        // Providers that fail at once may share one task.
        var preparing = providers
            .Select(provider => (Provider: provider, IsReady: provider.PrepareOrTimeout(placement, cancellation)))
            .ToList();
        // Each round drops one finished provider. If B fails first and A then becomes ready, B is
        // removed and A returned, while C may go on loading.
        while (preparing.Count > 0)
        {
            await Task.WhenAny(preparing.Select(static one => one.IsReady));
            // Several may have finished by now; the earliest in the list is taken, and the others
            // are found in the next rounds without waiting.
            var first = preparing.Find(static one => one.IsReady.IsCompleted);
            preparing.Remove(first);
            if (await first.IsReady)
                return first.Provider;
        }
        return null;
    }

    public void OnFinished(T result) { }
}

/// <summary>Prefers the studio's own games.</summary>
public sealed class CrossPromoFirstSelector<T> : FirstReadySelector<T>
    where T : class, IAdResult
{
    public override async Task<IAdUnitProvider<T>?> SelectProvider(
        IReadOnlyList<IAdUnitProvider<T>> providers,
        string placement,
        bool immediate,
        CancellationToken cancellation
    )
    {
        var own = providers.FirstOrDefault(static provider => provider is ICrossPromoProvider);
        // PrepareAsync accepts null, so a list without such a provider goes straight on to the
        // base method.
        if (await own.PrepareAsync(placement, cancellation) is { } ready)
            return ready;
        if (own != null)
            Log.Info("[Advertisements:CrossPromoFirstSelector] CrossPromo provider was not ready, falling back.");
        return await base.SelectProvider(providers, placement, immediate, cancellation);
    }
}

/// <summary>Shows the studio's own games when no other provider has anything.</summary>
public sealed class CrossPromoLastSelector<T> : FirstReadySelector<T>
    where T : class, IAdResult
{
    public override async Task<IAdUnitProvider<T>?> SelectProvider(
        IReadOnlyList<IAdUnitProvider<T>> providers,
        string placement,
        bool immediate,
        CancellationToken cancellation
    )
    {
        // Only the first foreign provider is waited for here; others get their chance in the base
        // method.
        var foreign = providers.FirstOrDefault(static provider => provider is not ICrossPromoProvider);
        if (await foreign.PrepareAsync(placement, cancellation) is { } ready)
            return ready;
        Log.Info("[Advertisements:CrossPromoLastSelector] Mediation provider was not ready, falling back.");
        var own = providers.FirstOrDefault(static provider => provider is ICrossPromoProvider);
        // The waits follow one another: with a limit of 5000 ms, a choice that ends in null can
        // take about 15 seconds, 5 for each of the two providers and 5 for the base method, which
        // prepares them all again.
        return await own.PrepareAsync(placement, cancellation)
            ?? await base.SelectProvider(providers, placement, immediate, cancellation);
    }
}
