using Torvik.Hero;

namespace Torvik.Strolling;

/// <summary>Succeeds if a living player is within a radius.</summary>
public sealed class PlayerNear : ConditionTask
{
    public required float Radius { get; init; }

    /// <summary>The middle of the circle; null for where its object is at the moment.</summary>
    public Vector3? Place { get; init; }

    protected override TaskResult OnUpdate() =>
        PlayerFacade.Instance is { Health: not { IsDead: true } } player
        && Vectors.FlatDistance(player.Transform.Position, Place ?? Transform.Position) < Radius
            ? TaskResult.Success
            : TaskResult.Failure;
}
