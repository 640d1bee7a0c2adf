using Torvik.Places;

namespace Torvik.Hero.Presence;

/// <summary>Tells in each physics step which material the ground below its object has.</summary>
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
