namespace Torvik.Multiplayer;

/// <summary>
/// Starts the state machine beside it in the game that decides over the place. If that game is lost, the next one takes
/// over.
/// </summary>
public sealed partial class NetworkCaptureSystemStateMachineRunner : NetworkBehaviour
{
    private CaptureSystemStateMachine _machine = null!;

    [Networked]
    private partial CaptureSystemStateMachine.State State { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _machine = Need<CaptureSystemStateMachine>();
    }

    protected override void Spawned()
    {
        base.Spawned();
        Decide();
    }

    protected override void AuthorityChanged(PlayerRef before)
    {
        base.AuthorityChanged(before);
        Decide();
    }

    protected override void NetworkTick()
    {
        base.NetworkTick();
        State = _machine.Current;
    }

    private void Decide()
    {
        if (HasStateAuthority)
            _machine.Init(State);
        else
            _machine.Enabled = false;
    }
}
