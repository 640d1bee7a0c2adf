namespace Orlith.Advertisements.Selectors;

/// <summary>Takes the provider that is ready, or gets ready first.</summary>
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
        if (providers.FirstOrDefault(static provider => provider.IsReady) is { } ready)
            return ready;

        // Those that fail at once may share one task.
        var preparing = providers
            .Select(provider => (Provider: provider, IsReady: PrepareAsync(provider, placement, cancellation)))
            .ToList();
        while (preparing.Count > 0)
        {
            await Task.WhenAny(preparing.Select(static one => one.IsReady));
            var first = preparing.Find(static one => one.IsReady.IsCompleted);
            preparing.Remove(first);
            if (await first.IsReady)
                return first.Provider;
        }
        return null;
    }

    public void OnFinished(T result) { }

    protected static Task<bool> PrepareAsync(
        IAdUnitProvider<T>? provider,
        string placement,
        CancellationToken cancellation
    )
    {
        var patience = Core.Config.GetConfigNode<AdvertisementsConfigNode>().TimeoutPrepareAfterMs;
        return provider.PrepareOrTimeout(placement, patience, cancellation);
    }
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
        if (await PrepareAsync(own, placement, cancellation))
            return own;
        if (own != null)
            Log.Info("[Advertisements:CrossPromoFirstSelector] CrossPromo provider was not ready, falling back.");
        return await base.SelectProvider(providers, placement, immediate, cancellation);
    }
}

/// <summary>Shows the studio's own games when nobody else has anything.</summary>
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
        var foreign = providers.FirstOrDefault(static provider => provider is not ICrossPromoProvider);
        if (await PrepareAsync(foreign, placement, cancellation))
            return foreign;
        Log.Info("[Advertisements:CrossPromoLastSelector] Mediation provider was not ready, falling back.");
        var own = providers.FirstOrDefault(static provider => provider is ICrossPromoProvider);
        return await PrepareAsync(own, placement, cancellation)
            ? own
            : await base.SelectProvider(providers, placement, immediate, cancellation);
    }
}
