using System.Globalization;

namespace Device;

/// <summary>One place in a program that a network sells. It holds one advertisement at a time.</summary>
public sealed class NetworkAd
{
    private readonly AdNetwork _network;
    private readonly AdFormat _format;
    private readonly double _bidFloor;
    private AdInfo? _loaded;
    private bool _isLoading;
    private bool _isHidden;
    private bool _isDestroyed;

    internal NetworkAd(AdNetwork network, AdFormat format, string unitId, double bidFloor) =>
        (_network, _format, UnitId, _bidFloor) = (network, format, unitId, bidFloor);

    public event Action<AdInfo>? Loaded;
    public event Action<AdError>? LoadFailed;
    public event Action<AdInfo>? Displayed;
    public event Action<AdError>? DisplayFailed;
    public event Action<AdInfo>? Clicked;

    /// <summary>
    /// Raised when the player has seen a film to its end. The film may stay for a while, until it is
    /// <see cref="Closed"/>.
    /// </summary>
    public event Action<AdInfo>? Rewarded;
    public event Action<AdInfo>? Closed;

    public string UnitId { get; }

    internal AdFormat Format => _format;

    /// <summary>The network's last answer.</summary>
    internal string LastAnswer { get; private set; } = "nothing asked yet";

    public bool IsReady => _loaded != null;

    private static Random Random => Game.Current.Random;

    public void Load()
    {
        if (_isLoading)
            return;
        _isLoading = true;
        var settings = _network.Settings;
        _network.Answer(AdRequest.Load, settings, () => FinishLoad(settings), settings.LoadTime);
    }

    /// <param name="customData">A text that is noted with the showing.</param>
    public void Show(string? placement, string? customData = null)
    {
        _isHidden = false;
        var settings = _network.Settings;
        var shown = _loaded;
        if (_format != AdFormat.Banner && placement != null && _network.IsCapped(placement))
        {
            _network.Answer(AdRequest.Show, settings, () => Fail(DisplayFailed, "the placement is capped"));
            return;
        }
        // The advertisement is used up now, whatever happens.
        if (_format != AdFormat.Banner)
            _loaded = null;
        if (shown == null || _network.IsRefused(AdRequest.Show, settings))
            _network.Answer(AdRequest.Show, settings, () => Fail(DisplayFailed, "show failed"));
        else if (!settings.Silent.Contains(AdRequest.Show))
            AppearAsync(settings, shown with { Placement = placement ?? "", Length = settings.FilmTime }, customData)
                .Forget();
    }

    /// <summary>
    /// Takes a banner off the screen, or stops it on its way there. Other advertisements can't be hidden.
    /// </summary>
    public void Hide()
    {
        _isHidden = true;
        _network.Display.HideBanner(this);
    }

    /// <summary>
    /// Gives the place up. Nothing more is answered, and an advertisement that hasn't appeared yet never will.
    /// </summary>
    public void Destroy()
    {
        _isDestroyed = true;
        _loaded = null;
        _network.Forget(this);
    }

    private static string Pick(IReadOnlyList<string> creatives) => creatives[Random.Next(creatives.Count)];

    private void FinishLoad(AdSettings settings)
    {
        if (_isDestroyed)
            return;
        if (_isLoading)
            _loaded = Find(settings);
        _isLoading = false;
        if (_loaded is { } found)
            LastAnswer = string.Create(CultureInfo.InvariantCulture, $"{found.Creative} for ${found.Revenue:0.0000}");
        if (_loaded != null)
            Loaded?.Invoke(settings.HidesRevenue ? _loaded with { Revenue = 0 } : _loaded);
        else
            Fail(LoadFailed, "no fill");
    }

    private AdInfo? Find(AdSettings settings)
    {
        var creatives = _network.Display.Creatives;
        if (!_network.HasStarted || creatives.Count == 0 || _network.IsRefused(AdRequest.Load, settings))
            return null;
        if (_network.IsTesting)
            return new AdInfo(UnitId, Pick(creatives), Revenue: 0);
        if (Random.NextSingle() >= settings.FillChance)
            return null;

        // Few advertisements pay much.
        var spread = settings.HighestRevenue / settings.LowestRevenue;
        var revenue = settings.LowestRevenue * Math.Pow(spread, Random.NextDouble());
        return revenue * 1000 >= _bidFloor ? new AdInfo(UnitId, Pick(creatives), revenue) : null;
    }

    private async Task AppearAsync(AdSettings settings, AdInfo info, string? customData)
    {
        await Frames.Next();
        await Frames.RealSeconds(settings.Delay);
        if (_isDestroyed)
            return;
        if (_isHidden || !Appear(settings, info))
        {
            _network.Answer(AdRequest.Show, settings, () => Fail(DisplayFailed, "the screen is taken"));
            return;
        }
        _network.Note(
            $"shown {_format} unit={UnitId} placement={info.Placement} {info.Creative} ${info.Revenue:0.0000}"
                + (customData == null ? "" : $" for={customData}")
        );
        _network.Answer(AdRequest.Show, settings, () => Displayed?.Invoke(info));
    }

    private bool Appear(AdSettings settings, AdInfo info)
    {
        if (_format == AdFormat.Banner)
        {
            _network.Display.ShowBanner(this, info.Creative, Click);
            return true;
        }
        var showing = new AdShowing([info.Creative], _format, settings);
        showing.Clicked += _ => Click();
        if (_format == AdFormat.Rewarded)
            showing.Seen += () => _network.Answer(AdRequest.Close, settings, () => Rewarded?.Invoke(info));
        showing.Closed += () => _network.Answer(AdRequest.Close, settings, () => Closed?.Invoke(info));
        return _network.Display.Open(showing);

        void Click() => _network.Answer(AdRequest.Show, settings, () => Clicked?.Invoke(info));
    }

    private void Fail(Action<AdError>? failed, string message)
    {
        LastAnswer = message;
        failed?.Invoke(new AdError(UnitId, message));
    }
}

/// <param name="Revenue">The money for one showing, in dollars.</param>
/// <param name="Length">
/// Seconds that the player must see of a film for its reward. They are known once the film is shown.
/// </param>
public sealed record AdInfo(string UnitId, string Creative, double Revenue, string Placement = "", int Length = 0);

public sealed record AdError(string UnitId, string Message);
