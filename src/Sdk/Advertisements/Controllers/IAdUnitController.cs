namespace Orlith.Advertisements;

/// <summary>
/// One kind of advertisement, with all its providers. Its state is that of the advertisement that is searched for or
/// shown. The end of a showing is only reported with its result.
/// </summary>
public interface IAdUnitControllerBase : IAdState
{
    /// <summary>Raised when the next advertisement was found.</summary>
    event Action? Ready;

    /// <summary>
    /// Raised with <see cref="IsReady"/> whenever that changes, such as for a button that offers a film.
    /// </summary>
    event Action<bool>? AvailabilityChanged;

    /// <summary>Raised when the advertisement can be seen. For banners it is raised with each new one.</summary>
    event Action? Showing;

    /// <summary>Raised when an advertisement was found, but could not be shown.</summary>
    event Action? ShowFailed;

    /// <summary>Raised when the player clicks, any number of times during a showing.</summary>
    event Action? Clicked;

    /// <summary>
    /// Raised when the player has earned what was promised. The film may stay for a while before its result comes.
    /// </summary>
    event Action? Rewarded;

    /// <summary>True if an advertisement could be shown now.</summary>
    bool IsReady { get; }

    /// <summary>The provider whose advertisement is shown, or was shown last.</summary>
    IAdState? CurrentProvider { get; }

    /// <summary>
    /// Whether a provider of a certain kind has an advertisement ready, such as an <see cref="ICrossPromoProvider"/>.
    /// </summary>
    bool IsProviderReady<TProvider>();

    void Initialize(IAdvertisementsService service);

    void Deinitialize();
}

/// <summary>Advertisements that cover the screen, one at a time.</summary>
public interface IAdUnitController<T> : IAdUnitControllerBase
    where T : IAdResult
{
    event Action? WillShow;

    /// <summary>Raised after every <see cref="WillShow"/>, and also after a showing that failed before that.</summary>
    event Action<T>? Finished;

    /// <summary>True from the request to its result.</summary>
    bool IsShowing { get; }

    /// <summary>
    /// Searches for an advertisement, unless a search is going on. The unit also does so by itself, as the
    /// configuration says.
    /// </summary>
    void Prepare(string placement = "default");

    /// <param name="prepared">Called once with whether one is ready, at once if that is true already.</param>
    /// <param name="placement">The moment of the game.</param>
    /// <inheritdoc cref="Prepare(string)"/>
    void Prepare(Action<bool> prepared, string placement = "default");

    /// <param name="finished">
    /// Called once in a later frame, whatever happens. If another one is being shown, it is called in the next frame.
    /// </param>
    /// <param name="placement">The moment of the game.</param>
    /// <param name="customData">
    /// What the advertisement is for. It goes to the network, which may note it with the showing.
    /// </param>
    void Show(Action<T>? finished = null, string placement = "default", string? customData = null);
}

/// <summary>A strip beside the game. Once shown it stays, and changes its content by itself.</summary>
public interface IBannerController : IAdUnitControllerBase
{
    /// <summary>Shows the strip. It waits while something covers the screen.</summary>
    /// <param name="placement">The moment of the game.</param>
    void Show(string placement = "default");

    void Hide();

    /// <summary>Removes the strip for a long time. Banners that were found for later go, too.</summary>
    void Destroy();
}
