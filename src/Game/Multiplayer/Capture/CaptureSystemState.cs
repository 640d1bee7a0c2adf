using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>What becomes of a place that can be taken over, for as long as it goes on.</summary>
public abstract class CaptureSystemState
{
    public CaptureSystemFacade Facade { get; internal set; } = null!;

    public virtual void Enter() { }

    /// <summary>In each frame.</summary>
    /// <returns>The state that is next; its own to stay.</returns>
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
        // A defender who went by himself wasn't beaten, so the place keeps its owner.
        if (Facade.DefenderLastHitSourceObject.OrNull()?.Get<ITeamMember>() is { } victor)
            Facade.RPC_ChangeTeam(victor.Team);
        Facade.LevelUp();
    }

    public override CaptureSystemStateMachine.State Update() =>
        Facade.IsDefenderSpawned
            ? CaptureSystemStateMachine.State.Defender
            : CaptureSystemStateMachine.State.TakingOver;
}
