namespace Orlith.Advertisements;

/// <summary>Where the game finds the units that show advertisements.</summary>
public interface IAdvertisementsService : ICoreService
{
    /// <summary>True before one covers the screen, false when it has gone. Those for openers of the game aren't told.</summary>
    event Action<bool>? FullscreenAdShown;

    /// <summary>Called for every paid showing. Add your own function to it.</summary>
    Action<IAdImpressionInfo>? AdImpression { get; set; }

    /// <returns>Null when nobody shows advertisements of that kind.</returns>
    IAdUnitController<T>? GetAdUnitController<T>()
        where T : class, IAdResult;

    IBannerController? GetBannerController();
}
