using Device;
using Orlith.AdvertisingId;
using Orlith.Assets;
using Orlith.Metadata;

namespace Orlith.CrossPromo;

/// <summary>
/// Keeps a queue of advertisements for the studio's games for every kind of room: asked for after the player's answer about
/// consent, files fetched ahead, shown in turn.
/// </summary>
[RequiredServices(typeof(IAssetsService))]
[InitializeAfterServices(typeof(IConsentService), typeof(IAdvertisingIdService), typeof(IApplicationMetadataService))]
public sealed class CrossPromoService : CoreService, ICrossPromoService
{
    private const string DefaultQueue = "default";

    private static readonly TimeSpan ShortestPause = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan LongestPause = TimeSpan.FromMinutes(1);

    private readonly Dictionary<(AdUnit Unit, string Queue), AdQueue> _queues = [];
    private readonly Dictionary<AdUnit, SelectorData> _patterns = [];
    private CrossPromoConfigNode _settings = new();
    private CancellationTokenSource? _end;
    private CreativeDownloads? _downloads;
    private bool _hasAsked;

    private static string CurrentQueue =>
        Handset.Current.Reachability.IsReachable ? DefaultQueue : PromotionClient.OfflineQueue;

    public void PrepareQueues()
    {
        if (_end != null)
            return;
        _end = new CancellationTokenSource();
        Game.Current.Ended += _end.Cancel;
        _downloads = new CreativeDownloads(_settings.MaximumConcurrentDownloads, _end.Token);
        RefreshAsync(_end.Token).Forget();
    }

    /// <param name="placement">All moments of the game share one queue.</param>
    public bool IsAdAvailable(AdUnit unit, string placement) =>
        unit == AdUnit.MoreGames ? GetAllAds(AdUnit.EmbeddedSquare).Count > 0 : Find(unit)?.NextReady != null;

    public IAd? GetAd(AdUnit unit, string placement)
    {
        // The list has no queue of its own: it tells of all games that would fit beside others.
        if (unit == AdUnit.MoreGames)
            return GetAllAds(AdUnit.EmbeddedSquare) is { Count: > 0 } games ? new MoreGamesAd(games) : null;
        if (Find(unit) is not { NextReady: { } creative } queue)
            return null;
        FetchAhead(queue);
        var isOffline = CurrentQueue == PromotionClient.OfflineQueue;
        return unit switch
        {
            AdUnit.Interstitial => new FullscreenAd(creative, queue, isOffline, AdFormat.Interstitial),
            AdUnit.Rewarded => new FullscreenAd(creative, queue, isOffline, AdFormat.Rewarded),
            AdUnit.Banner => new BannerAd(creative, queue, isOffline),
            AdUnit.InteractiveIcon => new IconAd(creative, queue, isOffline),
            _ => new PromotedAd(creative, queue, isOffline),
        };
    }

    public IAdFilter AdFilter { get; } = new AdFilterAndroid();

    public IReadOnlyList<PromotedAd> GetAllAds(AdUnit unit) =>
        Find(unit) is { } queue
            ?
            [
                .. queue
                    .Turn.Where(static one => one.IsReady)
                    .Select(one => new PromotedAd(one, queue, isOffline: false)),
            ]
            : [];

    public async Task<SelectorData?> GetPatternSelectorDataAsync(AdUnit unit, CancellationToken cancellation)
    {
        PrepareQueues();
        await Frames.Until(() => _hasAsked, cancellation);
        return _patterns.GetValueOrDefault(unit);
    }

    protected override void Initialize()
    {
        _settings = Core.Config.GetConfigNode<CrossPromoConfigNode>();
        if (_settings.PrepareQueuesOnInit)
            PrepareQueues();
    }

    protected override void Deinitialize()
    {
        _end?.Cancel();
        _end = null;
        _hasAsked = false;
    }

    private bool CanShowAd(Creative ad) =>
        ad.IsForEverybody || AdFilter.IsTargetAppNotInstalled(new(ad.BundleId, ad.BundleId));

    private AdQueue? Find(AdUnit unit) => _queues.GetValueOrDefault((unit, CurrentQueue));

    private async Task RefreshAsync(CancellationToken end)
    {
        // Nothing leaves the machine before the player has answered.
        if (Core.GetService<IConsentService>() is { } consent)
            await consent.WaitUntilAnswered();
        var client = new PromotionClient(_settings);
        for (var pause = ShortestPause; !end.IsCancellationRequested; )
        {
            var isAnswered = await AskAsync(client, DefaultQueue, end);
            await AskAsync(client, PromotionClient.OfflineQueue, end);
            _hasAsked = true;
            if (isAnswered && _settings.WaterfallsRefreshDelayHours <= 0)
                return;
            // A server that is away may soon be back.
            var rest = isAnswered ? TimeSpan.FromHours(_settings.WaterfallsRefreshDelayHours) : pause;
            pause = isAnswered ? ShortestPause : TimeSpan.FromTicks(Math.Min(2 * pause.Ticks, LongestPause.Ticks));
            await Task.Delay(rest, Game.Current.Clock, end);
        }
    }

    private async Task<bool> AskAsync(PromotionClient client, string name, CancellationToken end)
    {
        if (await client.AskAsync(name) is not { } answer || end.IsCancellationRequested)
            return false;
        Accept(answer, name);
        return true;
    }

    private void Accept(QueueAnswer answer, string name)
    {
        foreach (var unit in Enum.GetValues<AdUnit>())
        {
            if (answer.Find(unit) is not { } list)
                continue;
            if (list.SelectorData != null && name == DefaultQueue)
                _patterns[unit] = list.SelectorData;
            var queue = _queues.GetValueOrDefault((unit, name)) ?? (_queues[(unit, name)] = NewQueue(name));
            queue.Replace([
                .. list.Queue.Select(item => Creative.From(item, unit, answer.WaterfallId)).OfType<Creative>(),
            ]);
            FetchAhead(queue);
        }
    }

    /// <summary>Without a network it is too late to fetch more.</summary>
    private AdQueue NewQueue(string name) =>
        new(CanShowAd, name == PromotionClient.OfflineQueue ? int.MaxValue : _settings.AdsDownloadedInAdvance);

    private void FetchAhead(AdQueue queue)
    {
        foreach (var creative in queue.Missing.ToArray())
            _downloads?.Fetch(creative);
    }
}
