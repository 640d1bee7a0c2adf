using Torvik.Places;

namespace Torvik.Combat;

/// <summary>Rolls straight over the floor, until it has come far enough or a wall stops it.</summary>
public sealed class RollStep : Component, IProjectileFireComponent, IProjectileFlyComponent
{
    private static readonly uint Obstacles = Layers.Mask(WorldLayers.Walls, WorldLayers.Rocks);

    private ProjectileBehaviour _projectile = null!;
    private float _wait;

    /// <summary>Seconds for which it turns on the spot at first, so that players see it coming.</summary>
    public float Delay { get; init; }

    public float Speed { get; init; } = 12;
    public float Length { get; init; } = 12;

    /// <summary>Degrees a second by which it turns to its target.</summary>
    public float TurnSpeed { get; init; }

    public void OnFire() => _wait = Delay;

    public void OnMovementUpdate()
    {
        _wait -= Time.Delta;
        if (_wait > 0)
            return;

        if (TurnSpeed > 0 && _projectile.TargetTransform is { } target && target.Exists())
        {
            var wanted = Angles.Look((target.Position - Transform.Position).Flat());
            Transform.Rotation = Angles.Towards(Transform.Rotation, wanted, TurnSpeed * Time.Delta);
        }
        var way = Speed * Time.Delta;
        if (Game.Current.Physics.Ray(Transform.Position, Transform.Forward, way, Obstacles) is null)
            Transform.Position += Transform.Forward * way;
        else
            _projectile.SetHit();
        if (Vectors.FlatDistance(Transform.Position, _projectile.StartPoint) >= Length)
            _projectile.SetHit();
    }

    protected override void OnCreate() => _projectile = Need<ProjectileBehaviour>();
}
