namespace Torvik.Multiplayer;

/// <summary>Lets a place change its owner. It works only in the game that decides over the place.</summary>
public sealed class CaptureSystemStateMachine : Component
{
    private CaptureSystemState[] _states = [];

    public enum State
    {
        /// <summary>The first guard hasn't come yet.</summary>
        Initial,

        /// <summary>A guard is there.</summary>
        Defender,

        /// <summary>The guard is beaten, and the winner hangs out the washing.</summary>
        TakingOver,
    }

    [Runtime]
    public State Current { get; private set; }

    /// <summary>Goes on from a state, without entering it anew.</summary>
    public void Init(State state = State.Initial)
    {
        _states = [new InitialCaptureState(), new DefenderCaptureState(), new TakingOverCaptureState()];
        foreach (var one in _states)
            one.Facade = Need<CaptureSystemFacade>();
        Current = state;
        Enabled = true;
    }

    protected override void OnCreate() => Enabled = false;

    protected override void OnFrame()
    {
        // A guard who goes because the match is over wasn't beaten.
        if (NetworkMapGameFlow.Instance is { IsOver: true })
            return;
        var next = _states[(int)Current].Update();
        if (next == Current)
            return;

        Current = next;
        _states[(int)next].Enter();
    }
}
