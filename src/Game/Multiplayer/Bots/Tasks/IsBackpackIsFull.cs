namespace Torvik.Multiplayer;

/// <summary>Whether it has enough to sell.</summary>
public sealed class IsBackpackIsFull : BotActionNode
{
    /// <summary>0 to 1.</summary>
    public float FullPercent { get; init; } = .75f;

    protected override TaskResult OnUpdate() => Tell(Bot.Backpack.PercentOfCapacity >= FullPercent);
}
