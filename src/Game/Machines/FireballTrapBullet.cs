using Torvik.Combat;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Machines;

/// <summary>Flies straight on until it meets the player, a wall or the end of its way. Enemies don't stop it.</summary>
public sealed class FireballTrapBullet : Component
{
    private const float Radius = .9f;

    /// <summary>How far it sinks from a high muzzle, for each unit of its way.</summary>
    private const float Sinking = .7f;

    private static readonly uint Obstacles = Layers.Mask(WorldLayers.Walls, WorldLayers.Rocks, WorldLayers.Ground);

    private float _way;
    private float _height;

    /// <summary>The pool that it belongs to.</summary>
    public required PoolData Pool { get; init; }

    /// <summary>The pool of an explosion where it ends. Its object goes back there by itself.</summary>
    public required PoolData ExplosionPool { get; init; }

    /// <summary>The part of the full health that it takes.</summary>
    public float DamagePercent { get; init; } = .025f;

    public float Speed { get; init; } = 5;

    /// <param name="height">The height at which it flies on, in the world.</param>
    public void Fire(float range, float height) => (_way, _height) = (range, height);

    protected override void OnFrame()
    {
        var step = Speed * Time.Delta;
        _way -= step;
        if (_way <= 0 || Game.Current.Physics.Ray(Transform.Position, Transform.Forward, step, Obstacles) is not null)
        {
            Clear();
            return;
        }
        var place = Transform.Position + Transform.Forward * step;
        Transform.Position = place with { Y = Numbers.MoveTowards(place.Y, _height, Sinking * step) };
        if (PlayerFacade.Instance is not { } player || !Touches(player.Transform.Position))
            return;

        player.GameObject.Hit(new HitInfo { Amount = player.Health.PartOf(DamagePercent), Source = GameObject });
        Clear();
    }

    private bool Touches(Vector3 feet) =>
        Vectors.FlatDistance(feet, Transform.Position) < Radius && MathF.Abs(feet.Y + 1 - Transform.Position.Y) < 2;

    private void Clear()
    {
        Pools.Get(ExplosionPool, at: Transform.Position);
        Pools.TryReturn(Pool, GameObject);
    }
}
