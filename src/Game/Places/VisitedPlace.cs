using Torvik.Hero;

namespace Torvik.Places;

/// <summary>
/// A volume that tells whether the player is there. It counts together with others of its kind, which may overlap it.
/// </summary>
public abstract class VisitedPlace : PlayerDetectorNoEvents
{
    private Routine? _entry;

    [Runtime]
    public bool IsIn { get; private set; }

    /// <summary>To all volumes of the kind.</summary>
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

    /// <summary>The player is there, and others are about to hear of it.</summary>
    protected virtual void OnEntered() { }

    // The volume that the player leaves for this one has its say first.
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

        /// <summary>At every entry and exit.</summary>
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
