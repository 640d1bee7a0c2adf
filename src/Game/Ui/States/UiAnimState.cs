namespace Torvik.Ui;

/// <summary>A mode of the screen, such as playing, shopping or looking at the map.</summary>
public sealed class UiAnimState : ConfigAsset
{
    public bool IsActive => CompareWith(UiAnimStateMachine.CurrentState);

    /// <summary>Whether two assets are the same mode. Copies of one state are.</summary>
    public bool CompareWith(UiAnimState? other) => other != null && other.Guid == Guid;

    /// <inheritdoc cref="UiAnimStateMachine.ChangeAndRegisterState"/>
    public void ChangeAndRegister() => UiAnimStateMachine.ChangeAndRegisterState(this);

    /// <inheritdoc cref="UiAnimStateMachine.ResetToState"/>
    public void ResetToState() => UiAnimStateMachine.ResetToState(this);

    public void ChangeToPreviousState() => UiAnimStateMachine.SetPreviousState();

    public void LockStateChange() => UiAnimStateMachine.LockStateChange = true;

    public void UnlockStateChange() => UiAnimStateMachine.LockStateChange = false;
}
