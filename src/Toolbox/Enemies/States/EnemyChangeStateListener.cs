namespace Torvik.Enemies.States;

/// <summary>Raises a signal when its enemy comes into a certain state.</summary>
public sealed class EnemyChangeStateListener : EnemyStateBehaviour
{
    public required Enemy.State Awaited { get; init; }

    public override Enemy.State State => Awaited;

    public Signal OnEntered { get; } = [];

    protected override void OnEnter() => OnEntered.Raise();
}
