using Orlith.Advertisements;

namespace Orlith.BusinessLogic;

/// <summary>Turns what players see and buy into reports of revenue.</summary>
[ServiceIdentifyingType]
public interface IBusinessLogicService : ICoreService
{
    /// <summary>Whether the player has ever paid; advertisements follow it.</summary>
    IPurchaseDataSource PurchaseStatus { get; }

    /// <summary>Reports an advertisement that was shown past <see cref="IAdvertisementsService"/>.</summary>
    void TrackCustomAdImpression(IAdImpressionInfo impression);

    /// <summary>Reports something that was not paid for in the store.</summary>
    void TrackCustomPurchase(double revenue, string currency, string contentId);
}

public interface IPurchaseDataSource
{
    event Action? PurchaseMade;

    bool WasPurchaseMade { get; }

    /// <summary>Null before the first.</summary>
    DateTime? LastPurchaseTime { get; }
}
