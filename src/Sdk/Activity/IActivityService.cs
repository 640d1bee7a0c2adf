namespace Orlith;

/// <summary>
/// The time in which something outside the game has the screen, as a page of the system. Whoever opens such a thing
/// enters and leaves; the game is back when the last one has left.
/// </summary>
[ServiceTypeKey("servicesFacade/servicesConfig/activityModuleType", "Orlith.ActivityService")]
public interface IActivityService : ICoreService
{
    /// <summary>Raised by the first entry and the last exit.</summary>
    event Action<bool>? EnteredChanged;

    bool IsEntered { get; }

    void Enter();

    /// <param name="callback">Called once the last one has left, or at once with false if nobody had entered.</param>
    /// <returns>False if nobody had entered.</returns>
    bool Exit(Action<bool>? callback = null);
}
