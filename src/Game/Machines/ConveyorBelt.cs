using Torvik.Combat.Forces;
using Torvik.Hero;

namespace Torvik.Machines;

/// <summary>Carries along whoever stands on it, the way its front points. One can always walk against it.</summary>
public sealed class ConveyorBelt : TagTrigger
{
    /// <summary>World units a second.</summary>
    public float Speed { get; init; } = 3.2f;

    protected override void OnPhysicsStep()
    {
        if (IsInside && PlayerFacade.Instance is { } player)
            ExternalForceApplier.ApplyOneUseForce(player.GameObject, Transform.Forward * Speed);
    }
}
