using System.Reflection;

namespace Orlith.Advertisements;

public static class AdvertisementsExtensions
{
    /// <param name="resultType">The interface of a unit's results.</param>
    /// <returns>What people call the unit.</returns>
    public static string GetAdUnitName(this Type resultType) =>
        resultType.GetCustomAttribute<AdUnitNameAttribute>()?.AdUnitName ?? resultType.Name;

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
            if (state != AdState.Preparing)
                reported.TrySetResult();
        }
    }
}
