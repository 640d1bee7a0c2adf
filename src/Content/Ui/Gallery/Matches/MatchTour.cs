/*
 * Plays a whole match without a server: board, search, countdown, a short game, outcome and
 * summary, and then round again. Build puts all the screens into one tree and hands their pages to
 * MatchTour, which listens to their wishes and answers as the server and the other player would.
 * Joining or asking for another match runs Play, which leads up to the outcome; the outcome's wish
 * leads to the summary, and from there the way goes back to Play or to the board. The chosen kind
 * and face are kept in the component and decide what each screen is given.
 */
using Torvik.Content.Matches.Screens;
using Torvik.Multiplayer;
using Torvik.Ui;
using static Kits.Ui;
using static Torvik.Content.MatchExamples;

namespace Torvik.Content;

/// <summary>
/// All screens round a match in their order, with somebody who always says yes and a match that is over in a quarter of a
/// minute. Start with --scene "Match Tour".
/// </summary>
[Content]
public static class MatchTourContent
{
    [InScene("Match Tour")]
    public static GameObject Build()
    {
        var board = MatchBoardScreen.Build(Kinds, out var boardPage);
        var face = FaceWindow.Build(out var question);
        var window = ConnectingScreen.Build();
        var hud = MatchHud.Build(out var view);
        var back = MatchMoments.BackIn(out var counter);
        // The array fixes the pairs of screen and banner. Both are picked out of it further down,
        // and a query left open would build the screens twice, with banners that aren't in the
        // tree.
        var openings = Kinds.Select(static kind => (MatchMoments.Opening(kind.Name, out var banner), banner)).ToArray();
        var over = MatchOverScreen.Build(out var overPage);
        var summary = MatchSummaryScreen.Build(out var summaryPage);
        return new GameObject("Match Tour")[
            Canvas("Ground", -100)[LoadingScreen.Night()],
            board,
            face,
            hud,
            MatchHud.Purse(),
            back,
            over,
            summary,
            Canvas("Connecting", CanvasLevels.Popups, ScreenParts.NarrowScreen)[window]
        ]
            [openings.Select(static one => one.Item1)]
            .With(
                new MatchTour
                {
                    Board = boardPage,
                    Question = question,
                    Window = window.Need<ConnectingWindow>(),
                    Hud = view,
                    Counter = counter,
                    Openings = [.. openings.Select(static one => one.banner)],
                    Over = overPage,
                    Summary = summaryPage,
                }
            );
    }
}

/// <summary>Plays everybody else.</summary>
internal sealed class MatchTour : Component
{
    private const int Waves = 6;

    private MatchKind _kind = Kinds[0];
    private PlayerFace _me = Me;
    /// <summary>
    /// Set when the player leaves the search, and cleared at the start of each Play.
    /// </summary>
    private bool _hasLeft;

    public required Page<MatchBoard, MatchBoardWish> Board { get; init; }
    public required Page<FaceQuestion, PlayerFace?> Question { get; init; }
    public required ConnectingWindow Window { get; init; }
    public required MatchHudView Hud { get; init; }
    public required BackCounter Counter { get; init; }

    /// <summary>One for each kind of match.</summary>
    public required IReadOnlyList<OpeningBanner> Openings { get; init; }
    public required Page<MatchOutcome, bool> Over { get; init; }
    public required Page<MatchSummary, MatchSummaryWish> Summary { get; init; }

    /// <summary>
    /// Teams exist only in a match against others: there the other player is in team 1 and oneself
    /// in team 0. Worked out on each call, so it follows _kind.
    /// </summary>
    private PlayerFace Other => Tagged with { Team = _kind.IsAgainst ? 1 : null };

    private PlayerFace Mine => _me with { Team = _kind.IsAgainst ? 0 : null };

    /// <summary>Closing time goes well, the neighbour is better.</summary>
    private MatchOutcome Outcome => new(_kind.Name, IsWon: !_kind.IsAgainst);

