namespace Orlith.GameServices;

/// <summary>The player's account with the platform, on which saved games, achievements and leaderboards stand.</summary>
[ServiceIdentifyingType]
public interface IGameServicesService : ICoreService
{
    event Action LogInSuccessful;
    event Action LogInFailed;

    bool IsLoggedIn { get; }

    void LogIn();
}
