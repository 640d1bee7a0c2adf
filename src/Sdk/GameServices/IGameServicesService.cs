using Device;

namespace Orlith.GameServices;

/// <summary>
/// The player's account with the platform, on which saved games, achievements and leaderboards stand.
/// </summary>
[ServiceIdentifyingType]
public interface IGameServicesService : ICoreService
{
    event Action LogInSuccessful;
    event Action LogInFailed;

    bool IsLoggedIn { get; }

    /// <summary>The player's id; empty without a player. It is never logged, and shown to testers only.</summary>
    string PlayerID { get; }

    /// <summary>The name that the platform shows to others; empty without a player.</summary>
    string DisplayName { get; }

    void LogIn();

    /// <summary>Opens the platform's own page of achievements, for a player who has signed in.</summary>
    void ShowAchievements();

    /// <summary>Opens the platform's own page of leaderboards, for a player who has signed in.</summary>
    /// <param name="leaderboard">
    /// The one that is shown first, by the game's name for it; null for the usual page.
    /// </param>
    void ShowLeaderboards(string? leaderboard = null);

    /// <param name="name">The game's name for the achievement.</param>
    void ReportAchievement(string name, float percent);

    /// <summary>Whether the platform knows it as reached, maybe from another device.</summary>
    /// <inheritdoc cref="ReportAchievement"/>
    bool IsAchievementReached(string name);

    /// <param name="leaderboard">The game's name for the leaderboard.</param>
    void ReportScore(int score, string leaderboard);

    /// <summary>The scores of other players.</summary>
    /// <inheritdoc cref="ReportScore"/>
    /// <returns>Null without a network.</returns>
    Task<IReadOnlyList<FellowScore>?> GetScoresAsync(string leaderboard);

    /// <summary>The player's place among all players.</summary>
    /// <inheritdoc cref="ReportScore"/>
    /// <returns>Null without a score, or without a network.</returns>
    Task<int?> GetWorldRankAsync(string leaderboard);

    /// <summary>
    /// Requests a code with which a server of the studio can ask the platform who the player is. It is never logged or
    /// shown.
    /// </summary>
    /// <param name="forceRefresh">True if the last code was used.</param>
    /// <returns>The code; empty before the player has signed in.</returns>
    Task<string> RequestServerSideAccessAsync(bool forceRefresh);
}