    /// <summary>
    /// The wishes are connected before the first board is shown, so none can be missed.
    /// </summary>
    protected override void OnStart()
    {
        Board.Wished += Answer;
        // Null means that the old face stays. Either way the question is emptied and the board is
        // shown anew, with the face that now holds.
        Question.Wished += face =>
        {
            Question.Show(new(null));
            _me = face ?? _me;
            ShowBoard();
        };
        // The window goes at once, but Play is in the middle of a wait and sees the flag only at
        // its check.
        Window.Page.Wished += _ =>
        {
            _hasLeft = true;
            Window.Hide();
        };
        Over.Wished += _ => ShowSummary();
        Summary.Wished += wish =>
        {
            if (wish is MatchSummaryWish.Again)
                Run(Play());
            else
                ShowBoard();
        };
        ShowBoard();
    }

    private void Answer(MatchBoardWish wish)
    {
        if (wish is MatchBoardWish.ChangeFace)
            Question.Show(new(_me));
        if (wish is not MatchBoardWish.Join join)
            return;
        // Set before Play starts, since the lobby, the players, the opening and the outcome all
        // depend on it. First throws if no kind has that name.
        _kind = Kinds.First(kind => kind.Name == join.Match);
        Run(Play());
    }

    private void ShowBoard()
    {
        Board.Show(new(_me, new(14, 0.6f), [new(new("ticket", 1), null), new(new("ticket", 1), "2 h 40 m")]));
        ScreenStates.Matches.ResetToState();
    }

    private void ShowSummary()
    {
        Summary.Show(
            new(
                Outcome,
                [new(Mine), new(Other, AgainAnswer.Again)],
                [.. Prizes.Take(3)],
                new(340, 14.6f, 16.3f),
                new(new("ticket", 1)),
                _kind.IsAgainst ? null : new(Waves, Waves, Waves)
            )
        );
        ScreenStates.MatchSummary.ResetToState();
    }

    /// <summary>
    /// Takes 1.5 and 2.5 seconds for the search and 3 for the countdown, then 15 for the game: 22
    /// in all from the wish to the outcome.
    /// </summary>
    private IEnumerator<Wait> Play()
    {
        _hasLeft = false;
        var lobby = new MatchLobby(_kind.Name, [Mine], 2, _kind.IsAgainst, MatchNews.Searching);
        Window.Page.Show(lobby);
        Window.Show();
        yield return Wait.Seconds(1.5f);
        Window.Page.Show(lobby with { News = MatchNews.Waiting });
        yield return Wait.Seconds(2.5f);
        if (_hasLeft)
            yield break;
        for (var left = 3; left > 0; left--)
        {
            Window.Page.Show(lobby with { Players = [Mine, Other], News = MatchNews.Starting, StartsIn = left });
            yield return Wait.Seconds(1);
        }
        ScreenStates.Gameplay.ResetToState();
        Window.Hide();
        // Openings was built from Kinds in the same order, so the index of the kind is also that
        // of its banner.
        Openings[Array.IndexOf(Kinds, _kind)].Show(3);
        for (var second = 0; second < 15; second++)
        {
            Hud.Show(At(second));
            if (second == 8)
                Counter.Count(3);
            yield return Wait.Seconds(1);
        }
        Over.Show(Outcome);
        ScreenStates.MatchOver.ResetToState();
    }

    /// <summary>
    /// Works out the whole view from the second, 0 to 14, and keeps nothing in between. The fellow
    /// drops from 1 to 0.2 in five steps and is then full again.
    /// </summary>
    private MatchView At(int second)
    {
        var fellow = new FellowView(2, Other, 1 - second % 5 * 0.2f);
        // A wave lasts three seconds, by whole division: second 7 gives wave 3, two waves done and
        // the next in 2. The till ends at 0.44, which fits a victory.
        if (!_kind.IsAgainst)
            return new(
                [fellow],
                [new("barnabys_till", "till", 1 - second * 0.04f)],
                new(Waves, second / 3 + 1, second / 3, 3 - second % 3)
            );
        // Our stove reaches 0 at second 14 while theirs still has 0.58, which fits the defeat in
        // Outcome. Place 2 fills up to 6/7 and changes from team 1 to team 0 at second 7, when
        // both shares go back to 0.
        return new(
            [fellow],
            [
                new("our_stove", "stove", 1 - second / 14f, 0),
                new("their_stove", "stove", 1 - second * 0.03f, 1, IsTheirs: true),
            ],
            Places: [new(1, 1, 0), new(2, 1, second < 7 ? 1 : 0, 0, second < 7 ? second / 7f : 0), new(3, 2, 1)],
            TakenOver: second < 7 ? second / 7f : 0
        );
    }
}
