namespace Orlith.Advertisements.Selectors;

/// <summary>One choice between the mediation, an open auction, and the studio's own games.</summary>
internal sealed class PatternSelection<T>(
    IReadOnlyList<IAdUnitProvider<T>> providers,
    PatternParameters parameters,
    string placement,
    CancellationToken cancellation
)
    where T : class, IAdResult
{
    /// <summary>
    /// The most milliseconds that a provider gets, whatever the server allows. After that, a network that has forgotten
    /// a request is asked again.
    /// </summary>
    private const int LongestTimeoutMs = 120000;

    // A banner may take its time when its turn comes. Other advertisements should pay as well as they can.
    private static readonly bool IsPatient = typeof(T) == typeof(IBannerAdResult);

    private readonly TimeTracker _time = new();
    private readonly IAdUnitProvider<T>? _bidding = providers.FirstOrDefault(static one => one is IBiddingProvider);
    private readonly IAdUnitProvider<T>? _crossPromo = providers.FirstOrDefault(static one =>
        one is ICrossPromoProvider
    );

    /// <summary>The provider whose turn it was.</summary>
    public IAdUnitProvider<T>? Candidate { get; private set; }

    /// <summary>Why the studio's own games were chosen, if they were. Null when they only fill in for others.</summary>
    public SelectionReason? Reason { get; private set; }

    /// <summary>The auction. The settings can only keep it away from the turns of banners.</summary>
    private IAdUnitProvider<T>? Helper =>
        IsPatient && !parameters.Data.UseOpenRtbInNoFill && Reason != SelectionReason.EcpmFill ? null : _bidding;

    private IAdUnitProvider<T>? Mediation { get; } =
        providers.FirstOrDefault(static one => one is not (IBiddingProvider or ICrossPromoProvider))
        ?? providers.FirstOrDefault(static one => one is IBiddingProvider);

    /// <returns>
    /// The provider; null if none has an advertisement. With <paramref name="immediate"/> it doesn't wait for any.
    /// </returns>
    public async Task<IAdUnitProvider<T>?> SelectAsync(bool immediate)
    {
        if (Mediation == null || _crossPromo == null)
        {
            Reason = SelectionReason.MisconfigurationFill;
            return Candidate = Mediation ?? _crossPromo;
        }

        if (parameters.Data.EcpmOn && !parameters.IsForPayers)
        {
            Reason = SelectionReason.EcpmFill;
            return Candidate = immediate ? GetReadyNow(IsWorthIt) : await WaitForBestAsync(IsWorthIt);
        }

        Candidate = GetFromPattern();
        if (Candidate.IsReady)
            return Candidate;
        if (IsPatient && !immediate && await PrepareAsync(Candidate))
            return Candidate;

        var other = immediate ? GetReadyNow(IsReady) : await WaitForBestAsync(IsReady);
        if (other != Candidate)
            Reason = null;
        return other;
    }

    private static bool IsReady(IAdUnitProvider<T>? provider) => provider is { IsReady: true };

    private bool IsWorthIt(IAdUnitProvider<T>? provider) =>
        provider is { IsReady: true } && provider.ExpectedRevenue * 1000 >= parameters.Data.EcpmThreshold;

    private IAdUnitProvider<T> GetFromPattern()
    {
        var chosen = parameters.Player.CurrentStep switch
        {
            PatternEntry.Mediation => Mediation,
            PatternEntry.CrossPromotion => _crossPromo,
            PatternEntry.Bidding => _bidding,
            _ => null,
        };
        Reason =
            chosen == null ? SelectionReason.MisconfigurationFill
            : parameters.IsForPayers ? SelectionReason.PayerPatternFill
            : SelectionReason.PatternFill;
        return chosen ?? Mediation!;
    }

    private IAdUnitProvider<T>? GetReadyNow(Predicate<IAdUnitProvider<T>?> isGood) =>
        Array.Find([Mediation, Helper, _crossPromo], one => one == _crossPromo ? IsReady(one) : isGood(one))
        ?? Array.Find([Mediation, _bidding], IsReady);

    /// <summary>Lets all providers load at once, but uses each only when those before it have finished.</summary>
    private async Task<IAdUnitProvider<T>?> WaitForBestAsync(Predicate<IAdUnitProvider<T>?> isGood)
    {
        if (_bidding is IBiddingProvider auction)
            auction.SetBidFloor((decimal)parameters.Data.OpenRtbBidFloor, "USD");
        var mediation = PrepareAsync(Mediation);
        var bidding = Helper == Mediation ? mediation : PrepareAsync(Helper);
        var crossPromo = PrepareAsync(_crossPromo);
        while (true)
        {
            if (isGood(Mediation))
                return Mediation;
            if (mediation.IsCompleted && isGood(Helper))
                return Helper;
            var haveOthersEnded = mediation.IsCompleted && bidding.IsCompleted;
            if (haveOthersEnded && (IsReady(_crossPromo) || crossPromo.IsCompleted))
                return GetReadyNow(isGood);
            await Task.WhenAny(new[] { mediation, bidding, crossPromo }.Where(static task => !task.IsCompleted));
        }
    }

    /// <summary>
    /// Prepares a provider. If it was waited for in its turn, it only gets what is left of that time.
    /// </summary>
    private Task<bool> PrepareAsync(IAdUnitProvider<T>? provider)
    {
        var spent = provider == Candidate ? _time.Millis : 0;
        var patience = Math.Min(parameters.Data.TimeoutMs, LongestTimeoutMs);
        return provider.PrepareOrTimeout(placement, Math.Max(0, patience - spent), cancellation);
    }
}
