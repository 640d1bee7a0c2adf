namespace Device;

/// <summary>
/// The services that a phone and its platform offer to the SDK, played by this machine. All of them answer in a later
/// frame, as the real ones do, and can be told to fail.
/// </summary>
public sealed class Handset
{
    private static readonly PerGame<Handset> OfGame = new(() => new Handset());

    private Handset()
    {
        var folder = Path.Combine(Application.Folders.Persistent, "phone");
        Reachability = new Reachability(Path.Combine(folder, "no-network"));
        Account = new PlayerAccount(Reachability, Path.Combine(folder, "player.json"));
        SocialAccount = new PlayerAccount(Reachability, Path.Combine(folder, "social.json"));
        Privacy = new PrivacyCentre(Path.Combine(folder, "privacy.json"), Path.Combine(folder, "place.json"));
        AdvertisingIdentifier = new AdvertisingIdentifier(Privacy);
        SavedGames = new CloudFolder(CloudFolder.Chosen ?? Path.Combine(folder, "cloud"), Reachability);
        Store = new LocalStore(folder, Path.Combine(CloudFolder.Chosen ?? folder, "receipts"), Reachability);
        TimeServer = new TimeServer(Preferences.Store, GameLog.Current);
        var adLog = new ReportLog("ad-networks.log");
        Mediation = new AdNetwork("mediation", folder, Reachability, AdDisplay, adLog);
        OpeningAds = new AdNetwork("opening", folder, Reachability, AdDisplay, adLog);
        var promotionLog = new ReportLog("promotion.log");
        Promotion = new PromotionServer(Path.Combine(folder, "promotion.json"), AdDisplay, promotionLog);
        Apps = new InstalledApps(Path.Combine(folder, "apps.json"), promotionLog);
        Modules = new ModuleReleases(Path.Combine(folder, "modules.json"));
        Configuration = new ConfigurationService(folder);
        Attribution = new AttributionPlatform(Path.Combine(folder, "attribution.json"));
        Links = new DeepLinks(folder);
        Game.Current.Ended += Promotion.Dispose;
        Game.Current.Ended += Configuration.Dispose;
        Game.Current.Ended += Modules.Dispose;
        Game.Current.Quitting += TimeServer.Remember;
        Game.Current.Ended += TimeServer.Dispose;
    }

    public static Handset Current => OfGame.Value;

    /// <summary>
    /// True while the phone shows something of its own over the game: an advertisement, the till, or questions.
    /// </summary>
    public bool CoversGame =>
        AdDisplay.IsCovered
        || Store.IsOpen
        || Privacy.IsAsking
        || Mediation.Inspector.IsOpen
        || OpeningAds.Inspector.IsOpen;

    public Reachability Reachability { get; }
    public PlayerAccount Account { get; }

    /// <summary>The player's account with the network on which players talk about games.</summary>
    public PlayerAccount SocialAccount { get; }
    public PrivacyCentre Privacy { get; }
    public AdvertisingIdentifier AdvertisingIdentifier { get; }
    public CloudFolder SavedGames { get; }

    /// <summary>The phone's store. Devices of one player share its receipts, as they share the cloud.</summary>
    public LocalStore Store { get; }
    public TimeServer TimeServer { get; }
    public AdDisplay AdDisplay { get; } = new();

    /// <summary>Sells banners, pictures and films to the company that pays most.</summary>
    public AdNetwork Mediation { get; }

    /// <summary>Sells the advertisements that appear when the game is opened.</summary>
    public AdNetwork OpeningAds { get; }

    /// <summary>Advertises the studio's other games.</summary>
    public PromotionServer Promotion { get; }
    public InstalledApps Apps { get; }

    /// <summary>Knows where players come from.</summary>
    public AttributionPlatform Attribution { get; }
    public DeepLinks Links { get; }
    public PushMessages Push { get; } = new();
    public FilmNetwork Films { get; } = new();

    /// <summary>Changes the configuration of released games.</summary>
    public ConfigurationService Configuration { get; }

    /// <summary>Knows which versions of the SDK's modules have come out.</summary>
    public ModuleReleases Modules { get; }
}
