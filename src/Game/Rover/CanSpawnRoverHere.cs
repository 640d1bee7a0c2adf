using Torvik.Hero;

namespace Torvik.Rover;

/// <summary>Ground on which the rover dares to appear.</summary>
public sealed class CanSpawnRoverHere : PlayerDetectorNoEvents
{
    private static readonly PerGame<Here> OfGame = new(static () => new Here());

    /// <summary>The player is on such ground.</summary>
    public static bool CanSpawn => OfGame.Value.CanSpawn;

    public static event Action? StatusChanged
    {
        add => OfGame.Value.Changed += value;
        remove => OfGame.Value.Changed -= value;
    }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        Tell(true);
    }

    protected override void OnPlayerLostDetection()
    {
        base.OnPlayerLostDetection();
        Tell(false);
    }

    protected override void OnDisable()
    {
        // A cave goes without telling of the player's exit.
        if (IsPlayerDetected)
            Tell(false);
        base.OnDisable();
    }

    private static void Tell(bool isHere)
    {
        OfGame.Value.CanSpawn = isHere;
        OfGame.Value.Changed?.Invoke();
    }

    private sealed class Here
    {
        public bool CanSpawn;
        public Action? Changed;
    }
}
