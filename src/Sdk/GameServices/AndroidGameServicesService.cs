using Device;

namespace Orlith.GameServices;

/// <summary>Signs the player in to the platform.</summary>
[RequiredServices]
public sealed class AndroidGameServicesService : CoreService, IGameServicesService
{
    public event Action? LogInSuccessful;
    public event Action? LogInFailed;

    public bool IsLoggedIn => Handset.Current.Account.IsSignedIn;

    public void LogIn() => LogInAsync().Forget();

    protected override void Initialize()
    {
        if (!Core.Config.GetConfigNode<GameServicesConfigNode>().ManualAuthentication)
            LogIn();
    }

    protected override void Deinitialize() { }

    private async Task LogInAsync()
    {
        var succeeded = await Handset.Current.Account.SignInAsync();
        Log.InfoFormat("{0} {1} {2}.", nameof(AndroidGameServicesService), nameof(LogIn), succeeded);
        (succeeded ? LogInSuccessful : LogInFailed)?.Invoke();
    }
}
