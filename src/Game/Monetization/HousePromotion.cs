using Orlith;
using Orlith.CrossPromo;
using Torvik.Ui;

namespace Torvik.Monetization;

/// <param name="Id">Names its picture and texts; empty while there is none to tell of.</param>
/// <param name="Icon">A film of its own, where the place is meant for one.</param>
public sealed record PromotedGame(string Id, AnimatedPicture? Icon = null);

/// <summary>Tells on a place of the screen of the studio's other games, one after the other, while it is seen.</summary>
public sealed class HousePromotion : Component
{
    private const float Turn = 12;

    /// <summary>Seconds until it is looked again whether a file has come.</summary>
    private const float Retry = 1;

    private readonly BoolRemoteValue _isActive = new("xpig_active", true);
    private PromotedAd? _ad;
    private double _until;

    public required AdUnit Unit { get; init; }

    /// <summary>Any wish is a click.</summary>
    public required Page<PromotedGame, object> Page { get; init; }

    /// <summary>Whoever has paid for peace has it here too.</summary>
    private bool IsWelcome => _isActive.Value && !AdsConfig.Instance.IsNoAdsBought;

    private static ICrossPromoService? Service => Core.GetService<ICrossPromoService>();

    protected override void OnEnable()
    {
        Page.Wished += OnWished;
        Next();
    }

    protected override void OnDisable() => Page.Wished -= OnWished;

    protected override void OnFrame()
    {
        if (Time.RealNow >= _until)
            Next();
    }

    private void Next()
    {
        var next = IsWelcome ? Service?.GetAd(Unit, "default") as PromotedAd : null;
        _until = Time.RealNow + (next == null ? Retry : Turn);
        if (next == null)
        {
            Page.Show(new PromotedGame(IsWelcome && _ad != null ? _ad.Picture : "", (_ad as IconAd)?.Film));
            return;
        }
        _ad = next;
        Page.Show(new PromotedGame(next.Picture, (next as IconAd)?.Film));
        next.Show();
    }

    private void OnWished(object wish) => Visit(_ad);

    /// <summary>Opens the game's page, and says what the player will find there.</summary>
    public static void Visit(PromotedAd? ad)
    {
        ad?.Click();
        InfoMessage.Show("no_such_game");
    }
}
