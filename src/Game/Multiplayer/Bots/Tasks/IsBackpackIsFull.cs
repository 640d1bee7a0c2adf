namespace Torvik.Multiplayer;

/// <summary>Says whether the bot has enough ore to sell.</summary>
public sealed class IsBackpackIsFull : BotActionNode
{
    /// <summary>The part of the backpack that has to be full, from 0 to 1.</summary>
    public float FullPercent { get; init; } = .75f;

    protected override TaskResult OnUpdate() => Tell(Bot.Backpack.PercentOfCapacity >= FullPercent);
}
