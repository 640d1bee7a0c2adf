namespace Torvik.Multiplayer;

/// <summary>Chooses the place where bots wait that have nothing to do.</summary>
public sealed class BotIdleNode : BotActionNode
{
    public required Shared<Vector3> TargetPosition { get; init; }

    protected override TaskResult OnUpdate()
    {
        var home = CoopIdlePosition.Of(Bot)?.Transform.Position ?? Transform.Position;
        TargetPosition.Value = Need<BotAttention>().IsFeared(home) ? Transform.Position : home;
        return TaskResult.Success;
    }
}
