using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>
/// Tells the player how a match has ended and what it has brought, and lets all players vote for another one.
/// </summary>
public sealed class MultiplayerSummaryView : MonoSingleton<MultiplayerSummaryView>
{
    /// <summary>Seconds between two looks at what the others have answered.</summary>
    private const float SecondsBetweenLooks = .2f;

    /// <summary>Seconds until a reward that the player doesn't take comes to him by itself.</summary>
    private const float SecondsForReward = 4;

    /// <summary>The same while he can stop a hand at the right moment.</summary>
    private const float SecondsForClock = 10;

    private readonly List<Member> _members = [];
    private NetworkMatchInfo? _match;
    private bool _hasGoneOn;
    private Routine? _taking;

    /// <summary>True while tickets are on their way to the button.</summary>
    private bool _isPaying;

    /// <summary>The page that says whether the match was won or lost. It goes on by itself after a while.</summary>
    public required Page<MatchOutcome, bool> Outcome { get; init; }
    public required UiAnimState OutcomeState { get; init; }

    /// <summary>The page between the two others, if the match has brought anything for the season.</summary>
    public required GameOverRewardView Reward { get; init; }
    public required Page<MatchSummary, MatchSummaryWish> Summary { get; init; }
    public required UiAnimState SummaryState { get; init; }

    /// <summary>How far the players have come against the waves; null if there are none.</summary>
    public Func<WavesView>? Waves { get; set; }

    private static MultiplayerGameConfig Mode => MultiplayerGameConfig.Active!;

    public void Show(NetworkMatchInfo match)
    {
        _match = match;
        // A player who goes home later stays on the list: he has taken part.
        _members.AddRange(
            IAvatar
                .All.Select(static player => new Member(
                    player.GameObject.Get<NetworkObject>()?.InputAuthority ?? default,
                    PlayerFace.Of(player)
                ))
                .OrderByDescending(static member => member.Face.IsMe)
        );
        Outcome.Show(new(Mode.GameName, match.IsWin));
        OutcomeState.ResetToState();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Outcome.Wished += GoOn;
        Summary.Wished += Answer;
        Reward.OnMultiplied.Add(() => TakeAfter(SecondsForReward));
        // The time ran out during the film. If the player has left that and looks away, the reward still has to come.
        Reward.Clock.OnLeft.Add(() => TakeAfter(SecondsForClock));
    }

    protected override void OnStart()
    {
        base.OnStart();
        Every(SecondsBetweenLooks, Redraw);
    }

    private void Redraw()
    {
        if (SummaryState.IsActive && NetworkRunner.Current is { } runner)
            Summary.Show(Tell(runner));
    }

    private void GoOn(bool wish)
    {
        if (_hasGoneOn)
            return;
        _hasGoneOn = true;
        if (_match!.Gain.Experience == 0)
        {
            ShowSummary();
            return;
        }
        Reward.Show(_match.Gain.Experience, ShowSummary, _match.Multiply);
        TakeAfter(Reward.Clock.GameObject.Active ? SecondsForClock : SecondsForReward);
    }

    private void TakeAfter(float seconds)
    {
        _taking?.Stop();
        _taking = Later(seconds, Reward.Click);
    }

    private void ShowSummary()
    {
        if (NetworkRunner.Current is not { } runner)
            return;
        Summary.Show(Tell(runner));
        SummaryState.ResetToState();
    }

    /// <summary>Passes the player's answer on. The ticket itself is only taken when the next match begins.</summary>
    private void Answer(MatchSummaryWish wish)
    {
        var flow = NetworkMapGameFlow.Instance!;
        if (wish is not MatchSummaryWish.Again again)
            flow.BackToLobby();
        else if (Mode.CanAfford && !_isPaying)
        {
            _isPaying = true;
            Mode.ShowPayment(again.From, Ask);
        }
    }

    private void Ask()
    {
        _isPaying = false;
        NetworkMapGameFlow.Instance?.Rematch();
        Redraw();
    }

    private MatchSummary Tell(NetworkRunner runner)
    {
        var flow = NetworkMapGameFlow.Instance!;
        var gain = _match!.Gain;
        return new(
            new(Mode.GameName, _match.IsWin),
            [.. _members.Select(member => new SummaryPlayer(member.Face, AnswerOf(member.Player, runner)))],
            _match.Gain.Prizes,
            new(gain.Experience, gain.From + 1, gain.To + 1),
            new(
                new(Mode.Tickets.Icon, Mode.Price, Math.Max(0, Mode.Price - Mode.Tickets.Value)),
                IsAsked: flow.HasAsked
            ),
            Waves?.Invoke()
        );
    }

    /// <summary>The answer that a player has given. A stand-in gives none: it comes along to any match.</summary>
    private static AgainAnswer AnswerOf(PlayerRef player, NetworkRunner runner)
    {
        if (player.IsNone)
            return AgainAnswer.None;
        // The player who has voted last may be on the way to the next match already.
        if (RematchVote.IsFor(player))
            return AgainAnswer.Again;
        return runner.ActivePlayers.Contains(player) ? AgainAnswer.None : AgainAnswer.Gone;
    }

    private sealed record Member(PlayerRef Player, PlayerFace Face);
}
