using Torvik.Hero;

namespace Torvik.Locations;

/// <summary>The way to a place: whoever walks in here arrives there.</summary>
public class LocationLoadTrigger : TagTrigger
{
    public required LocationLoadSettings LoadSettings { get; init; }

    /// <summary>Where the way back ends.</summary>
    public required Transform ExitPoint { get; init; }

    /// <summary>Otherwise something else has to <see cref="Load"/> it, such as a button.</summary>
    public bool LoadOnTrigger { get; init; } = true;

    public Signal OnLocationLoaded { get; } = [];

    public void Load() => LocationLoader.Load(LoadSettings, OnLoaded, OnLoadStarted);

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        if (LoadOnTrigger)
            Load();
    }

    /// <summary>The place is about to be built.</summary>
    protected virtual void OnLoadStarted() { }

    /// <summary>Brings the player in.</summary>
    protected virtual void OnLoaded(LocationRoot place)
    {
        OnLocationLoaded.Raise();
        place.SetExitPoint(ExitPoint);
        PlayerFacade.Instance?.Warp(place.EnterPoint.Position);
    }
}
