using Orlith.Advertisements;

namespace Orlith.BusinessLogic;

/// <summary>Turns what players see and buy into reports of revenue.</summary>
[ServiceIdentifyingType]
public interface IBusinessLogicService : ICoreService
{
    /// <summary>Tells whether the player has ever paid. Advertisements depend on it.</summary>
    IPurchaseDataSource PurchaseStatus { get; }

    /// <summary>Reports an advertisement that was shown without <see cref="IAdvertisementsService"/>.</summary>
    void TrackCustomAdImpression(IAdImpressionInfo impression);

    /// <summary>Reports something that was not paid for in the store.</summary>
    void TrackCustomPurchase(double revenue, string currency, string contentId);
}

public interface IPurchaseDataSource
{
    event Action? PurchaseMade;

    bool WasPurchaseMade { get; }

    /// <summary>The time of the last purchase; null before the first.</summary>
    DateTime? LastPurchaseTime { get; }
}
