/*
 * Answers the events of the phone's ad display by drawing films and lists of games. A film is kept
 * in _showing from Open to Close, and while it is set, OnFrame redraws the page when the countdown
 * or the right to skip changes. Wishes from the page come to Pass, which either reports a visit
 * and shows a short answer or closes the showing, whose Closed event then leads to Close.
 */
using Device;
using Torvik.Analytics;
using Torvik.Economy;
using Torvik.Items;
using Torvik.Monetization;
using Torvik.Ui;

namespace Torvik.Content.MadeUpGames;

/// <summary>Shows the phone's advertising networks over the whole screen, in every scene.</summary>
public sealed class AdTheatre : Component
{
    private const float AnswerSeconds = 3;

    private AdShowing? _showing;
    private GameObject? _answer;
    /// <summary>
    /// Measured on Time.RealNow, like the check in OnFrame.
    /// </summary>
    private double _answerEnd;
    /// <summary>
    /// Only Open sets this, so it may be read only while _showing is set.
    /// </summary>
    private Page<AdFilm, AdWish> _page = null!;
    private GameObject? _screen;

    private static AdDisplay Display => Handset.Current.AdDisplay;

    protected override void OnEnable()
    {
        Display.Opened += Open;
        Display.ListOpened += Open;
    }

    protected override void OnDisable()
    {
        Display.Opened -= Open;
        Display.ListOpened -= Open;
    }

    protected override void OnFrame()
    {
        if (_showing is not { } showing)
            return;
        if (Time.RealNow >= _answerEnd)
            EndAnswer();
        // The time left changes once a second.
        var isSame = _page.Shown is { } film && film.Seconds == showing.SecondsLeft && film.CanSkip == showing.CanSkip;
        if (!isSame)
            Show(showing);
    }

    private void Open(AdShowing showing)
    {
        _showing = showing;
        _screen = AdScreen.Build(out _page);
        _page.Wished += Pass;
        GameObject.Add(_screen);
        Show(showing);
        // Cleaning up hangs on the showing's own event, so it runs whoever closes the film.
        showing.Closed += Close;
    }

    private void Open(GamesList list)
    {
        var page = AdPieces.MoreGames(list.Games.Select(MadeUpGame.Of), list.IsInstalled, Visit, list.Close);
        GameObject.Add(page);
        list.Closed += () => page.Destroy();

        void Visit(MadeUpGame game)
        {
            list.Click(game.Id);
            InfoMessage.Show(list.IsInstalled(game.Id) ? "game_starts" : "no_such_game");
        }
    }

    private void Show(AdShowing showing) =>
        _page.Show(
            new AdFilm(
                showing.Creatives,
                showing.SecondsLeft,
                showing.Length,
                showing.CanSkip,
                showing.IsRewarded ? Promise() : null
            )
        );

    /// <summary>The reward that the game has promised for this film.</summary>
    private static Prize Promise()
    {
        // A counted video gives its amount as it is, a currency turns it into display units, and
        // an unknown id becomes a gift without an amount.
        var (id, amount) = AdsAnalytics.Reward.Current;
        if (id == RewardedAdCounter.CountId)
            return new Prize("video", amount);
        var money = Assets.All<CurrencyNode>().FirstOrDefault(node => node.Id == id);
        return money == null ? new Prize("gift") : new Prize(money.Icon, money.ToDisplay(amount));
    }

    private void Pass(AdWish wish)
    {
        if (wish is AdWish.Visit visit)
        {
            _showing?.Click(visit.Game);
            // A second visit replaces the first answer and starts its time anew: visits at 10 and
            // 12 seconds end at 15.
            EndAnswer();
            GameObject.Add(_answer = AdScreen.Answer());
            _answerEnd = Time.RealNow + AnswerSeconds;
        }
        else
        {
            _showing?.Close();
        }
    }

    /// <summary>
    /// May be called with no answer open, as OnFrame does in each frame after the time is up.
    /// </summary>
    private void EndAnswer()
    {
        _answer?.Destroy();
        _answer = null;
    }

    private void Close()
    {
        EndAnswer();
        _showing = null;
        // The game hears of the end in the next frame, and then takes away the screen behind which it waited. The film
        // stays until then, so that nobody sees that screen once more.
        var screen = _screen;
        // The local copy lets the delayed call destroy this very screen, even if Open has stored
        // another by then.
        _screen = null;
        Later(0, () => screen?.Destroy(), real: true);
    }
}
