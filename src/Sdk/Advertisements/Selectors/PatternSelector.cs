using System.Globalization;
using Orlith.CrossPromo;
using Orlith.Firebase;

namespace Orlith.Advertisements.Selectors;

/// <summary>
/// Lets the providers take turns as a pattern says, which the server of the studio's own advertisements can change. It
/// reports when one had to replace another.
/// </summary>
public sealed class PatternSelector<T> : ISelector<T>
    where T : class, IAdResult
{
    private readonly PatternParameters _parameters = PatternParameters.Of(Unit);
    private bool _haveOthersShown;

    /// <summary>
    /// What to report if the studio's own advertisement is seen in place of the one whose turn it was.
    /// </summary>
    private Dictionary<string, object?>? _missed;
    private SelectionReason _reason;

    public PatternSelector() { }

    /// <param name="data">How the providers take turns, whatever configuration and server say.</param>
    public PatternSelector(SelectorData data) => _parameters.Fix(data);

    private static AdUnit Unit =>
        typeof(T) == typeof(IInterstitialAdResult) ? AdUnit.Interstitial
        : typeof(T) == typeof(IRewardedAdResult) ? AdUnit.Rewarded
        : typeof(T) == typeof(IBannerAdResult) ? AdUnit.Banner
        : AdUnit.InteractiveIcon;

    public async Task<IAdUnitProvider<T>?> SelectProvider(
        IReadOnlyList<IAdUnitProvider<T>> providers,
        string placement,
        bool immediate,
        CancellationToken cancellation
    )
    {
        var time = new TimeTracker();
        await _parameters.LoadAsync(cancellation);
        var selection = new PatternSelection<T>(providers, _parameters, placement, cancellation);
        var provider = await selection.SelectAsync(immediate);
        var chosen = provider?.GetType().Name ?? "nobody";
        Log.InfoFormat("[PatternSelector : {0}] {1} after {2}", Unit, chosen, time);
        _parameters.History.AddToHistory($"{placement}: {chosen}");

        _missed = null;
        if (provider is not ICrossPromoProvider own)
            return provider;

        _reason =
            selection.Reason
            ?? (
                own.IsOfflineFill ? SelectionReason.OfflineFill
                : _haveOthersShown ? SelectionReason.NoFill
                : SelectionReason.PreFill
            );
        own.AddTrackingParameter("af_sub3", _reason.TrackingText);
        if (selection.Candidate is { } missing and not IBiddingProvider && missing != provider)
            _missed = Describe(missing, placement);
        return provider;
    }

    public void OnFinished(T result)
    {
        if (!result.WasSuccess)
            return;

        _parameters.Player.AdvanceStep();
        var isOwn = result.ProviderType?.IsAssignableTo(typeof(ICrossPromoProvider)) == true;
        _haveOthersShown |= !isOwn;
        // Without a network no other provider could have served the player, so that isn't reported.
        if (isOwn && _missed != null && _reason is { IsFallbackFill: true } and not SelectionReason.OfflineFill)
            Core.GetService<IFirebaseService>()?.LogEvent(_reason.EventName, _missed);
        _missed = null;
    }

    private Dictionary<string, object?> Describe(IAdUnitProvider<T> missing, string placement) =>
        new()
        {
            ["providerType"] = missing.GetType().Name,
            ["adPlacement"] = placement,
            ["adUnitName"] = $"{Unit}",
            ["timeSinceStartup"] = Time.RealNow.ToString(CultureInfo.InvariantCulture),
            ["reason"] = $"{_reason}",
            ["wasOfflineFillCp"] = $"{_reason == SelectionReason.OfflineFill}",
        };
}
