namespace Orlith.Advertisements;

/// <summary>
/// One kind of advertisement, with all its providers. Its state is that of the advertisement that is looked for or shown. The
/// end of a showing is only told with its result.
/// </summary>
public interface IAdUnitControllerBase : IAdState
{
    /// <summary>The next one was found.</summary>
    event Action? Ready;

    /// <summary>Raised with <see cref="IsReady"/> whenever that changes, such as for a button that offers a film.</summary>
    event Action<bool>? AvailabilityChanged;

    /// <summary>It can be seen. Of banners, each new one tells so.</summary>
    event Action? Showing;

    /// <summary>One was found, but could not be shown.</summary>
    event Action? ShowFailed;

    /// <summary>Any number of times during a showing.</summary>
    event Action? Clicked;

    /// <summary>The player has earned what was promised. The film may stay for a while before its result comes.</summary>
    event Action? Rewarded;

    /// <summary>One could be shown now.</summary>
    bool IsReady { get; }

    /// <summary>The provider whose advertisement is shown, or was last.</summary>
    IAdState? CurrentProvider { get; }

    /// <summary>Whether one of a certain kind could be shown now, such as an <see cref="ICrossPromoProvider"/>.</summary>
    bool IsProviderReady<TProvider>();

    void Initialize(IAdvertisementsService service);

    void Deinitialize();
}

/// <summary>Advertisements that cover the screen, one at a time.</summary>
public interface IAdUnitController<T> : IAdUnitControllerBase
    where T : IAdResult
{
    event Action? WillShow;

    /// <summary>Follows every <see cref="WillShow"/>, and also a showing that failed before.</summary>
    event Action<T>? Finished;

    /// <summary>From the request to its result.</summary>
    bool IsShowing { get; }

    /// <summary>Looks for one, unless somebody does already. By itself the unit does so as the configuration says.</summary>
    void Prepare(string placement = "default");

    /// <param name="prepared">Called once and told whether one is ready, at once if that is so already.</param>
    /// <param name="placement">The moment of the game.</param>
    /// <inheritdoc cref="Prepare(string)"/>
    void Prepare(Action<bool> prepared, string placement = "default");

    /// <param name="finished">Called once in a later frame, whatever happens; in the next while another one is shown.</param>
    /// <param name="placement">The moment of the game.</param>
    /// <param name="customData">What it is for. Goes to the network, which may note it with the showing.</param>
    void Show(Action<T>? finished = null, string placement = "default", string? customData = null);
}

/// <summary>A strip beside the game. Once shown it stays, and changes its content by itself.</summary>
public interface IBannerController : IAdUnitControllerBase
{
    /// <summary>While something covers the screen, it waits.</summary>
    /// <param name="placement">The moment of the game.</param>
    void Show(string placement = "default");

    void Hide();

    /// <summary>Hides it for long: what was found for later goes, too.</summary>
    void Destroy();
}
