namespace Torvik.Multiplayer;

/// <summary>1 when the bot can get at an enemy.</summary>
public sealed class ValidNavMeshConsideration : Consideration
{
    public enum EnemyTypes
    {
        /// <summary>The enemies that the bot sees.</summary>
        All,

        /// <summary>The enemies that shoot at players, wherever they are.</summary>
        Ranged,
    }

    public EnemyTypes EnemyType { get; set; }

    internal static bool IsAnyInReach(Bot bot, EnemyTypes type)
    {
        if (type == EnemyTypes.Ranged)
            return CoopMapEnemiesStatus.Instance?.RangedEnemies.Exists(enemy =>
                    enemy.Exists() && bot.NavMeshMovement.IsPathValid(enemy.Position)
                )
                ?? false;

        var seen = bot.EnemyDetector.AllDetected;
        for (var i = 0; i < seen.Count; i++)
            if (bot.NavMeshMovement.IsPathValid(seen[i].GameObject.Transform.Position))
                return true;
        return false;
    }

    protected override float Calculate(GameObject gameObject) => IsAnyInReach(BotOf(gameObject), EnemyType) ? 1 : 0;
}
