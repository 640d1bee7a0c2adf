namespace Device;

/// <summary>
/// The place where all networks of the phone show their advertisements. While one covers the screen, the game is
/// paused, as any program is behind another one.
/// </summary>
public sealed class AdDisplay
{
    private readonly Game _game = Game.Current;
    private TimeScaleRequest? _stillness;
    private Action? _bannerClicked;
    private object? _bannerOwner;

    /// <summary>
    /// Raised for an advertisement over the whole screen. A listener has to draw it. Without one nothing can be shown.
    /// </summary>
    public event Action<AdShowing>? Opened;

    /// <summary>Raised for a list of games. A listener has to draw it. Without one nothing can be shown.</summary>
    public event Action<GamesList>? ListOpened;

    /// <summary>Raised when there is another strip, or none any more.</summary>
    public event Action? BannerChanged;

    /// <summary>The names of the pictures and films that can be drawn.</summary>
    public IReadOnlyList<string> Creatives { get; set; } = [];

    /// <summary>True while an advertisement or a list of games covers the game.</summary>
    public bool IsCovered { get; private set; }

    /// <summary>The advertisement that covers the screen now.</summary>
    public AdShowing? Showing { get; private set; }

    /// <summary>The creative on the strip; null without a strip.</summary>
    public string? Banner { get; private set; }

    /// <param name="owner">The object that can take the strip away again.</param>
    /// <param name="clicked">Called each time the player presses the strip.</param>
    public void ShowBanner(object owner, string creative, Action clicked)
    {
        (_bannerOwner, Banner, _bannerClicked) = (owner, creative, clicked);
        BannerChanged?.Invoke();
    }

    /// <summary>Takes the strip away. If another owner has shown his own meanwhile, that one stays.</summary>
    public void HideBanner(object owner)
    {
        if (_bannerOwner != owner)
            return;
        (_bannerOwner, Banner, _bannerClicked) = (null, null, null);
        BannerChanged?.Invoke();
    }

    /// <summary>Called by the code that draws the strip when the player has pressed it.</summary>
    public void ClickBanner() => _bannerClicked?.Invoke();

    /// <summary>Shows an advertisement that no network has sold, such as one for the studio's own games.</summary>
    /// <returns>Null if the screen is taken, or if one of the creatives can't be drawn.</returns>
    public AdShowing? Show(AdPage page, AdFormat format)
    {
        var films = page.Places.Select(static place => place.Film).ToArray();
        if (films.Except(Creatives).Any())
            return null;
        var showing = new AdShowing(films, format, new AdSettings());
        return Open(showing) ? showing : null;
    }

    /// <param name="installed">Says whether the player has a package.</param>
    /// <returns>Null if the screen is taken, or if none of the games can be drawn.</returns>
    public GamesList? ShowList(AdPage page, Func<string, bool> installed)
    {
        var places = page.Places.Where(place => Creatives.Contains(place.Film)).ToArray();
        var list = new GamesList(
            [.. places.Select(static place => place.Film)],
            [.. places.Where(place => installed(place.PlatformId)).Select(static place => place.Film)]
        );
        if (IsCovered || ListOpened == null || list.Games.Count == 0)
            return null;
        list.Closed += Uncover;
        ListOpened(list);
        Cover();
        return list;
    }

    /// <returns>True if the advertisement is on the screen now.</returns>
    internal bool Open(AdShowing showing)
    {
        if (IsCovered || Opened == null)
            return false;

        Showing = showing;
        showing.Closed += Uncover;
        Opened(showing);
        Cover();
        return true;
    }

    private void Cover()
    {
        IsCovered = true;
        _game.Pause(true);
        _game.Paused += OnPaused;
        _game.FrameStarted += OnFrame;
        HoldStill();
    }

    private void Uncover()
    {
        Showing = null;
        IsCovered = false;
        _game.Paused -= OnPaused;
        _game.FrameStarted -= OnFrame;
        _stillness?.Release();
        _game.Pause(false);
    }

    private void OnFrame()
    {
        HoldStill();
        Showing?.Watch();
    }

    /// <summary>
    /// Keeps the game's time still. This is repeated, because loading a scene ends all requests for that.
    /// </summary>
    private void HoldStill()
    {
        if (IsCovered && Time.Scale > 0)
            _stillness = Time.RequestScale(0);
    }

    /// <summary>
    /// When the window comes back from the task bar, the game may still be covered. Then it is paused again.
    /// </summary>
    private void OnPaused(bool paused)
    {
        if (!paused)
            _game.Post(() =>
            {
                if (IsCovered)
                    _game.Pause(true);
            });
    }
}
