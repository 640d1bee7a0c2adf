namespace Torvik.Multiplayer;

/// <summary>1 while it remembers who has struck it last.</summary>
public sealed class RevengeConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) =>
        gameObject.Need<BotAttention>().Offender is null ? 0 : 1;
}
