using Device;

namespace Orlith.GameServices;

/// <summary>Signs the player in to the platform.</summary>
[RequiredServices]
public sealed class AndroidGameServicesService : CoreService, IGameServicesService
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(8);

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
        var answer = Account.SignInAsync();
        var isLate = await Task.WhenAny(answer, Task.Delay(Patience, Game.Current.Clock)) != answer;
        if (isLate)
        {
            Log.Warning("The platform does not say whether the player is signed in.");
            LogInFailed?.Invoke();
        }

        // Better late than never.
        var succeeded = await answer;
        Log.InfoFormat("{0} {1} {2}.", nameof(AndroidGameServicesService), nameof(LogIn), succeeded);
        if (succeeded)
            LogInSuccessful?.Invoke();
        else if (!isLate)
            LogInFailed?.Invoke();
    }
}
