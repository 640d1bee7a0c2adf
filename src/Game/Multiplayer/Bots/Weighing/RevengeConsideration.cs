namespace Torvik.Multiplayer;

/// <summary>1 while the bot remembers its last attacker.</summary>
public sealed class RevengeConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) =>
        gameObject.Need<BotAttention>().Offender is null ? 0 : 1;
}
