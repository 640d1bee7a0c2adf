using Device;

namespace Orlith.CrossPromo;

/// <summary>One showing of a creative. What is drawn by the game itself asks for its <see cref="Picture"/>.</summary>
public class PromotedAd : IAd
{
    private readonly Creative _creative;
    private readonly AdQueue _queue;
    private readonly Tracking _tracking;
    private Task? _click;
    private string? _picture;
    private string? _store;
    private bool _wasSeen;

    internal PromotedAd(Creative creative, AdQueue queue)
    {
        (_creative, _queue) = (creative, queue);
        Content = creative.Current!;
        _tracking = new Tracking(creative, Content.Asset);
    }

    public event Action? Shown;
    public event Action? Hidden;
    public event Action? ShowFailed;
    public event Action? Clicked;
    public event Action? Rewarded;

    public DisplayedAdInfo DisplayedAdInfo =>
        new(_creative.BundleId, _creative.Campaign, _creative.Id, _creative.Name, _creative.StoreUrl);

    public bool GrantReward { get; private set; }

    /// <summary>
    /// The name of the picture or film to show, among those of the screen. Empty if the file is gone, or names one that
    /// this build of the game lacks.
    /// </summary>
    public virtual string Picture => _picture ??= Known(Content.Film?.ReadText());

    internal CreativeContent Content { get; }

    /// <summary>For each of several games, the addresses that are told that it was seen.</summary>
    private protected virtual IEnumerable<IReadOnlyList<string>> Views => [];

    /// <summary>True if all files are there and can be read.</summary>
    protected virtual bool IsIntact => Picture.Length > 0;

    public void AddTrackingParam(string key, string value) => _tracking.Add(key, value);

    public void Show()
    {
        var isIntact = IsIntact;
        if (!isIntact)
            foreach (var file in Content.Files)
                file.Discard();
        // The queue goes on even if this one can't be shown: another one may do.
        if (!_wasSeen)
            _queue.Advance(_creative, Content);
        if (!isIntact || !Open())
        {
            ShowFailed?.Invoke();
            return;
        }
        Shown?.Invoke();
        // If it was hidden for a while, it is still the same showing.
        if (_wasSeen)
            return;
        _wasSeen = true;
        _tracking.SeenAsync().Forget();
        foreach (var links in Views)
            _tracking.SeenAsync(links).Forget();
    }

    public virtual void Hide() => Hidden?.Invoke();

    /// <summary>Leads to the game's page. A second click before that page has opened does nothing.</summary>
    public void Click() => Click(VisitAsync);

    /// <returns>Whether it can be seen.</returns>
    protected virtual bool Open() => true;

    protected void Reward()
    {
        GrantReward = true;
        Rewarded?.Invoke();
    }

    private static string Known(string? picture) =>
        picture != null && Handset.Current.AdDisplay.Creatives.Contains(picture) ? picture : "";

    private protected void Click(Func<Task> visit)
    {
        if (_click is { IsCompleted: false })
            return;
        Clicked?.Invoke();
        _click = visit();
        _click.Forget();
    }

    /// <summary>
    /// Leads to one of several games on a page. It counts by itself, and has a store page of its own.
    /// </summary>
    private protected async Task VisitAsync(AdPage.Place game) =>
        Links.Open(await _tracking.ClickedAsync(game.Links ?? []) ?? game.Store);

    private async Task VisitAsync()
    {
        // A second visit doesn't count.
        _store ??= await _tracking.ClickedAsync() ?? _creative.StoreUrl;
        if (!Links.Open(_creative.Deeplink) && !Links.Open(_creative.Page) && !Links.Open(_store))
            Log.WarningFormat("[CP] The page of '{0}' can't be opened.", _creative.Name);
    }
}

/// <summary>A moving icon. Its file is the picture itself.</summary>
public sealed class IconAd : PromotedAd
{
    internal IconAd(Creative creative, AdQueue queue)
        : base(creative, queue)
    {
        Film = Content.Film?.Read() is { } file ? AnimatedPicture.Decode(file) : null;
        Picture = Film == null ? "" : creative.Name;
    }

    /// <summary>Null if the file is gone or damaged.</summary>
    public AnimatedPicture? Film { get; }

    public override string Picture { get; }

    protected override bool IsIntact => Film != null;
}

/// <summary>An advertisement over the whole screen. The player closes it himself.</summary>
internal sealed class FullscreenAd : PromotedAd
{
    private readonly AdFormat _format;
    private readonly AdPage? _page;
    private AdShowing? _showing;

    public FullscreenAd(Creative creative, AdQueue queue, AdFormat format)
        : base(creative, queue)
    {
        _format = format;
        _page = Content.Page?.ReadText() is { } text ? AdPage.Parse(text, Content.Film?.ReadText()) : null;
    }

    protected override bool IsIntact => _page != null;

    private protected override IEnumerable<IReadOnlyList<string>> Views =>
        _page!.Places.Select(static place => place.Views).OfType<IReadOnlyList<string>>();

    public override void Hide() => _showing?.End();

    /// <summary>It opens only once, because its reward must not count for another showing.</summary>
    protected override bool Open()
    {
        if (_showing != null)
        {
            Exceptions.Throw(new InvalidOperationException("This ad was shown. Ask the service for another one."));
            return false;
        }
        if (Handset.Current.AdDisplay.Show(_page!, _format) is not { } showing)
            return false;
        _showing = showing;
        _showing.Clicked += Click;
        _showing.Seen += Reward;
        _showing.Closed += base.Hide;
        return true;
    }

    private void Click(string film)
    {
        if (_page!.Places.First(place => place.Film == film) is { Store.Length: > 0 } game)
            Click(() => VisitAsync(game));
        else
            Click();
    }
}

/// <summary>An advertisement on the strip beside the game.</summary>
internal sealed class BannerAd(Creative creative, AdQueue queue) : PromotedAd(creative, queue)
{
    private static AdDisplay Display => Handset.Current.AdDisplay;

    public override void Hide()
    {
        Display.HideBanner(this);
        base.Hide();
    }

    /// <summary>It doesn't open over something that covers the game.</summary>
    protected override bool Open()
    {
        if (Display.IsCovered)
            return false;
        Display.ShowBanner(this, Picture, Click);
        return true;
    }
}
