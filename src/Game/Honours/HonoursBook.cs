using Torvik.Localization;
using Torvik.Ui;
using Velmora.Achievements;
using Velmora.Leaderboards;

namespace Torvik.Honours;

/// <summary>Opens the pages of what the player has done and how well.</summary>
public sealed class HonoursBook : Component
{
    /// <param name="Scores">One for each board, in their order.</param>
    public sealed record Rival(string Name, string Avatar, params IReadOnlyList<int> Scores);

    public required Page<AchievementPage, object> Achievements { get; init; }
    public required Page<LeaderPage, LeaderWish> Leaders { get; init; }
    public required UiAnimState AchievementsState { get; init; }
    public required UiAnimState LeadersState { get; init; }

    /// <summary>Whom the player measures himself with.</summary>
    public required IReadOnlyList<Rival> Rivals { get; init; }

    public void OpenAchievements()
    {
        Achievements.Show(new([.. AchievementsRegistry.Instance.Achievements.Select(Read)]));
        AchievementsState.ChangeAndRegister();
    }

    public void OpenLeaders()
    {
        ShowBoard(0);
        LeadersState.ChangeAndRegister();
    }

    protected override void OnEnable() => Leaders.Wished += OnWished;

    protected override void OnDisable() => Leaders.Wished -= OnWished;

    private static Achievement Read(AchievementDefinition one) =>
        new(one.Key, one.Icon, one.Points, (int)AchievementsManager.Instance.GetProgress(one), (int)one.TargetValue);

    private void OnWished(LeaderWish wish) => ShowBoard(wish.Board);

    private void ShowBoard(int number)
    {
        var boards = LeaderboardsRegistry.Instance.Leaderboards;
        var own = LeaderboardsManager.Instance.GetLocalBest(boards[number]);
        // Who is as good as another, but later, stands behind him.
        var places = Rivals
            .Select(rival => (rival.Name, rival.Avatar, Score: rival.Scores[number], IsPlayer: false))
            .Append((Name: LocalizationController.GetString("you"), Avatar: "lamp", Score: own, IsPlayer: true))
            .OrderByDescending(static one => one.Score)
            .Select(static (one, i) => new LeaderPlace(i + 1, one.Name, one.Avatar, one.Score.Written(), one.IsPlayer))
            .ToArray();
        Leaders.Show(
            new(
                [.. boards.Select(static board => new LeaderBoard(board.Key, board.Icon))],
                number,
                places,
                places.First(static place => place.IsPlayer)
            )
        );
    }
}
