using Orlith.GameServices;

namespace Velmora.Leaderboards;

/// <summary>Keeps the player's best scores and tells the platform of them.</summary>
public sealed class LeaderboardsManager : Singleton<LeaderboardsManager>
{
    private readonly Save _save = new();
    private IGameServicesService? _platform;

    /// <summary>0 without a score.</summary>
    public int GetLocalBest(LeaderboardDefinition board) => _save.Container.GetInt(Best(board));

    /// <summary>Only a better score than the best counts.</summary>
    public void ReportScore(LeaderboardDefinition board, int score)
    {
        if (!board.IsBetter(score, GetLocalBest(board)))
            return;

        _save.Container.SetInt(Best(board), score);
        _save.Changed();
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

    /// <inheritdoc cref="Achievements.AchievementsManager.ResetAll"/>
    public void ResetAll()
    {
        foreach (var board in LeaderboardsRegistry.Instance.Leaderboards)
            _save.Container.SetInt(Best(board), 0);
        _save.Changed();
    }

    private static string Best(LeaderboardDefinition board) => $"lb_{board.Key}_best";

    /// <summary>The platform keeps the best, so hearing one again harms nothing.</summary>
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
