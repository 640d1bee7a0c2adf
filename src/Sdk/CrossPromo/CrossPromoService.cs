using Device;
using Orlith.AdvertisingId;
using Orlith.Assets;
using Orlith.Metadata;

namespace Orlith.CrossPromo;

/// <summary>
/// Keeps a queue of advertisements for the studio's games for every kind of place. It asks for them after the player's
/// answer about consent, fetches their files ahead, and shows them in turn.
/// </summary>
[RequiredServices(typeof(IAssetsService))]
[InitializeAfterServices(typeof(IConsentService), typeof(IAdvertisingIdService), typeof(IApplicationMetadataService))]
public sealed class CrossPromoService : CoreService, ICrossPromoService
{
    private static readonly TimeSpan ShortestPause = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan LongestPause = TimeSpan.FromMinutes(1);

    private readonly Dictionary<(AdUnit Unit, string Queue), AdQueue> _queues = [];
    private readonly Dictionary<(AdUnit Unit, string Queue), SelectorData> _patterns = [];

    /// <summary>Queues that were requested for their pattern, though the settings don't name them.</summary>
    private readonly Dictionary<string, Task> _wantedQueues = [];
    private CrossPromoConfigNode _settings = new();
    private CancellationTokenSource? _end;
    private readonly Dictionary<IconAd, string> _promotedByIcons = [];
    private AssetsDownloadManager? _downloads;
    private MoreGames? _moreGames;
    private bool _hasAsked;
    private bool _hasAnswer;
    private bool _isServerAway;

    public bool IsOffline => _isServerAway || !Handset.Current.Reachability.IsReachable;

    public void PrepareQueues()
    {
        if (_end != null)
            return;
        _end = new CancellationTokenSource();
        Game.Current.Ended += _end.Cancel;
        _downloads = new AssetsDownloadManager(_settings.MaximumConcurrentDownloads, _end.Token);
        RefreshAsync(_end.Token).Forget();
    }

    public bool IsAdAvailable(AdUnit unit, string placement = PromotionClient.DefaultQueue) =>
        unit == AdUnit.MoreGames ? _moreGames?.Page.Path != null : Find(unit, placement)?.NextReady != null;

    public IAd? GetAd(AdUnit unit, string placement = PromotionClient.DefaultQueue)
    {
        if (unit == AdUnit.MoreGames)
            return IsAdAvailable(unit, placement) ? new MoreGamesAd(_moreGames!, IsInstalled) : null;
        if (Find(unit, placement) is not { } queue)
            return null;
        FetchAhead(queue);
        if (unit == AdUnit.InteractiveIcon)
            return FindIcon(queue);
        if (queue.NextReady is not { } creative)
            return null;
        var ad = unit switch
        {
            AdUnit.Interstitial => new FullscreenAd(creative, queue, AdFormat.Interstitial),
            AdUnit.Rewarded => new FullscreenAd(creative, queue, AdFormat.Rewarded),
            AdUnit.Banner => new BannerAd(creative, queue),
            _ => new PromotedAd(creative, queue),
        };
        // The turn of this advertisement is over, so one more will soon be due.
        ad.Hidden += () => FetchAhead(queue);
        return ad;
    }

    public IAdFilter AdFilter { get; } = new AdFilterAndroid();

    public async Task<SelectorData?> GetPatternSelectorDataAsync(
        AdUnit unit,
        CancellationToken cancellation,
        string queue = PromotionClient.DefaultQueue
    )
    {
        PrepareQueues();
        await Frames.Until(() => _hasAsked, cancellation);
        if (!_patterns.ContainsKey((unit, queue)) && queue is not ("" or PromotionClient.DefaultQueue))
        {
            if (!_wantedQueues.TryGetValue(queue, out var request))
                _wantedQueues[queue] = request = AskAsync(new PromotionClient(_settings), queue, _end!.Token);
            await request.WaitAsync(cancellation);
        }
        return _patterns.GetValueOrDefault((unit, queue));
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
        _wantedQueues.Clear();
        _hasAsked = _isServerAway = false;
    }

    private TimeSpan RefreshDelay =>
        _settings.WaterfallsRefreshDelayHours > 0
            ? TimeSpan.FromHours(_settings.WaterfallsRefreshDelayHours)
            : Timeout.InfiniteTimeSpan;

    /// <summary>
    /// The queue. Without a network, and until the server has answered, it is the one that was kept on the device.
    /// </summary>
    /// <returns>Null before there is any.</returns>
    internal AdQueue? Find(AdUnit unit, string placement) =>
        IsOffline || !_hasAnswer
            ? _queues.GetValueOrDefault((unit, PromotionClient.OfflineQueue))
            : _queues.GetValueOrDefault((unit, placement))
                ?? _queues.GetValueOrDefault((unit, PromotionClient.DefaultQueue));

