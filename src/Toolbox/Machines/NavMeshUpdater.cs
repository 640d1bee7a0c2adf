namespace Torvik.Machines;

/// <summary>
/// Corrects the walkable ground where something large moves, such as a barrier or a platform to walk on. For things
/// that move all the time and are only in the way, use a <see cref="NavObstacle"/>, which costs less.
/// </summary>
public sealed class NavMeshUpdater : Component
{
    private int _rateCounter;
    private Bounds _known;
    private Matrix4x4 _place;

    /// <summary>Frames from one look to the next.</summary>
    public int Rate { get; init; } = 10;

    /// <summary>Half the size of the box that holds the object however it is turned.</summary>
    public required Vector3 Reach { get; init; }

    private Bounds Area => Bounds.Around(Transform.Position, Reach);

    protected override void OnEnable() => (_known, _place, _rateCounter) = (Area, Transform.ToWorld, 0);

    protected override void OnFrame()
    {
        if (++_rateCounter < Rate)
            return;

        _rateCounter = 0;
        if (_place == Transform.ToWorld)
            return;

        foreach (var ground in Game.Current.Scenes.FindAll<NavSurface>())
            if (ground.Bounds.Overlaps(_known.With(Area)))
                ground.Rebuild(_known.With(Area));
        (_known, _place) = (Area, Transform.ToWorld);
    }
}
