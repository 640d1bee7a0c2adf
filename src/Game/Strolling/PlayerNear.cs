using Torvik.Hero;

namespace Torvik.Strolling;

/// <summary>Whether a living player stands within a radius.</summary>
public sealed class PlayerNear : ConditionTask
{
    public required float Radius { get; init; }

    /// <summary>The middle; null is where its object stands at the moment.</summary>
    public Vector3? Place { get; init; }

    protected override TaskResult OnUpdate() =>
        PlayerFacade.Instance is { Health: not { IsDead: true } } player
        && Vectors.FlatDistance(player.Transform.Position, Place ?? Transform.Position) < Radius
            ? TaskResult.Success
            : TaskResult.Failure;
}