    private bool IsInstalled(string package) => !AdFilter.IsTargetAppNotInstalled(new(package, package));

    private bool CanShowAd(Creative ad) => ad.IsForEverybody || !IsInstalled(ad.BundleId);

    /// <summary>Finds an icon for a game that no other icon shows. Several icons are seen at once.</summary>
    private IconAd? FindIcon(AdQueue queue)
    {
        var game = queue.Turn.FirstOrDefault(one =>
            one.Current != null && !_promotedByIcons.ContainsValue(one.BundleId)
        );
        if (game == null)
            return null;
        var icon = new IconAd(game, queue);
        Remember();
        icon.Shown += Remember;
        icon.Hidden += Forget;
        icon.ShowFailed += Forget;
        return icon;

        void Remember() => _promotedByIcons[icon] = game.BundleId;

        void Forget() => _promotedByIcons.Remove(icon);
    }

    private async Task RefreshAsync(CancellationToken end)
    {
        // Nothing leaves the machine before the player has answered.
        var consent = Core.GetService<IConsentService>();
        if (consent != null)
            await consent.WaitUntilAnswered();
        var client = new PromotionClient(_settings);
        var change = Task.CompletedTask;
        for (var pause = ShortestPause; !end.IsCancellationRequested; )
        {
            if (change.IsCompleted)
                change = consent?.WaitUntilAdvertisersChange() ?? Task.Delay(Timeout.Infinite, end);
            client.HasMissed = false;
            await AskAsync(client, PromotionClient.DefaultQueue, end);
            _hasAsked = true;
            string[] others = [.. _settings.AdditionalQueues, .. _wantedQueues.Keys, PromotionClient.OfflineQueue];
            foreach (var name in others.Distinct())
                await AskAsync(client, name, end);
            // If the answer has no page, the present one stays.
            if (_settings.QueryForMoreGames && await client.AskForMoreGamesAsync() is { } games)
                _moreGames = MoreGames.From(games, _downloads!) ?? _moreGames;
            if (_moreGames != null)
                _downloads!.Fetch(_moreGames.Page);
            // A server that is away may soon be back.
            var rest = client.HasMissed ? pause : RefreshDelay;
            pause = client.HasMissed
                ? TimeSpan.FromTicks(Math.Min(2 * pause.Ticks, LongestPause.Ticks))
                : ShortestPause;
            // When the player changes his consent, the server may have other games for him.
            await Task.WhenAny(Task.Delay(rest, Game.Current.Clock, end), change);
        }
    }

    private async Task AskAsync(PromotionClient client, string name, CancellationToken end)
    {
        var answer = await client.AskAsync(name);
        if (end.IsCancellationRequested)
            return;
        _isServerAway = client.IsAway;
        if (answer == null)
            return;
        _hasAnswer |= name != PromotionClient.OfflineQueue;
        Accept(answer, name);
    }

    private void Accept(QueueAnswer answer, string name)
    {
        foreach (var unit in _settings.Units)
        {
            var list = answer.Find(unit);
            if (list?.SelectorData != null)
                _patterns[(unit, name)] = list.SelectorData;
            // If the server has nothing new, the present queue goes on.
            if (list is not { Queue.Count: > 0 })
            {
                Log.WarningFormat("[CP] No fill: the queue '{0}' has nothing for {1}.", name, unit);
                continue;
            }
            var queue = _queues.GetValueOrDefault((unit, name)) ?? (_queues[(unit, name)] = NewQueue(name));
            queue.Replace([.. list.Queue.Select(item => Read(item, answer.WaterfallId, unit)).OfType<Creative>()]);
            FetchAhead(queue);
        }
    }

    /// <summary>Reads one item. An item that makes no sense is left out.</summary>
    private Creative? Read(QueueAnswer.Item item, string campaign, AdUnit unit)
    {
        try
        {
            var contents = CreativeContent.Find(item.Assets, unit, !Display.Current.IsUpright, _downloads!.FileOf);
            return Creative.From(item, campaign, contents);
        }
        catch (Exception error)
        {
            Log.WarningFormat("[CP] An advertisement makes no sense and is left out: {0}", error.Message);
            return null;
        }
    }

    /// <summary>
    /// Makes a queue. The offline queue fetches all its files at once: without a network it is too late.
    /// </summary>
    private AdQueue NewQueue(string name) =>
        new(CanShowAd, name == PromotionClient.OfflineQueue ? int.MaxValue : _settings.AdsDownloadedInAdvance);

    private void FetchAhead(AdQueue queue)
    {
        foreach (var file in queue.Missing.ToArray())
            _downloads?.Fetch(file);
    }
}
