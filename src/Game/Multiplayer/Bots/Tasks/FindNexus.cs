/*
 * Looks up a standing nexus by side: the task itself wants the bot's own, while Engage calls the
 * same lookup for the other side's.
 */
using Torvik.Enemies.Targets;

namespace Torvik.Multiplayer;

/// <summary>Chooses the building that the bot defends.</summary>
public sealed class FindNexus : BotActionNode
{
    public required Shared<Vector3> TargetPosition { get; init; }

    /// <returns>Null if there is none that still stands.</returns>
    public static NexusBuilding? Of(Bot bot, bool isOwn)
    {
        // The last comparison reads as (nexus team == bot team) == isOwn, so false picks a nexus
        // of another side. Without a manager the loop runs over nothing.
        foreach (var nexus in NexusManager.Instance?.Nexuses ?? [])
            if (nexus.Exists() && !nexus.Health.IsDead && nexus.TeamMember.Team == bot.Team == isOwn)
                return nexus;
        return null;
    }

    protected override TaskResult OnUpdate()
    {
        if (Of(Bot, isOwn: true) is not { } nexus)
            return TaskResult.Failure;

        TargetPosition.Value = AggroAggressor.PlaceOf(nexus.Transform, Transform.Position);
        return TaskResult.Success;
    }
}
