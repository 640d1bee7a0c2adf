using Orlith;
using Orlith.GameServices;
using Torvik.Multiplayer;
using Velmora.Achievements;
using Velmora.Leaderboards;

namespace Torvik.Honours;

/// <summary>Sees what the player has done, wherever it is counted, and has it remembered.</summary>
public sealed class HonoursWatch : Component
{
    private const float Interval = 1;

    /// <param name="Count">How far the player has come in all.</param>
    public sealed record Deed(AchievementDefinition Achievement, Func<int> Count);

    /// <inheritdoc cref="Deed"/>
    public sealed record Score(LeaderboardDefinition Board, Func<int> Count);

    public required IReadOnlyList<Deed> Deeds { get; init; }
    public required IReadOnlyList<Score> Scores { get; init; }

    protected override void OnStart()
    {
        // A tester may start the services anew.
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
        // Whoever is on the way to the next match would not get to read it.
        if (MultiplayerGame.IsUnderWay)
            return;
        var achievements = AchievementsManager.Instance;
        foreach (var deed in Deeds)
        {
            if (achievements.IsUnlocked(deed.Achievement))
                continue;
            var count = deed.Count();
            // An older version of the game may have asked for more.
            if (count >= deed.Achievement.TargetValue)
                achievements.UnlockAchievement(deed.Achievement);
            else
                achievements.ReportProgress(deed.Achievement, count - achievements.GetProgress(deed.Achievement));
        }
        foreach (var score in Scores)
            LeaderboardsManager.Instance.ReportScore(score.Board, score.Count());
    }
}
