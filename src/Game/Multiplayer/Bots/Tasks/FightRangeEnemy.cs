/*
 * Searches the list that RegisterToRangedEnemies fills for the whole map, so the bot can pick an
 * enemy that its own detector doesn't see.
 */
namespace Torvik.Multiplayer;

/// <summary>Chooses the nearest enemy that shoots at players.</summary>
public sealed class FightRangeEnemy : BotActionNode
{
    public required Shared<Vector3> TargetPosition { get; init; }

    protected override TaskResult OnUpdate()
    {
        if (CoopMapEnemiesStatus.Instance is not { RangedEnemies: { Count: > 0 } enemies })
            return TaskResult.Failure;

        var least = float.PositiveInfinity;
        foreach (var enemy in enemies)
        {
            if (!enemy.Exists())
                continue;

            var distance = Vectors.FlatDistance(enemy.Position, Transform.Position);
            // The distance comes first, so no path is tested for an enemy that can't win: at 9, 12
            // and 5 units, the second is skipped.
            if (distance >= least || !Movement.IsPathValid(enemy.Position))
                continue;

            least = distance;
            TargetPosition.Value = enemy.Position;
        }
        return TaskResult.Success;
    }
}
