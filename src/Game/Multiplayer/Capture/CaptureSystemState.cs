using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>One state of a place that can be taken over.</summary>
public abstract class CaptureSystemState
{
    public CaptureSystemFacade Facade { get; internal set; } = null!;

    public virtual void Enter() { }

    /// <summary>Called in each frame.</summary>
    /// <returns>The next state, or the present one to stay in it.</returns>
    public abstract CaptureSystemStateMachine.State Update();
}

public sealed class InitialCaptureState : CaptureSystemState
{
    public override CaptureSystemStateMachine.State Update() =>
        Facade.IsDefenderSpawned ? CaptureSystemStateMachine.State.Defender : CaptureSystemStateMachine.State.Initial;
}

public sealed class DefenderCaptureState : CaptureSystemState
{
    public override CaptureSystemStateMachine.State Update() =>
        Facade.IsDefenderDefeated
            ? CaptureSystemStateMachine.State.TakingOver
            : CaptureSystemStateMachine.State.Defender;
}

public sealed class TakingOverCaptureState : CaptureSystemState
{
    public override void Enter()
    {
        // A guard who went by himself wasn't beaten, so the place keeps its owner.
        if (Facade.DefenderLastHitSourceObject.OrNull()?.Get<ITeamMember>() is { } victor)
            Facade.RPC_ChangeTeam(victor.Team);
        Facade.LevelUp();
    }

    public override CaptureSystemStateMachine.State Update() =>
        Facade.IsDefenderSpawned
            ? CaptureSystemStateMachine.State.Defender
            : CaptureSystemStateMachine.State.TakingOver;
}
