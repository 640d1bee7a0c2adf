/*
 * Builds the wave of linen that runs at the player, and its pool. A trigger on a kinematic body
 * looks for the player's body layer, and EnemyShot carries the whole along.
 */
using Torvik.Combat;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Bosses;

/// <summary>The things that King Ubbo sends through the floor.</summary>
[Content]
public static class UbboShots
{
    /// <summary>
    /// Holds the method, not its result, so LinenWave can name this pool without the two calling
    /// each other in a circle.
    /// </summary>
    public static PoolData LinenWaves => Assets.Asset<PoolData>(pool => pool.Reference = LinenWave);

    public static GameObject LinenWave()
    {
        // Used twice: the visible wave hangs as far below the root as the shot's Height.
        const float Height = 1.2f;

        return new("Linen Wave", layer: WorldLayers.Detectors)
        {
            new BoxCollider { Size = new(3.1f, 2, 1), IsTrigger = true },
            new Rigidbody { Kinematic = true },
            new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer) },
            new GameObject("Wave", at: new(0, -Height, 0), size: new(1.35f))
            {
                new MeshRenderer { Model = UbboThings.Wave },
                UbboEffects.Sweepings(),
            }.As(out var wave),
            new EnemyShot
            {
                Pool = LinenWaves,
                Body = wave,
                Speed = 14,
                Height = Height,
                Lifetime = 1.25f,
            },
        };
    }
}
