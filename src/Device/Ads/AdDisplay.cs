namespace Device;

/// <summary>
/// Where all networks of the phone show what they have. The game is paused behind an advertisement that covers the screen, as
/// any program is behind another one.
/// </summary>
public sealed class AdDisplay
{
    private readonly Game _game = Game.Current;
    private TimeScaleRequest? _stillness;
    private Action? _bannerClicked;
    private object? _bannerOwner;

    /// <summary>Somebody has to draw it: without a listener nothing can be shown.</summary>
    public event Action<AdShowing>? Opened;

    /// <summary>The same for a list of games.</summary>
    public event Action<GamesList>? ListOpened;

    /// <summary>Another strip, or none.</summary>
    public event Action? BannerChanged;

    /// <summary>Names of the pictures and films that can be drawn.</summary>
    public IReadOnlyList<string> Creatives { get; set; } = [];

    /// <summary>The game is covered: by an advertisement, or by a list of games.</summary>
    public bool IsCovered { get; private set; }

    /// <summary>The advertisement that covers the screen now.</summary>
    public AdShowing? Showing { get; private set; }

    /// <summary>The creative on the strip; null without one.</summary>
    public string? Banner { get; private set; }

    /// <param name="owner">Who can take it away again.</param>
    /// <param name="clicked">Called for each press on it.</param>
    public void ShowBanner(object owner, string creative, Action clicked)
    {
        (_bannerOwner, Banner, _bannerClicked) = (owner, creative, clicked);
        BannerChanged?.Invoke();
    }

    /// <summary>Somebody else may have taken the strip meanwhile; his banner stays.</summary>
    public void HideBanner(object owner)
    {
        if (_bannerOwner != owner)
            return;
        (_bannerOwner, Banner, _bannerClicked) = (null, null, null);
        BannerChanged?.Invoke();
    }

    /// <summary>Whoever draws the strip tells that the player has pressed it.</summary>
    public void ClickBanner() => _bannerClicked?.Invoke();

    /// <summary>Shows what no network has sold, as the studio's own games.</summary>
    /// <returns>Null if the screen is taken, or nobody has one of the creatives.</returns>
    public AdShowing? Show(AdPage page, AdFormat format)
    {
        var films = page.Places.Select(static place => place.Film).ToArray();
        if (films.Except(Creatives).Any())
            return null;
        var showing = new AdShowing(films, format, new AdSettings());
        return Open(showing) ? showing : null;
    }

    /// <param name="installed">The packages among the page's that the player has.</param>
    /// <returns>Null if the screen is taken, or nobody has any of the games.</returns>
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

    /// <returns>Whether it is seen.</returns>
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

    /// <summary>A scene that is loaded meanwhile ends all requests.</summary>
    private void HoldStill()
    {
        if (IsCovered && Time.Scale > 0)
            _stillness = Time.RequestScale(0);
    }

    /// <summary>The window comes back from the task bar, but the game is still covered.</summary>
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
