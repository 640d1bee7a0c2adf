/*
 * Hands the position of the closest detected enemy on through a shared value.
 */
namespace Torvik.Multiplayer;

/// <summary>Chooses the nearest enemy that the bot sees.</summary>
public sealed class FightClosestEnemy : BotActionNode
{
    public required Shared<Vector3> TargetPosition { get; init; }

    protected override TaskResult OnUpdate()
    {
        if (Bot.EnemyDetector.GetClosest() is not { } enemy)
            return TaskResult.Failure;

        var place = enemy.GameObject.Transform.Position;
        // Tested before the write, so a failure leaves the earlier target as it was; no farther
        // enemy is tried instead.
        if (!Movement.IsPathValid(place))
            return TaskResult.Failure;

        TargetPosition.Value = place;
        return TaskResult.Success;
    }
}
