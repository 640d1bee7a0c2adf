/*
 * Reports purchases to the partners and keeps the lifetime sum and the payer's mark. Track adds
 * the cost of a store purchase to the sum, tells the partners of the purchase and of the steps it
 * has reached, and ends with SetPayer. TrackCustomPurchase goes without the sum, its steps and the
 * attribution service. WasPurchaseMade and LastPurchaseTime read the preferences that SetPayer
 * writes, so they outlast a session.
 */
using System.Globalization;
using Orlith.InAppPurchases;

namespace Orlith.BusinessLogic;

/// <summary>Reports the player's payments, and remembers whether he has ever paid.</summary>
internal sealed class IapRevenueTracking(ReportingRules rules) : IPurchaseDataSource
{
    private const string PayerPreference = "ORLWasPurchaseMade";
    private const string TimePreference = "ORLLastPurchaseTime";

    private readonly LifetimeRevenue _sum = new("Pim_LIFETIME_IAP_REVENUE");

    public event Action? PurchaseMade;

    public PartnerNews News { get; } = new("Iap Revenue Tracking");

    public bool WasPurchaseMade => Preferences.GetInt(PayerPreference) != 0;

    /// <summary>
    /// No stored time, or the empty text that SetPayer(false) writes, can't be parsed and gives
    /// null.
    /// </summary>
    public DateTime? LastPurchaseTime =>
        DateTime.TryParse(Preferences.GetString(TimePreference), CultureInfo.InvariantCulture, out var time)
            ? time
            : null;

    public void Track(IPurchase purchase)
    {
        // Stays equal to the sum if BaseCost is no number, so that no step counts as newly
        // reached.
        var before = _sum.Revenue;
        if (double.TryParse(purchase.BaseCost, CultureInfo.InvariantCulture, out var cost))
            before = _sum.Increase(cost);

        TellNetworks();
        // Without a product there is no price to tell, but the steps and the payer's mark still
        // follow.
        if (purchase.Product is { } product)
        {
            var (price, currency, id) = (product.PriceAmount, product.CurrencyCode, product.Id);
            TellPrice(price, currency, id);
            News.ToAttribution(Describe(price, currency, id), service => service.TrackPurchase(price, currency, id));
        }
        var settings = rules.Settings;
        foreach (var step in Reached("MMP", settings.MmpIapRevenueThresholds, before))
            News.ToAttribution($"iap_revenue_over_{step}_mmp");
        foreach (var step in Reached("FB", settings.FacebookIapRevenueThresholds, before))
            News.ToSocial($"iap_revenue_over_{step}_fb");
        foreach (var step in Reached("TIKTOK", settings.TikTokIapRevenueThresholds, before))
            News.ToFilms($"iap_revenue_over_{step}_tiktok");

        // Comes last, so listeners to PurchaseMade run after the reports have been sent.
        SetPayer(true);
    }

    /// <summary>Reports something that was not paid for in the store. Its revenue isn't counted here.</summary>
    public void TrackCustomPurchase(double price, string currency, string contentId)
    {
        TellNetworks();
        TellPrice(price, currency, contentId);
        SetPayer(true);
    }

    public void SetPayer(bool isPayer)
    {
        // Both values are stored before the event, so a listener already reads the new state.
        Preferences.SetInt(PayerPreference, isPayer ? 1 : 0);
        Preferences.SetString(TimePreference, isPayer ? $"{Game.Current.Clock.GetLocalNow().DateTime:s}" : "");
        if (isPayer)
            PurchaseMade?.Invoke();
    }

    private static string Describe(double price, string currency, string id) =>
        string.Create(CultureInfo.InvariantCulture, $"{id} for {price:0.##} {currency}");

    private void TellNetworks()
    {
        News.ToSocial("custom_iap_fb_sdk");
        News.ToFilms("custom_iap_tiktok_sdk");
    }

    private void TellPrice(double price, string currency, string id)
    {
        if (!rules.IsOn("IAP_PURCHASE_TRACKING_FB", rules.Settings.FacebookIapPurchaseTracking))
            return;
        var content = new Dictionary<string, object?> { ["fb_content_id"] = id };
        News.ToSocial(Describe(price, currency, id), service => service.LogPurchase(price, currency, content));
    }

    /// <param name="partner">
    /// The partner as in the key of the remote value with the steps of the sum, such as "5, 20, 50".
    /// </param>
    /// <param name="configured">The steps without such a value.</param>
    private IEnumerable<string> Reached(string partner, IEnumerable<float> configured, double before)
    {
        var key = $"IAP_REVENUE_{partner}_THRESHOLD_LIST";
        // A remote list replaces the configured steps and isn't merged with them. Entries that are
        // no number become 0 and drop out with the zeros and negatives: 5, x, 20 leaves 5 and 20.
        var steps =
            rules.Find(key) == null
                ? configured
                : rules
                    .ReadList(key)
                    .Select(static one => float.TryParse(one, CultureInfo.InvariantCulture, out var step) ? step : 0)
                    .Where(static step => step > 0);
        return _sum.Reached(steps, before).Select(NameOf);
    }

    private static string NameOf(float step)
    {
        // Whole steps lose their decimals and others keep three: 5 gives 5, and 0.5 gives 0_500.
        var parts = step.ToString("0.000", CultureInfo.InvariantCulture).Split('.');
        return parts[1] == "000" ? parts[0] : $"{parts[0]}_{parts[1]}";
    }
}
