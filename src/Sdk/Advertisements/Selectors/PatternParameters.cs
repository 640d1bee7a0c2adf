using Orlith.BusinessLogic;
using Orlith.CrossPromo;
using Orlith.TesterGUI;

namespace Orlith.Advertisements.Selectors;

/// <summary>How the providers of one kind of advertisement take turns, and whose turn it is.</summary>
internal sealed class PatternParameters(AdUnit unit)
{
    private static readonly TimeSpan ServerPatience = TimeSpan.FromSeconds(10);
    private static readonly PerGame<Dictionary<AdUnit, PatternParameters>> OfGame = new(() => []);

    private readonly string _placeOfPayers = $"PatternSelector_PayerPatternIndex_{unit}";
    private Task? _loading;
    private bool _hasPaidNow;

    /// <summary>The parameters in use, one for each kind of advertisement.</summary>
    public static IReadOnlyCollection<PatternParameters> Known => OfGame.Value.Values;

    public AdUnit Unit => unit;

    /// <summary>The providers that were chosen.</summary>
    public EventHistory History { get; } = new($"{unit}");

    public SelectorData Data { get; private set; } = new();

    public PatternEntryPlayer DefaultPatternPlayer { get; private set; } = new("m", loops: true);

    public PatternEntryPlayer PayerPatternPlayer { get; private set; } = new("m", loops: true);

    /// <summary>
    /// True if the player has paid. A payment in an earlier session counts only if the settings say so.
    /// </summary>
    public bool IsForPayers =>
        Data.PayerPatternOn && (_hasPaidNow || Data.PersistData && Purchases is { WasPurchaseMade: true });

    public PatternEntryPlayer Player => IsForPayers ? PayerPatternPlayer : DefaultPatternPlayer;

    private static IPurchaseDataSource? Purchases => Core.GetService<IBusinessLogicService>()?.PurchaseStatus;

    public static PatternParameters Of(AdUnit unit) => OfGame.Value[unit] = new PatternParameters(unit);

    public void ForgetPurchase() => _hasPaidNow = false;

    public void Fix(SelectorData data)
    {
        _loading = Task.CompletedTask;
        FollowPurchases();
        Use(data);
    }

    /// <summary>
    /// Waits for the server's answer. If the caller stops waiting, he goes on with what is known; others still get the
    /// answer.
    /// </summary>
    public async Task LoadAsync(CancellationToken cancellation)
    {
        _loading ??= LoadAsync();
        // A cancelled Task.Delay ends on another thread. With it, this would go on some frames later.
        await _loading
            .WaitAsync(ServerPatience, Game.Current.Clock, cancellation)
            .ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
    }

    private async Task LoadAsync()
    {
        FollowPurchases();
        var settings = Core.Config.GetConfigNode<PatternSelectorConfigNode>();
        Use(settings.SelectorConfigManual);
        if (!settings.LoadRemoteSelectorConfiguration || Core.GetService<ICrossPromoService>() is not { } server)
            return;
        // The server is asked once the player has answered, and that may take long.
        using var end = new CancellationTokenSource();
        Core.WillDeinitialize += end.Cancel;
        try
        {
            if (await server.GetPatternSelectorDataAsync(unit, end.Token) is { } data)
                Use(data);
        }
        catch (Exception error)
        {
            Log.WarningFormat("[PatternSelector] {0} keeps its usual pattern: {1}", unit, error.Message);
        }
        finally
        {
            Core.WillDeinitialize -= end.Cancel;
        }
    }

    private void FollowPurchases()
    {
        if (Purchases is { } purchases)
            purchases.PurchaseMade += OnPurchaseMade;
    }

    private void OnPurchaseMade()
    {
        _hasPaidNow = true;
        PayerPatternPlayer.Reset();
    }

    private void Use(SelectorData data)
    {
        Log.InfoFormat("[PatternSelector] {0}: {1}", unit, data);
        Data = data;
        DefaultPatternPlayer = new PatternEntryPlayer(data.DefaultPattern, loops: true);
        PayerPatternPlayer = new PatternEntryPlayer(data.PayerPattern, data.LoopPayerPattern);
        if (data.PersistData)
            PayerPatternPlayer.MoveTo(Preferences.GetInt(_placeOfPayers));
        PayerPatternPlayer.Moved += index => Preferences.SetInt(_placeOfPayers, index);
    }
}
