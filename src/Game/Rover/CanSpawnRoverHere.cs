using Torvik.Hero;

namespace Torvik.Rover;

/// <summary>Ground on which the rover can appear.</summary>
public sealed class CanSpawnRoverHere : PlayerDetectorNoEvents
{
    private static readonly PerGame<Here> OfGame = new(static () => new Here());

    /// <summary>True if the player is on such ground.</summary>
    public static bool CanSpawn => OfGame.Value.Ground is not null;

    public static event Action? StatusChanged
    {
        add => OfGame.Value.Changed += value;
        remove => OfGame.Value.Changed -= value;
    }

    /// <summary>
    /// Tells whether a place is firm ground. The rover digs his way up, so he can't come through a bridge or anything
    /// else above a chasm.
    /// </summary>
    public Func<Vector3, bool> IsFirm { get; init; } = static _ => true;

    public static bool IsFirmAt(Vector3 place) => OfGame.Value.Ground is { } ground && ground.IsFirm(place);

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        Tell(this);
    }

    protected override void OnPlayerLostDetection()
    {
        base.OnPlayerLostDetection();
        Tell(null);
    }

    protected override void OnDisable()
    {
        // When a cave goes away, nobody tells that the player has left it.
        if (IsPlayerDetected)
            Tell(null);
        base.OnDisable();
    }

    private static void Tell(CanSpawnRoverHere? ground)
    {
        OfGame.Value.Ground = ground;
        OfGame.Value.Changed?.Invoke();
    }

    private sealed class Here
    {
        public CanSpawnRoverHere? Ground;
        public Action? Changed;
    }
}
