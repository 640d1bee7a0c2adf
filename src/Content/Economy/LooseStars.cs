/*
 * Builds the star that the player collects in the world, and the pool that is set up from it. Its
 * experience goes to LevelNodes.Main.
 */
using Oskel;
using Torvik.Collectables;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Levels;
using Torvik.Places;

namespace Torvik.Content.Economy;

/// <summary>Experience that is thrown to the player like flowers.</summary>
[Content]
public static class LooseStars
{
    public static PoolData Pool => Assets.Asset<PoolData>(static pool => pool.Reference = LooseStar);

    public static GameObject LooseStar()
    {
        // Made ahead of the object because it is used twice: as the collider on the star and as
        // the Trigger that LevelCollectable is given. Both must be the same instance.
        var trigger = new SphereCollider { Radius = 1.4f, IsTrigger = true };
        return new("Loose Star", layer: WorldLayers.Collectables)
        {
            trigger,
            new LevelCollectable
            {
                Trigger = trigger,
                Node = LevelNodes.Main,
                CollectEventDelay = .3f,
            },
            new GameObject("Model", at: new(0, 1, 0), size: new(2))
            {
                new MeshRenderer { Model = Prizes.Star },
                new Hovering(),
                new Halo { Color = Color.Hex(0xB06BFF), Radius = 1 },
            },
            GameSounds.ExperienceTick.ToObject(out var taken),
            new CollectableSound { Sound = taken },
        };
    }
}
