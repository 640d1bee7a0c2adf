namespace Torvik.Locations;

/// <summary>The root of a place that a <see cref="LocationLoader"/> brings. It stays when the player goes, for the next visit.</summary>
public class LocationRoot : Component
{
    /// <summary>Where visitors arrive.</summary>
    public required Transform EnterPoint { get; init; }

    /// <summary>Leads back to where the player came from.</summary>
    public void SetExitPoint(Transform exit)
    {
        if (GetInChildren<LocationExitTrigger>(inactive: true) is { } way)
            way.DestinationPoint = exit.Position;
    }

    /// <summary>Gets it ready for a visit, behind the loading page.</summary>
    public virtual Task Setup() => Task.CompletedTask;
}

/// <summary>Where the loaded place stands.</summary>
public sealed class LocationLoadPoint : MonoSingleton<LocationLoadPoint>;
