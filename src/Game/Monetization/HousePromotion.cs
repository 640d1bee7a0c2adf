using Orlith;
using Orlith.CrossPromo;
using Torvik.Ui;

namespace Torvik.Monetization;

/// <param name="Id">The id of the game, which names its picture and texts; empty while there is none to show.</param>
public sealed record PromotedGame(string Id);

/// <summary>
/// Shows films of the studio's other games on a part of the screen, one after the other, while it is seen.
/// </summary>
public sealed class HousePromotion : Component
{
    private const float Turn = 12;

    /// <summary>Seconds between two looks whether a file has come.</summary>
    private const float Retry = 1;

    private readonly BoolRemoteValue _isWanted = new("use_cross_promo_square", true);

    /// <summary>False switches off the icons, too.</summary>
    private readonly BoolRemoteValue _areGamesWanted = new("xpig_active", true);
    private PromotedAd? _ad;
    private double _until;
    private bool _wasVisited;

    /// <summary>The name of the moment at which it is shown.</summary>
    public required string Placement { get; init; }

    /// <summary>The page that shows a film. Any wish of it is a click.</summary>
    public required Page<PromotedGame, object> Page { get; init; }

    /// <summary>
    /// True if such films may be shown: not to players who have bought the game without advertisements, and not while a
    /// store examines the game.
    /// </summary>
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
        // This film has no picture; another one may have.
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

    /// <summary>Opens the game's page, and reports what the player will find there.</summary>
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

    /// <summary>Stops the films until the window is opened again.</summary>
    private void Leave()
    {
        _ad?.Hide();
        _ad = null;
        _until = double.PositiveInfinity;
        Page.Show(new PromotedGame(""));
    }
}
