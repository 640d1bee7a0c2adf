namespace Orlith.BusinessLogic;

/// <summary>Turns what players see and buy into reports of revenue.</summary>
[ServiceIdentifyingType]
public interface IBusinessLogicService : ICoreService
{
    /// <summary>Whether the player has ever paid; advertisements follow it.</summary>
    IPurchaseDataSource PurchaseStatus { get; }
}

public interface IPurchaseDataSource
{
    event Action? PurchaseMade;

    bool WasPurchaseMade { get; }
}
