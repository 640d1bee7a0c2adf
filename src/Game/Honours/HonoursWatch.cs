using Orlith;
using Orlith.GameServices;
using Torvik.Multiplayer;
using Velmora.Achievements;
using Velmora.Leaderboards;

namespace Torvik.Honours;

/// <summary>
/// Watches what the player has done, wherever that is counted, and saves it as achievements and scores.
/// </summary>
public sealed class HonoursWatch : Component
{
    private const float Interval = 1;

    /// <param name="Count">The number of times that the player has done it in all.</param>
    public sealed record Deed(AchievementDefinition Achievement, Func<int> Count);

    /// <inheritdoc cref="Deed"/>
    public sealed record Score(LeaderboardDefinition Board, Func<int> Count);

    public required IReadOnlyList<Deed> Deeds { get; init; }
    public required IReadOnlyList<Score> Scores { get; init; }

    protected override void OnStart()
    {
        // A tester may restart the services.
        Core.InitializationSucceeded += Connect;
        Connect();
        Every(Interval, Look);
    }

    protected override void OnDestroy() => Core.InitializationSucceeded -= Connect;

    private static void Connect()
    {
        var platform = Core.GetService<IGameServicesService>();
        AchievementsManager.Instance.Connect(platform);
        LeaderboardsManager.Instance.Connect(platform);
    }

    private void Look()
    {
        // A player who is on the way to the next match would have no time to read the news.
        if (MultiplayerGame.IsUnderWay)
            return;
        var achievements = AchievementsManager.Instance;
        foreach (var deed in Deeds)
        {
            if (achievements.IsUnlocked(deed.Achievement))
                continue;
            var count = deed.Count();
            // An older version of the game may have needed more for it.
            if (count >= deed.Achievement.TargetValue)
                achievements.UnlockAchievement(deed.Achievement);
            else
                achievements.ReportProgress(deed.Achievement, count - achievements.GetProgress(deed.Achievement));
        }
        foreach (var score in Scores)
            LeaderboardsManager.Instance.ReportScore(score.Board, score.Count());
    }
}
