using Torvik.Monetization;
using Torvik.Shop.Purchases;

namespace Torvik.Shop;

/// <summary>
/// Starts special offers when their time has come. One opens by itself when the player comes back to the game, or has
/// seen some advertisements.
/// </summary>
public sealed class SpecialOfferManager : MonoSingleton<SpecialOfferManager>
{
    private const float SecondsBetweenLooks = 1;

    private readonly IDataProperty<int> _interstitials = DataSaveManager.Instance.GetProperty(
        "special_offer_interstitial_counter",
        0
    );
    private readonly IntRemoteValue _variant = new("special_offer_variant");
    private float _wait;

    /// <summary>The bundles. Each player gets one of them.</summary>
    public required IReadOnlyList<SpecialOfferIAP> Bundles { get; init; }

    public required IReadOnlyList<SpecialOfferIAP> Others { get; init; }

    /// <summary>Raised when another offer has started.</summary>
    public Signal Begun { get; } = [];

    /// <summary>The first offer that runs; null if there is none.</summary>
    public SpecialOfferIAP? CurrentOffer => Bundles.Concat(Others).FirstOrDefault(static offer => offer.IsRunning);

    private SpecialOfferIAP Bundle => Bundles[Math.Clamp(_variant.Value, 0, Bundles.Count - 1)];

    /// <summary>True if offers can be bought. Otherwise players aren't bothered with them.</summary>
    private static bool CanBuy => PurchasingController.Instance.CanSell;

    /// <summary>Lets the offer that runs open by itself, if it is time.</summary>
    /// <param name="isBack">True if the player has just come back to the game.</param>
    /// <returns>Whether it has just opened.</returns>
    public bool TryShowOffer(bool isBack)
    {
        if (!CanBuy || CurrentOffer is not { } offer)
            return false;
        // With 0 it comes after each advertisement, not after none.
        if (_interstitials.Value >= Math.Max(1, offer.InterstitialsCountToShowOffer.Value))
            offer.Open(isUnasked: true);
        else if (!isBack || !offer.Greet())
            return false;
        _interstitials.Value = 0;
        return true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        AdsConfig.Instance.WillHideInterstitial += OnInterstitialClosed;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        AdsConfig.Instance.WillHideInterstitial -= OnInterstitialClosed;
    }

    protected override void OnFrame()
    {
        _wait -= Time.RealDelta;
        if (_wait > 0)
            return;
        _wait = SecondsBetweenLooks;
        if (CurrentOffer == null && Others.Append(Bundle).Any(static offer => offer.BeginInTime()))
            Begun.Raise();
    }

    private void OnInterstitialClosed() => _interstitials.Value++;
}
