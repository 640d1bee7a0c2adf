using Oskel;
using Torvik.Collectables;
using Torvik.Content.Economy;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Places;

namespace Torvik.Content.Enemies;

/// <summary>Nest eggs that somebody of a camp has with him. Nobody gets one before the camp is won.</summary>
[Content]
public static class CampEggs
{
    private static readonly Color Shine = Color.Hex(0xFFE2A0);

    public static PoolData Pool => Assets.Asset<PoolData>(static pool => pool.Reference = DroppedEgg);

    /// <summary>An egg that somebody has dropped. It goes back to its pool when its sound has been heard.</summary>
    public static GameObject DroppedEgg() => Egg(secondsToVanish: .8f);

    internal static GameObject Egg(float secondsToVanish = 0)
    {
        var middle = Vector3.UnitY;
        var trigger = new SphereCollider
        {
            Radius = 1.2f,
            Centre = middle,
            IsTrigger = true,
        };
        var egg = new CurrencyCollectable
        {
            Trigger = trigger,
            CurrencyNode = Currencies.NestEggs,
            AutoEnable = false,
            CollectEventDelay = secondsToVanish,
        };
        return new("Egg", layer: WorldLayers.Collectables)
        {
            trigger,
            egg,
            new GameObject("Shell", at: middle)
            {
                new MeshRenderer { Model = Prizes.NestEgg },
                new Hovering(),
            },
            new GameObject("Shine", at: middle)
            {
                new Halo { Color = Shine, Radius = 1.6f },
            }.As(out var shine),
            new CombatZoneCollectableBlocker { Collectable = egg, Available = shine },
            GameSounds.Reward.ToObject(out var taken),
            new CollectableSound { Sound = taken },
        };
    }
}
