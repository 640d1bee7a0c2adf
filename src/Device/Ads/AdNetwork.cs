namespace Device;

/// <summary>
/// An advertising network as phones know them: it sells places in a program and answers when it likes. This one has the
/// made-up creatives of the <see cref="AdDisplay"/>. It writes into a file what it is told and what it would pay.
/// </summary>
public sealed class AdNetwork
{
    private readonly string _name;
    private readonly string _settingsFile;
    private readonly Reachability _reachability;
    private readonly ReportLog _log;
    private readonly List<NetworkAd> _ads = [];
    private AdSettings? _settings;

    internal AdNetwork(string name, string folder, Reachability reachability, AdDisplay display, ReportLog log)
    {
        (_name, _reachability, _log, Display) = (name, reachability, log, display);
        _settingsFile = Path.Combine(folder, "ads.json");
        Inspector = new AdInspector(this);
    }

    /// <summary>Raised when the network has started. Before that it finds no advertisements.</summary>
    public event Action? Started;

    public event Action<string>? StartFailed;

    /// <summary>
    /// The settings. They are read anew from their file for each request, unless a test has set its own.
    /// </summary>
    public AdSettings Settings
    {
        get => _settings ?? SettingsFile.Load<AdSettings>(_settingsFile);
        set => _settings = value;
    }

    /// <summary>The network's own page for testers.</summary>
    public AdInspector Inspector { get; }

    internal AdDisplay Display { get; }

    /// <summary>The places in the program that the network sells.</summary>
    internal IReadOnlyList<NetworkAd> Ads => _ads;

    internal string Name => _name;

    public bool HasStarted { get; private set; }

    /// <summary>The names of test machines. They always get an advertisement, and nobody pays for it.</summary>
    public IReadOnlyCollection<string> TestDevices { get; set; } = [];

    public bool IsTesting => TestDevices.Contains(Environment.MachineName);

    /// <param name="appKey">The network's name for the game.</param>
    /// <param name="userId">The network's name for the player; null if it may not know him.</param>
    public void Start(string appKey, string? userId)
    {
        Note($"start app={appKey} user={(userId == null ? "unknown" : "known")}");
        var settings = Settings;
        if (IsRefused(AdRequest.Start, settings))
            Answer(AdRequest.Start, settings, () => StartFailed?.Invoke("no connection"));
        else
            Answer(
                AdRequest.Start,
                settings,
                () =>
                {
                    HasStarted = true;
                    Started?.Invoke();
                }
            );
    }

    /// <summary>Tells the network something about the player or the game, such as "consent".</summary>
    public void SetMetaData(string key, string value) => Note($"{key}={value}");

    /// <summary>Whether a moment of the game has had all its advertisements for now.</summary>
    public bool IsCapped(string placement) => Settings.CappedPlacements.Contains(placement);

    /// <param name="bidFloor">The least price for a thousand showings, in dollars. Lower offers are refused.</param>
    public NetworkAd Create(AdFormat format, string unitId, double bidFloor = 0)
    {
        var ad = new NetworkAd(this, format, unitId, bidFloor);
        _ads.Add(ad);
        return ad;
    }

    internal void Forget(NetworkAd ad) => _ads.Remove(ad);

    internal void Note(string line) => _log.Write($"{_name}: {line}");

    internal bool IsRefused(AdRequest request, AdSettings settings) =>
        !_reachability.IsReachable || settings.Failing.Contains(request);

    /// <summary>Makes a call in a later frame: once, twice or never, depending on the settings.</summary>
    internal void Answer(AdRequest request, AdSettings settings, Action answer, float after = 0)
    {
        if (!settings.Silent.Contains(request))
            AnswerAsync(settings, answer, after).Forget();
    }

    private static async Task AnswerAsync(AdSettings settings, Action answer, float after)
    {
        await Frames.Next();
        await Frames.RealSeconds(after + settings.Delay);
        answer();
        if (settings.Doubled)
            answer();
    }
}
