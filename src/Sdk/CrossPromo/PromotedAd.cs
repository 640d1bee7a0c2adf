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

    internal PromotedAd(Creative creative, AdQueue queue, bool isOffline)
    {
        (_creative, _queue, IsOffline) = (creative, queue, isOffline);
        _tracking = new Tracking(creative);
    }

    public event Action? Shown;
    public event Action? Hidden;
    public event Action? ShowFailed;
    public event Action? Clicked;

    public bool IsOffline { get; }

    public bool GrantReward { get; protected set; }

    /// <summary>What is to be seen, by the name that the screen's pictures and films have; empty if the file is gone.</summary>
    public virtual string Picture =>
        _picture ??= File.Exists(_creative.File) ? File.ReadAllText(_creative.File).Trim() : "";

    public void AddTrackingParam(string key, string value) => _tracking.Add(key, value);

    public void Show()
    {
        if (Picture.Length == 0)
        {
            _creative.File = null;
            _queue.Advance(_creative);
            ShowFailed?.Invoke();
            return;
        }
        if (!Open())
        {
            ShowFailed?.Invoke();
            return;
        }
        _queue.Advance(_creative);
        Shown?.Invoke();
        _tracking.SeenAsync().Forget();
    }

    public void Hide()
    {
        Close();
        RaiseHidden();
    }

    /// <summary>Leads to the game's page. A second click before that has opened means the same one.</summary>
    public void Click()
    {
        if (_click is { IsCompleted: false })
            return;
        Clicked?.Invoke();
        _click = VisitAsync();
        _click.Forget();
    }

    /// <returns>Whether it can be seen.</returns>
    protected virtual bool Open() => true;

    protected virtual void Close() { }

    protected void RaiseHidden() => Hidden?.Invoke();

    private async Task VisitAsync()
    {
        // Who comes again counts no second time.
        _store ??= await _tracking.ClickedAsync() ?? _creative.StoreUrl;
        if (!Links.Open(_creative.Deeplink) && !Links.Open(_creative.Page) && !Links.Open(_store))
            Log.WarningFormat("[CP] The page of '{0}' can't be opened.", _creative.Name);
    }
}

/// <summary>A moving icon. Its file is what is to be seen.</summary>
public sealed class IconAd : PromotedAd
{
    private readonly Creative _creative;

    internal IconAd(Creative creative, AdQueue queue, bool isOffline)
        : base(creative, queue, isOffline)
    {
        _creative = creative;
        Film = File.Exists(creative.File) ? AnimatedPicture.Decode(File.ReadAllBytes(creative.File)) : null;
    }

    /// <summary>Null if the file is gone or damaged.</summary>
    public AnimatedPicture? Film { get; }

    public override string Picture => Film == null ? "" : _creative.Name;
}

/// <summary>Over the whole screen. The player leaves it himself.</summary>
internal sealed class FullscreenAd(Creative creative, AdQueue queue, bool isOffline, AdFormat format)
    : PromotedAd(creative, queue, isOffline)
{
    protected override bool Open()
    {
        if (Handset.Current.AdDisplay.Show(Picture, format) is not { } showing)
            return false;
        showing.Clicked += Click;
        showing.Closed += () =>
        {
            GrantReward = showing.IsOver;
            RaiseHidden();
        };
        return true;
    }
}

/// <summary>On the strip beside the game.</summary>
internal sealed class BannerAd(Creative creative, AdQueue queue, bool isOffline)
    : PromotedAd(creative, queue, isOffline)
{
    protected override bool Open()
    {
        Handset.Current.AdDisplay.Banner = Picture;
        return true;
    }

    /// <summary>Another one may have taken the strip.</summary>
    protected override void Close()
    {
        if (Handset.Current.AdDisplay.Banner == Picture)
            Handset.Current.AdDisplay.Banner = null;
    }
}
