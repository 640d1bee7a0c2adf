namespace Torvik.Multiplayer;

/// <summary>Whether enemies stand near what all defend.</summary>
public sealed class IsNexusInDanger : BotActionNode
{
    protected override TaskResult OnUpdate() => Tell(CoopMapEnemiesStatus.Of(Bot) is { IsEnemyNearNexus: true });
}
