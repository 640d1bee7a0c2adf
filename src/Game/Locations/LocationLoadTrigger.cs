using Torvik.Hero;

namespace Torvik.Locations;

/// <summary>The way to a place: a player who walks in here arrives there.</summary>
public class LocationLoadTrigger : TagTrigger
{
    public required LocationLoadSettings LoadSettings { get; init; }

    /// <summary>The end of the way back.</summary>
    public required Transform ExitPoint { get; init; }

    /// <summary>
    /// True if the player gets there by walking in; otherwise other code has to call <see cref="Load"/>, for example a
    /// button.
    /// </summary>
    public bool LoadOnTrigger { get; init; } = true;

    public Signal OnLocationLoaded { get; } = [];

    public void Load() => LocationLoader.Load(LoadSettings, OnLoaded, OnLoadStarted);

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        if (LoadOnTrigger)
            Load();
    }

    /// <summary>Called when the place is about to be built.</summary>
    protected virtual void OnLoadStarted() { }

    /// <summary>Called when the place is loaded: takes the player there.</summary>
    protected virtual void OnLoaded(LocationRoot place)
    {
        OnLocationLoaded.Raise();
        place.SetExitPoint(ExitPoint);
        PlayerFacade.Instance?.Warp(place.EnterPoint.Position);
    }
}
