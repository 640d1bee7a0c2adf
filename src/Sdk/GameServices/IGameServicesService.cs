using Device;

namespace Orlith.GameServices;

/// <summary>The player's account with the platform, on which saved games, achievements and leaderboards stand.</summary>
[ServiceIdentifyingType]
public interface IGameServicesService : ICoreService
{
    event Action LogInSuccessful;
    event Action LogInFailed;

    bool IsLoggedIn { get; }

    /// <summary>Empty without a player. Never logged, and shown to testers only.</summary>
    string PlayerID { get; }

    /// <summary>As the platform shows him to others; empty without a player.</summary>
    string DisplayName { get; }

    void LogIn();

    /// <summary>Opens the platform's own page of them, for a player who has signed in.</summary>
    void ShowAchievements();

    /// <summary>The same with how good players are.</summary>
    /// <param name="leaderboard">The one that is seen at once, as the game calls it; null for the first.</param>
    void ShowLeaderboards(string? leaderboard = null);

    /// <param name="name">As the game calls it.</param>
    void ReportAchievement(string name, float percent);

    /// <summary>Whether the platform has it as done, maybe from another device.</summary>
    /// <inheritdoc cref="ReportAchievement"/>
    bool IsAchievementReached(string name);

    /// <param name="leaderboard">As the game calls it.</param>
    void ReportScore(int score, string leaderboard);

    /// <summary>How good the others are.</summary>
    /// <inheritdoc cref="ReportScore"/>
    /// <returns>Null without a network.</returns>
    Task<IReadOnlyList<FellowScore>?> GetScoresAsync(string leaderboard);

    /// <summary>The player's place among all who play.</summary>
    /// <inheritdoc cref="ReportScore"/>
    /// <returns>Null without a score, or without a network.</returns>
    Task<int?> GetWorldRankAsync(string leaderboard);

    /// <summary>With it a server of the studio can ask the platform who the player is. Never logged or shown.</summary>
    /// <param name="forceRefresh">The last one was used.</param>
    /// <returns>Empty before the player has signed in.</returns>
    Task<string> RequestServerSideAccessAsync(bool forceRefresh);
}
