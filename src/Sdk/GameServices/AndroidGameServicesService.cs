/*
 * Connects the game's login, achievements and leaderboards with the account of the current
 * handset. The game uses its own names, which are looked up in the lists of
 * GameServicesConfigNode; a name without an id is not reported. Initialize loads these lists and
 * then signs in, unless the player does so by hand. LogInAsync tells the outcome through the two
 * events.
 */
using Device;

namespace Orlith.GameServices;

/// <summary>Signs the player in to the platform.</summary>
[RequiredServices]
public sealed class AndroidGameServicesService : CoreService, IGameServicesService
{
    /// <summary>
    /// Limits only the silence before LogInFailed is raised; the request itself goes on.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(8);

    /// <summary>
    /// Its lists are empty until Initialize, so earlier lookups find no id.
    /// </summary>
    private GameServicesConfigNode _settings = new();

    public event Action? LogInSuccessful;
    public event Action? LogInFailed;

    public bool IsLoggedIn => Account.IsSignedIn;

    public string PlayerID => Account.Id;

    public string DisplayName => Account.Name;

    private static PlayerAccount Account => Handset.Current.Account;

    public void LogIn() => LogInAsync().Forget();

    public void ShowAchievements() => Account.OpenAchievements();

    public void ShowLeaderboards(string? leaderboard = null) =>
        Account.OpenLeaderboards(leaderboard == null ? null : FindBoard(leaderboard));

    public void ReportAchievement(string name, float percent)
    {
        if (GameServicesConfigNode.Find(_settings.AndroidAchievements, name) is { } id)
            Account.ReportAchievement(id, percent);
    }

    /// <summary>
    /// An achievement without an entry counts as 0, and 99 is not enough.
    /// </summary>
    public bool IsAchievementReached(string name) =>
        IsLoggedIn
        && GameServicesConfigNode.Find(_settings.AndroidAchievements, name) is { } id
        && Account.Achievements.GetValueOrDefault(id) >= 100;

    public void ReportScore(int score, string leaderboard)
    {
        if (FindBoard(leaderboard) is { } id)
            Account.ReportScore(id, score);
    }

    /// <summary>
    /// An unknown name gives an empty list, since null means that there was no network.
    /// </summary>
    public Task<IReadOnlyList<FellowScore>?> GetScoresAsync(string leaderboard) =>
        FindBoard(leaderboard) is { } id
            ? Account.GetScoresAsync(id)
            : Task.FromResult<IReadOnlyList<FellowScore>?>([]);

    public Task<int?> GetWorldRankAsync(string leaderboard) =>
        FindBoard(leaderboard) is { } id ? Account.GetRankAsync(id) : Task.FromResult<int?>(null);

    public Task<string> RequestServerSideAccessAsync(bool forceRefresh)
    {
        Log.InfoFormat("{0} {1}.", nameof(AndroidGameServicesService), nameof(RequestServerSideAccessAsync));
        return IsLoggedIn ? Account.FetchServerCodeAsync(forceRefresh) : Task.FromResult("");
    }

    protected override void Initialize()
    {
        _settings = Core.Config.GetConfigNode<GameServicesConfigNode>();
        if (!_settings.ManualAuthentication)
            LogIn();
    }

    protected override void Deinitialize() { }

    private string? FindBoard(string name) => GameServicesConfigNode.Find(_settings.AndroidLeaderboards, name);

    /// <summary>
    /// Both events can come from one login: after 8 seconds of silence LogInFailed is raised, and a
    /// late yes still raises LogInSuccessful. A late no raises nothing, because the failure has
    /// been told already.
    /// </summary>
    private async Task LogInAsync()
    {
        var answer = Account.SignInAsync();
        var isLate = await Task.WhenAny(answer, Task.Delay(Patience, Game.Current.Clock)) != answer;
        if (isLate)
        {
            Log.Warning("The platform does not say whether the player is signed in.");
            LogInFailed?.Invoke();
        }

        // A late answer still counts.
        var succeeded = await answer;
        Log.InfoFormat("{0} {1} {2}.", nameof(AndroidGameServicesService), nameof(LogIn), succeeded);
        if (succeeded)
            LogInSuccessful?.Invoke();
        else if (!isLate)
            LogInFailed?.Invoke();
    }
}
