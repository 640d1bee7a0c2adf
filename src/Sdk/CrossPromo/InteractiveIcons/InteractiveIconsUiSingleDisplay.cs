namespace Orlith.CrossPromo;

/// <summary>
/// A place for the moving icon of another game of the studio. It stays until a click leads to that game; then the icon
/// of another one comes. While there is none, the place is empty.
/// </summary>
public sealed class InteractiveIconsUiSingleDisplay : Component
{
    /// <summary>Real seconds until it looks again for an icon.</summary>
    private const float Pause = 1;

    /// <summary>
    /// Real seconds for which a place stays empty after a click, so that a second click doesn't meet the next game.
    /// </summary>
    private const float Farewell = 0.5f;

    private static readonly PerGame<List<InteractiveIconsUiSingleDisplay>> All = new(static () => []);

    private bool? _isWanted;
    private double _nextTry;
    private double _entry;
    private IconAd? _ad;
    private GameObject? _picture;

    public event Action<InteractiveIconsUiSingleDisplay>? Shown;
    public event Action<InteractiveIconsUiSingleDisplay>? Hidden;

    /// <summary>Raised when the player is on his way to the game.</summary>
    public event Action? Clicked;

    /// <summary>True if it gets an icon at the start. Otherwise it stays empty until <see cref="Show"/>.</summary>
    public bool LoadAdAtStart { get; init; } = true;

    /// <summary>If several places wait for an icon, the lowest number gets one first.</summary>
    public int Priority { get; init; } = 1;

    /// <summary>The moment of the game.</summary>
    public string Placement { get; init; } = "default";

    public bool IsVisible => _picture is { Active: true };

    private bool IsWanted => _isWanted ?? LoadAdAtStart;

    private bool IsWaiting => IsWanted && _picture is null;

    public void Show()
    {
        _isWanted = true;
        _nextTry = 0;
        SetVisible(true);
    }

    /// <summary>Hides the icon, which stays for the next time.</summary>
    public void Hide()
    {
        _isWanted = false;
        SetVisible(false);
    }

    public void NextAd()
    {
        // While the old icon still has its place, the new one is of another game.
        if (!IsWanted || !TryFill())
            Drop();
    }

    /// <summary>Gives the icon back, so that another place may have it.</summary>
    public void Unload()
    {
        Hide();
        Drop();
    }

    protected override void OnEnable() => All.Value.Add(this);

    protected override void OnDisable() => All.Value.Remove(this);

    protected override void OnDestroy() => Drop();

    protected override void OnFrame()
    {
        if (IsWanted && Time.RealNow >= _entry)
            SetVisible(true);
        if (!IsWaiting || Time.RealNow < _nextTry)
            return;
        foreach (
            var place in All.Value.Where(static one => one.IsWaiting).OrderBy(static one => one.Priority).ToArray()
        )
            place.TryFill();
    }

    private bool TryFill()
    {
        _nextTry = Time.RealNow + Pause;
        var next = Core.GetService<ICrossPromoService>()?.GetAd(AdUnit.InteractiveIcon, Placement) as IconAd;
        next?.Show();
        if (next is not { Film: { } film })
            return false;

        Drop();
        _ad = next;
        _picture = Draw(film);
        GameObject.Add(_picture);
        SetVisible(Time.RealNow >= _entry);
        return true;
    }

    private void Drop()
    {
        SetVisible(false);
        _picture?.Destroy();
        _ad?.Hide();
        (_picture, _ad) = (null, null);
    }

    private GameObject Draw(AnimatedPicture film)
    {
        var screen = new RawImage();
        var button = new Button();
        button.Clicked.Add(Visit);
        return new GameObject("Icon", active: false)
        {
            screen,
            new VideoPlayer
            {
                Clip = film,
                Screen = screen,
                IsLooping = true,
            },
            button,
        }.Fill();
    }

    private void Visit()
    {
        _ad?.Click();
        _entry = Time.RealNow + Farewell;
        NextAd();
        Clicked?.Invoke();
    }

    private void SetVisible(bool isVisible)
    {
        if (_picture is null || _picture.Active == isVisible)
            return;
        _picture.Active = isVisible;
        (isVisible ? Shown : Hidden)?.Invoke(this);
    }
}
