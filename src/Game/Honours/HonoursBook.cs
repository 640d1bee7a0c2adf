/*
 * Fills and opens the pages for achievements and leaderboards. Achievements are read from the
 * registry and shown directly. For the leaderboards, OpenLeaders or a wish from the page stores
 * the chosen board and has the guard load it through ShowLeadersAsync, which fetches the scores of
 * others, sorts the player's local best in among them and shows the places. While the component is
 * enabled, account events of the platform can open both pages too.
 */
using System.Globalization;
using Device;
using Orlith;
using Orlith.GameServices;
using Torvik.Localization;
using Torvik.Ui;
using Velmora.Achievements;
using Velmora.Leaderboards;

namespace Torvik.Honours;

/// <summary>Opens the pages with the player's achievements and best scores.</summary>
public sealed class HonoursBook : Component
{
    /// <summary>
    /// Index into the registry's leaderboards. ShowLeadersAsync compares it after its wait to
    /// notice that another board was chosen.
    /// </summary>
    private int _board;

    public required Page<AchievementPage, object> Achievements { get; init; }
    public required Page<LeaderPage, LeaderWish> Leaders { get; init; }

    /// <summary>The page for the scores of others, which the platform knows.</summary>
    public required InternetConnectionUI LeadersGuard { get; init; }
    public required UiAnimState AchievementsState { get; init; }
    public required UiAnimState LeadersState { get; init; }

    public void OpenAchievements()
    {
        Achievements.Show(new([.. AchievementsRegistry.Instance.Achievements.Select(Read)]));
        AchievementsState.ChangeAndRegister();
    }

    /// <param name="board">The board that is shown first; null for the first one.</param>
    public void OpenLeaders(LeaderboardDefinition? board = null)
    {
        // IndexOf gives -1 for a board that is not in the registry; Max turns that into 0, the
        // first board.
        _board = board == null ? 0 : Math.Max(0, LeaderboardsRegistry.Instance.Leaderboards.IndexOf(board));
        if (LeadersState.IsActive)
            LeadersGuard.Refresh();
        else
            LeadersState.ChangeAndRegister();
    }

    protected override void OnEnable()
    {
        Leaders.Wished += OnWished;
        LeadersGuard.Load = ShowLeadersAsync;
        Handset.Current.Account.AchievementsOpened += OpenAchievements;
        Handset.Current.Account.LeaderboardsOpened += OnLeadersOpened;
    }

    protected override void OnDisable()
    {
        Leaders.Wished -= OnWished;
        Handset.Current.Account.AchievementsOpened -= OpenAchievements;
        Handset.Current.Account.LeaderboardsOpened -= OnLeadersOpened;
    }

    private static Achievement Read(AchievementDefinition one)
    {
        var progress = (int)AchievementsManager.Instance.GetProgress(one);
        // A hidden achievement keeps its name, icon and progress to itself until the target is
        // reached: 3 of 10 is shown as 0 done. Only its points are real.
        return one.IsHidden && progress < one.TargetValue
            ? new("hidden_deed", "question", one.Points, Done: 0)
            : new(one.Key, one.Icon, one.Points, progress, (int)one.TargetValue);
    }

    /// <param name="platformName">The platform's name for the board; null for any.</param>
    private void OnLeadersOpened(string? platformName)
    {
        var names = Core.Config.GetConfigNode<GameServicesConfigNode>().AndroidLeaderboards;
        // An unknown name leaves the key null. Then no board is found, and OpenLeaders falls back
        // to the first one.
        var key = names.Find(one => one.Id == platformName)?.Name;
        OpenLeaders(LeaderboardsRegistry.Instance.Leaderboards.Find(board => board.Key == key));
    }

    private void OnWished(LeaderWish wish)
    {
        _board = wish.Board;
        LeadersGuard.Refresh();
    }

    private async Task<bool> ShowLeadersAsync()
    {
        // A copy, because a wish can change the field during the wait. A result for an outdated
        // number is dropped.
        var number = _board;
        var boards = LeaderboardsRegistry.Instance.Leaderboards;
        var others = Core.GetService<IGameServicesService>() is { } platform
            ? await platform.GetScoresAsync(boards[number].Key)
            : null;
        // The player may have chosen another board by now.
        if (others == null || number != _board)
            return false;

        // Of players with equal scores, the later one gets the lower place.
        var board = boards[number];
        var own = LeaderboardsManager.Instance.GetLocalBest(board);
        var player = new FellowScore(LocalizationController.GetString("you"), "work_helmet", own);
        // The sort is stable and the player is appended last, so he stands below others with the
        // same score: 90, 80 and his own 80 put him third.
        var sorted = others.Append(player).Order(Comparer<FellowScore>.Create(Compare)).ToArray();
        var places = sorted
            .Select((one, i) => new LeaderPlace(i + 1, one.Name, one.Avatar, Write(board, one.Score), one == player))
            .ToArray();
        // Counted from 0, unlike the places shown. At 0 nobody is ahead, so the entry before his
        // is read only for other places.
        var place = Array.IndexOf(sorted, player);
        Leaders.Show(
            new(
                [.. boards.Select(static one => new LeaderBoard(one.Key, one.Icon))],
                number,
                places,
                places[place],
                place == 0
                    ? LocalizationController.GetString("leader_first")
                    : DescribeWay(board, sorted[place - 1], own)
            )
        );
        return true;

        int Compare(FellowScore one, FellowScore other) =>
            board.IsBetter(one.Score, other.Score) ? -1
            : board.IsBetter(other.Score, one.Score) ? 1
            : 0;
    }

    /// <summary>
    /// Times are in whole seconds, so 125 becomes 2:05. A time of 0 means that there is none yet.
    /// </summary>
    internal static string Write(LeaderboardDefinition board, int score) =>
        board.Order == ScoreOrder.HigherIsBetter ? score.Written()
        : score == 0 ? "–"
        : $"{score / 60}:{score % 60:00}";

    private static string DescribeWay(LeaderboardDefinition board, FellowScore next, int own)
    {
        // A tie leaves the player below, hence the 1 on top: with 75 against 80 he needs 6 more
        // points, and with 95 seconds against 90 he must be 6 seconds faster.
        if (board.Order == ScoreOrder.HigherIsBetter)
            return Say("leader_next", next.Score - own + 1);
        return own == 0
            ? LocalizationController.GetString("leader_no_time")
            : Say("leader_faster", own - next.Score + 1);

        string Say(string key, int way) =>
            string.Format(
                CultureInfo.InvariantCulture,
                LocalizationController.GetString(key),
                way.Written(),
                next.Name
            );
    }
}
