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

    /// <summary>Until the next icon comes to a place that was pressed.</summary>
    private const float Farewell = 0.5f;

    private readonly BoolRemoteValue _isActive = new("xpig_active", true);
    private readonly BoolRemoteValue _hasSquares = new("use_cross_promo_square", true);
    private PromotedAd? _ad;
    private double _until;
    private bool _wasVisited;

    public required AdUnit Unit { get; init; }

    /// <summary>The moment of the game.</summary>
    public required string Placement { get; init; }

    /// <summary>Any wish is a click.</summary>
    public required Page<PromotedGame, object> Page { get; init; }

    /// <summary>Whoever has paid for peace has it here too, and so has whoever reviews the game for a store.</summary>
    private bool IsWelcome =>
        _isActive.Value
        && (Unit != AdUnit.EmbeddedSquare || _hasSquares.Value)
        && AdsConfig.Instance is { IsNoAdsBought: false, ReviewMode: false };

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
        var next = IsWelcome ? Service?.GetAd(Unit, Placement) as PromotedAd : null;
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
        Page.Show(new PromotedGame(IsWelcome && _ad != null ? _ad.Picture : "", (_ad as IconAd)?.Film));
    }

    /// <summary>Opens the game's page, and says what the player will find there.</summary>
    private void OnWished(object wish)
    {
        _ad?.Click();
        InfoMessage.Show("no_such_game");
        if (_ad is IconAd)
        {
            _until = Time.RealNow + Farewell;
            return;
        }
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
