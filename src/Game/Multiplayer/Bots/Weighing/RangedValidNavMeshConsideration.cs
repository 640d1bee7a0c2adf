namespace Torvik.Multiplayer;

/// <summary>1 when the bot can get at an enemy that shoots.</summary>
public sealed class RangedValidNavMeshConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) =>
        ValidNavMeshConsideration.IsAnyInReach(BotOf(gameObject), ValidNavMeshConsideration.EnemyTypes.Ranged) ? 1 : 0;
}
