namespace Torvik.Enemies.States;

/// <summary>Tells others that its enemy is in another state.</summary>
public sealed class EnemyChangeStateListener : EnemyStateBehaviour
{
    public required Enemy.State Awaited { get; init; }

    public override Enemy.State State => Awaited;

    public Signal OnEntered { get; } = [];

    protected override void OnEnter() => OnEntered.Raise();
}
