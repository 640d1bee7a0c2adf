namespace Torvik.Multiplayer;

/// <summary>Says whether enemies stand near the nexus.</summary>
public sealed class IsNexusInDanger : BotActionNode
{
    protected override TaskResult OnUpdate() => Tell(CoopMapEnemiesStatus.Of(Bot) is { IsEnemyNearNexus: true });
}
