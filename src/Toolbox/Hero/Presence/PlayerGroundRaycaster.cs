using Torvik.Places;

namespace Torvik.Hero.Presence;

/// <summary>Tells in each physics step what the collider under its object is made of.</summary>
public sealed class PlayerGroundRaycaster : Component
{
    private const float Depth = 15;

    public uint GroundMask { get; init; } = Layers.Mask(WorldLayers.Ground);

    public event Action<PhysicsMaterial>? SurfaceDetected;

    protected override void OnPhysicsStep()
    {
        if (Game.Current.Physics.Ray(Transform.Position, -Vector3.UnitY, Depth, GroundMask) is { } ground)
            SurfaceDetected?.Invoke(ground.Collider.Material);
    }
}
