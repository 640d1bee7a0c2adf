using Torvik.Hero;

namespace Torvik.Places;

/// <summary>
/// A volume that tells whether the player is in it. Volumes of the same kind may overlap. They count their visits
/// together.
/// </summary>
public abstract class VisitedPlace : PlayerDetectorNoEvents
{
    private Routine? _entry;

    [Runtime]
    public bool IsIn { get; private set; }

    /// <summary>The visits to all volumes of this kind.</summary>
    private protected abstract Visits OfKind { get; }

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

    /// <summary>Called when the player has entered, before the listeners hear of it.</summary>
    protected virtual void OnEntered() { }

    // It waits a frame, so that the volume that the player leaves for this one comes first.
    private IEnumerator<Wait> EnterNextFrame()
    {
        yield return Wait.Frame;
        IsIn = true;
        OnEntered();
        OfKind.Enter();
    }

    private void Leave()
    {
        _entry?.Stop();
        if (!IsIn)
            return;

        IsIn = false;
        OfKind.Leave();
    }

    private protected sealed class Visits
    {
        private int _count;

        public bool AreAny => _count > 0;

        /// <summary>Raised whenever the player enters or leaves one of the volumes.</summary>
        public event Action? Changed;

        public event Action? Entered;

        public void Enter()
        {
            _count++;
            Changed?.Invoke();
            Entered?.Invoke();
        }

        public void Leave()
        {
            _count--;
            Changed?.Invoke();
        }
    }
}
