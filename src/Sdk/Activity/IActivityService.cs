namespace Orlith;

/// <summary>
/// The time in which something outside the game has the screen, as a page of the system. Code that opens such a thing
/// enters, and leaves when it is closed. The game is back after the last exit.
/// </summary>
[ServiceTypeKey("servicesFacade/servicesConfig/activityModuleType", "Orlith.ActivityService")]
public interface IActivityService : ICoreService
{
    /// <summary>Raised by the first entry and the last exit.</summary>
    event Action<bool>? EnteredChanged;

    bool IsEntered { get; }

    void Enter();

    /// <param name="callback">Called after the last exit, or at once with false if there was no entry.</param>
    /// <returns>False if there was no entry.</returns>
    bool Exit(Action<bool>? callback = null);
}
