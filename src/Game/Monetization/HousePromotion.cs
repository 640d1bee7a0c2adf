using Orlith;
using Orlith.CrossPromo;
using Torvik.Ui;

namespace Torvik.Monetization;

/// <param name="Id">Names its picture and texts; empty while there is none to tell of.</param>
public sealed record PromotedGame(string Id);

/// <summary>Shows on a place of the screen films of the studio's other games, one after the other, while it is seen.</summary>
public sealed class HousePromotion : Component
{
    private const float Turn = 12;

    /// <summary>Seconds until it is looked again whether a file has come.</summary>
    private const float Retry = 1;

    private readonly BoolRemoteValue _isWanted = new("use_cross_promo_square", true);

    /// <summary>Switches off the icons, too.</summary>
    private readonly BoolRemoteValue _areGamesWanted = new("xpig_active", true);
    private PromotedAd? _ad;
    private double _until;
    private bool _wasVisited;

    /// <summary>The moment of the game.</summary>
    public required string Placement { get; init; }

    /// <summary>Any wish is a click.</summary>
    public required Page<PromotedGame, object> Page { get; init; }

    /// <summary>Whoever has paid for peace has it here too, and so has whoever reviews the game for a store.</summary>
    internal static bool IsWelcome => AdsConfig.Instance is { IsNoAdsBought: false, ReviewMode: false };

    private static ICrossPromoService? Service => Core.GetService<ICrossPromoService>();

    protected override void OnEnable()
    {
        Page.Wished += OnWished;
        Next();
    }

    protected override void OnDisable()
    {
        Page.Wished -= OnWished;
        _ad?.Hide();
        _ad = null;
    }

    protected override void OnFrame()
    {
        if (Time.RealNow >= _until)
            Next();
    }

    private void Next()
    {
        var isWelcome = _isWanted.Value && _areGamesWanted.Value && IsWelcome;
        var next = isWelcome ? Service?.GetAd(AdUnit.EmbeddedSquare, Placement) as PromotedAd : null;
        next?.Show();
        // There is nothing to be seen of it; another one may do.
        if (next is { Picture.Length: 0 })
            next = null;
        _until = Time.RealNow + (next == null ? Retry : Turn);
        if (next != null)
        {
            _ad?.Hide();
            _ad = next;
        }
        Page.Show(new PromotedGame(isWelcome && _ad != null ? _ad.Picture : ""));
    }

    /// <summary>Opens the game's page, and says what the player will find there.</summary>
    private void OnWished(object wish)
    {
        _ad?.Click();
        InfoMessage.Show("no_such_game");
        var square = Core.Config.GetConfigNode<CrossPromoConfigNode>().EmbeddedSquareConfiguration;
        switch (square.BehaviourOnClick)
        {
            case EmbeddedSquareBehaviourOnClick.ShowNextVideo when _wasVisited:
                _until = Time.RealNow + square.NextVideoDelay;
                break;
            case EmbeddedSquareBehaviourOnClick.Hide:
                Leave();
                break;
        }
        _wasVisited = true;
    }

    /// <summary>Until its window is opened again.</summary>
    private void Leave()
    {
        _ad?.Hide();
        _ad = null;
        _until = double.PositiveInfinity;
        Page.Show(new PromotedGame(""));
    }
}
