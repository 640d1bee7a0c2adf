namespace Orlith.Advertisements;

/// <summary>Keeps a provider's state and tells every report of it, also one that repeats the last.</summary>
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

    /// <summary>For a state that concerns nobody else.</summary>
    protected void SetStateWithoutNotify(AdState state)
    {
        Log.InfoFormat("[Advertisements:{0}] {1} after {2} [silent state change]", GetType().Name, state, State);
        State = state;
    }
}
