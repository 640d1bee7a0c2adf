using Device;

namespace Orlith.GameServices;

/// <summary>Signs the player in to the platform.</summary>
[RequiredServices]
public sealed class AndroidGameServicesService : CoreService, IGameServicesService
{
    public event Action? LogInSuccessful;
    public event Action? LogInFailed;

    public bool IsLoggedIn => Account.IsSignedIn;

    public string PlayerID => Account.Id;

    private static PlayerAccount Account => Handset.Current.Account;

    public void LogIn() => LogInAsync().Forget();

    public void ReportAchievement(string name, float percent) => Account.ReportAchievement(name, percent);

    public void ReportScore(int score, string leaderboard) => Account.ReportScore(leaderboard, score);

    public Task<IReadOnlyList<FellowScore>?> GetScoresAsync(string leaderboard) => Account.GetScoresAsync(leaderboard);

    protected override void Initialize()
    {
        if (!Core.Config.GetConfigNode<GameServicesConfigNode>().ManualAuthentication)
            LogIn();
    }

    protected override void Deinitialize() { }

    private async Task LogInAsync()
    {
        var succeeded = await Account.SignInAsync();
        Log.InfoFormat("{0} {1} {2}.", nameof(AndroidGameServicesService), nameof(LogIn), succeeded);
        (succeeded ? LogInSuccessful : LogInFailed)?.Invoke();
    }
}
