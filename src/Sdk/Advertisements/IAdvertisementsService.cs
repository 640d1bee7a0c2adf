namespace Orlith.Advertisements;

/// <summary>Where the game finds the units that show advertisements.</summary>
public interface IAdvertisementsService : ICoreService
{
    /// <summary>
    /// Raised with true before an advertisement covers the screen, and with false when it has gone. It isn't raised for
    /// those that players see as they open the game.
    /// </summary>
    event Action<bool>? FullscreenAdShown;

    /// <summary>Called for every paid showing. Add your own function to it.</summary>
    Action<IAdImpressionInfo>? AdImpression { get; set; }

    /// <returns>The unit; null when there are no advertisements of that kind.</returns>
    IAdUnitController<T>? GetAdUnitController<T>()
        where T : class, IAdResult;

    IBannerController? GetBannerController();
}
