using Torvik.Hero;

namespace Torvik.Rover;

/// <summary>Ground on which the rover dares to appear.</summary>
public sealed class CanSpawnRoverHere : PlayerDetectorNoEvents
{
    private static readonly PerGame<Here> OfGame = new(static () => new Here());

    /// <summary>The player is on such ground.</summary>
    public static bool CanSpawn => OfGame.Value.Ground is not null;

    public static event Action? StatusChanged
    {
        add => OfGame.Value.Changed += value;
        remove => OfGame.Value.Changed -= value;
    }

    /// <summary>He digs his way up: not through a bridge, or whatever else hangs over a chasm.</summary>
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
        // A cave goes without telling of the player's exit.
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
