using Torvik.Combat.Forces;
using Torvik.Hero;

namespace Torvik.Machines;

/// <summary>Carries a player who stands on it in the direction of its front. He can always walk against it.</summary>
public sealed class ConveyorBelt : Component
{
    private const float Height = 1.5f;

    /// <summary>World units a second.</summary>
    public float Speed { get; init; } = 3.2f;

    public required float Width { get; init; }

    /// <summary>The length along its front; the object is in its middle.</summary>
    public required float Length { get; init; }

    protected override void OnPhysicsStep()
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        var place = Vector3.Abs(Transform.ToLocalPoint(player.Transform.Position));
        if (place.X < Width / 2 && place.Z < Length / 2 && place.Y < Height)
            ExternalForceApplier.ApplyOneUseForce(player.GameObject, Transform.Forward * Speed);
    }
}
