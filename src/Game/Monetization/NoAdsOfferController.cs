using Torvik.Ui;

namespace Torvik.Monetization;

/// <summary>
/// Offers the game without advertisements to a player who has seen some of them, before the next one begins. A player
/// who refuses sees more of them before he is asked again.
/// </summary>
public sealed class NoAdsOfferController
{
    /// <summary>
    /// The number of advertisements in one run of the game before each offer; the last number counts for all later
    /// offers.
    /// </summary>
    private readonly IntArrayCurveRemoteValues _interstitials = new("no_ads_offer_interstitials", 3, 5);
    private readonly IDataProperty<int> _group = DataSaveManager.Instance.GetProperty("no_ads_offer_group_index", 0);
    private int _closed;

    public required ISpecialOffer Offer { get; init; }

    public bool CanShowOffer =>
        Offer.CanBuy && _interstitials.Values.Count > 0 && _closed >= _interstitials.Values[Group];

    private int Group => Math.Clamp(_group.Value, 0, _interstitials.Values.Count - 1);

    public void OnInterstitialClosed() => _closed++;

    /// <summary>Shows the offer, and ends when it was bought or refused.</summary>
    public async Task ShowOffer()
    {
        var answer = new TaskCompletionSource();
        Offer.Bought += GoOn;
        Offer.Closed += GoOn;
        Offer.Open(isUnasked: true);
        await answer.Task;
        Offer.Bought -= GoOn;
        Offer.Closed -= GoOn;

        if (Group == _interstitials.Values.Count - 1)
            _closed = 0;
        _group.Value = Math.Min(Group + 1, _interstitials.Values.Count - 1);

        void GoOn() => answer.TrySetResult();
    }
}
