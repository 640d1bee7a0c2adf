using Orlith.GameServices;

namespace Velmora.Leaderboards;

/// <summary>Keeps the player's scores and tells the platform of them.</summary>
public sealed class LeaderboardsManager : Singleton<LeaderboardsManager>
{
    private readonly Save _save = new();
    private IGameServicesService? _platform;

    /// <summary>
    /// Raised when a score has counted. In a list of latest scores it may be worse than the one before.
    /// </summary>
    public event Action<LeaderboardDefinition, int>? NewBestScore;

    /// <summary>The player's score that counts; 0 without one.</summary>
    public int GetLocalBest(LeaderboardDefinition board) => _save.Container.GetInt(Best(board));

    /// <summary>Keeps a score if it is better than the best one, or in a list of latest scores if it is new.</summary>
    public void ReportScore(LeaderboardDefinition board, int score)
    {
        if (board.MaxScore > 0)
            score = Math.Min(score, board.MaxScore);
        var known = GetLocalBest(board);
        var counts =
            board.SubmissionType == ScoreSubmissionType.MostRecent ? score != known : board.IsBetter(score, known);
        if (!counts)
            return;

        _save.Container.SetInt(Best(board), score);
        _save.Changed();
        NewBestScore?.Invoke(board, score);
        if (_platform is { IsLoggedIn: true })
            _platform.ReportScore(score, board.Key);
    }

    /// <inheritdoc cref="Achievements.AchievementsManager.Connect"/>
    public void Connect(IGameServicesService? platform)
    {
        if (_platform != null)
            _platform.LogInSuccessful -= TellAll;
        _platform = platform;
        if (_platform == null)
            return;
        _platform.LogInSuccessful += TellAll;
        TellAll();
    }

    /// <inheritdoc cref="Achievements.AchievementsManager.ShowAchievements"/>
    public void ShowLeaderboard(LeaderboardDefinition board) => _platform?.ShowLeaderboards(board.Key);

    /// <inheritdoc cref="Achievements.AchievementsManager.ShowAchievements"/>
    public void ShowAllLeaderboards() => _platform?.ShowLeaderboards();

    /// <inheritdoc cref="Achievements.AchievementsManager.ResetAll"/>
    public void ResetAll()
    {
        foreach (var board in LeaderboardsRegistry.Instance.Leaderboards)
            _save.Container.SetInt(Best(board), 0);
        _save.Changed();
    }

    private static string Best(LeaderboardDefinition board) => $"lb_{board.Key}_best";

    /// <summary>Tells the platform all scores. It may get the same score again.</summary>
    private void TellAll()
    {
        if (_platform is not { IsLoggedIn: true })
            return;
        foreach (var board in LeaderboardsRegistry.Instance.Leaderboards.Where(board => GetLocalBest(board) > 0))
            _platform.ReportScore(GetLocalBest(board), board.Key);
    }

    private sealed class Save : SaveContainerBase
    {
        protected override string DataKey => "leaderboards";
    }
}
