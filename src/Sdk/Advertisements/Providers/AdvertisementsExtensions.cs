using System.Reflection;

namespace Orlith.Advertisements;

public static class AdvertisementsExtensions
{
    extension(IAdvertisementsService service)
    {
        /// <summary>The unit for advertisements between two moments of the game.</summary>
        public IAdUnitController<IInterstitialAdResult>? GetInterstitialController() =>
            service.GetAdUnitController<IInterstitialAdResult>();

        /// <summary>The unit for films that players watch for a reward.</summary>
        public IAdUnitController<IRewardedAdResult>? GetRewardedController() =>
            service.GetAdUnitController<IRewardedAdResult>();

        /// <summary>The unit for the list of the studio's games.</summary>
        public IAdUnitController<IMoreGamesAdResult>? GetCrossPromoMoreGamesController() =>
            service.GetAdUnitController<IMoreGamesAdResult>();
    }

    /// <param name="resultType">The interface of a unit's results.</param>
    /// <returns>The usual name of the unit.</returns>
    public static string GetAdUnitName(this Type resultType) =>
        resultType.GetCustomAttribute<AdUnitNameAttribute>()?.AdUnitName ?? resultType.Name;

    /// <returns>The provider once it is ready; null if it has nothing, or takes longer than the configuration allows.</returns>
    public static async Task<IAdUnitProvider<T>?> PrepareAsync<T>(
        this IAdUnitProvider<T>? provider,
        string placement,
        CancellationToken cancellation = default
    )
        where T : IAdResult => await provider.PrepareOrTimeout(placement, cancellation) ? provider : null;

    /// <summary>Prepares a provider within the time that the configuration allows.</summary>
    /// <inheritdoc cref="PrepareOrTimeout{T}(IAdUnitProvider{T}, string, int, CancellationToken)"/>
    public static Task<bool> PrepareOrTimeout<T>(
        this IAdUnitProvider<T>? provider,
        string placement,
        CancellationToken cancellation
    )
        where T : IAdResult
    {
        var patience = Core.Config.GetConfigNode<AdvertisementsConfigNode>().TimeoutPrepareAfterMs;
        return provider.PrepareOrTimeout(placement, patience, cancellation);
    }

    /// <summary>Lets a provider load, unless it is ready.</summary>
    /// <returns>Whether it is ready. One that was too slow goes on, and may be ready the next time.</returns>
    public static async Task<bool> PrepareOrTimeout<T>(
        this IAdUnitProvider<T>? provider,
        string placement,
        int timeoutMs,
        CancellationToken cancellation
    )
        where T : IAdResult
    {
        if (provider is null or { IsReady: true })
            return provider != null;

        var name = provider.GetType().Name;
        var reported = new TaskCompletionSource();
        provider.StateChanged += OnStateChanged;
        try
        {
            provider.Prepare(placement);
            await reported.Task.WaitAsync(TimeSpan.FromMilliseconds(timeoutMs), Game.Current.Clock, cancellation);
        }
        catch (TimeoutException)
        {
            Log.InfoFormat("[Advertisements] {0} is not ready after {1} ms.", name, timeoutMs);
        }
        catch (OperationCanceledException)
        {
            Log.InfoFormat("[Advertisements] Nobody waits for {0} any more.", name);
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[Advertisements] Exception while {0} prepares: {1}", name, error);
        }
        finally
        {
            provider.StateChanged -= OnStateChanged;
        }
        return provider.IsReady;

        void OnStateChanged(AdState state)
        {
            if (state is not (AdState.Preparing or AdState.Default))
                reported.TrySetResult();
        }
    }
}
