using Torvik.Hero;

namespace Torvik.World;

/// <summary>The inside of a cave, or a part of it. Volumes may overlap: the player is in a cave while any holds it.</summary>
public sealed class CaveTrigger : PlayerDetectorNoEvents
{
    private static readonly PerGame<Visits> OfGame = new(() => new Visits());

    private Routine? _entry;

    /// <summary>Whether the player stands in any cave.</summary>
    public static bool IsPlayerInCave => OfGame.Value.Count > 0;

    /// <summary>The light of the cave entered last; kept after the player has left.</summary>
    public static GraphicsSet? CurrentSet => OfGame.Value.Set;

    /// <summary>Raised whenever the player enters or leaves a volume.</summary>
    public static event Action? PlayerLocationChanged
    {
        add => OfGame.Value.Changed += value;
        remove => OfGame.Value.Changed -= value;
    }

    public required GraphicsSet Set { get; set; }

    [Runtime]
    public bool IsIn { get; private set; }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        _entry = Run(EnterNextFrame());
    }

    protected override void OnPlayerLostDetection()
    {
        base.OnPlayerLostDetection();
        Leave();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Leave();
    }

    // The volume that the player leaves for this one sets its light first.
    private IEnumerator<Wait> EnterNextFrame()
    {
        yield return Wait.Frame;
        IsIn = true;
        OfGame.Value.Enter(Set);
        Set.Apply();
    }

    private void Leave()
    {
        _entry?.Stop();
        if (!IsIn)
            return;

        IsIn = false;
        OfGame.Value.Leave();
    }

    private sealed class Visits
    {
        public int Count { get; private set; }
        public GraphicsSet? Set { get; private set; }

        public event Action? Changed;

        public void Enter(GraphicsSet set)
        {
            Set = set;
            Count++;
            Changed?.Invoke();
        }

        public void Leave()
        {
            Count--;
            Changed?.Invoke();
        }
    }
}

/// <summary>Changes the light of whoever enters; leaving changes nothing.</summary>
public sealed class GraphicsChangeVolume : PlayerDetectorNoEvents
{
    public required GraphicsSetSo GraphicsSet { get; set; }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        Run(ApplyNextFrame());
    }

    private IEnumerator<Wait> ApplyNextFrame()
    {
        yield return Wait.Frame;
        GraphicsSet.Set.Apply();
    }
}
