namespace Torvik.Multiplayer;

/// <summary>
/// What is left to dig at the stage that the map is at: 0 for nothing, .5 for a last rock, 1 for more.
/// </summary>
public sealed class StageConsideration : Consideration
{
    private const int Enough = 2;

    public enum Stages
    {
        First,
        Second,
        Third,

        /// <summary>All rocks are dug up.</summary>
        Boss,
    }

    /// <summary>Finds the stage that the map is at. Rocks don't count before their guards have fallen.</summary>
    public static Stages DefineCurrentStage()
    {
        if (CoopMapRocksStatus.Instance is not { IsAllRocksDestroyed: false })
            return Stages.Boss;
        if (CoopMapEnemiesStatus.Instance is not { } enemies)
            return Stages.Third;
        return enemies.IsSecondStageMinibossAlive ? Stages.First
            : enemies.IsThirdStageMinibossAlive ? Stages.Second
            : Stages.Third;
    }

    protected override float Calculate(GameObject gameObject)
    {
        var rocks = CoopMapRocksStatus.Instance;
        var left = DefineCurrentStage() switch
        {
            Stages.First => rocks!.SmallRocks.Count,
            Stages.Second => rocks!.MediumRocks.Count,
            Stages.Third => rocks!.LargeRocks.Count,
            _ => 0,
        };
        return Math.Min(Enough, left) / (float)Enough;
    }
}
