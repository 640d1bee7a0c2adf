namespace Torvik.Multiplayer;

/// <summary>How full its backpack is, 0 to 1.</summary>
public sealed class BackpackLoadConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) => BotOf(gameObject).Backpack.PercentOfCapacity;
}
