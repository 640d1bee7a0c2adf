namespace Orlith.Advertisements;

/// <summary>Keeps a provider's state and passes on every report of it, even one that repeats the last.</summary>
public abstract class StateEventBase : IAdState
{
    public event Action<AdState>? StateChanged;

    public AdState State { get; private set; }

    protected void SetState(AdState state)
    {
        Log.InfoFormat("[Advertisements:{0}] {1} after {2}", GetType().Name, state, State);
        State = state;
        Listeners.Tell(StateChanged, state);
    }

    /// <summary>Sets a state that doesn't concern others.</summary>
    protected void SetStateWithoutNotify(AdState state)
    {
        Log.InfoFormat("[Advertisements:{0}] {1} after {2} [silent state change]", GetType().Name, state, State);
        State = state;
    }
}
