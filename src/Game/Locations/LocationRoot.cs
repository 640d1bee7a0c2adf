namespace Torvik.Locations;

/// <summary>
/// The root of a place that a <see cref="LocationLoader"/> loads. It stays when the player goes, for the next visit.
/// </summary>
public class LocationRoot : Component
{
    /// <summary>The place where visitors arrive.</summary>
    public required Transform EnterPoint { get; init; }

    /// <summary>Sets where the way out leads: back to where the player came from.</summary>
    public void SetExitPoint(Transform exit)
    {
        if (GetInChildren<LocationExitTrigger>(inactive: true) is { } way)
            way.DestinationPoint = exit.Position;
    }

    /// <summary>Gets the place ready for a visit, behind the loading page.</summary>
    public virtual Task Setup() => Task.CompletedTask;
}

/// <summary>The place in the world for such a location.</summary>
public sealed class LocationLoadPoint : MonoSingleton<LocationLoadPoint>;
