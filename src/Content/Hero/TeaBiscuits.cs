using Oskel;
using Torvik.Collectables;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Hero.Healing;
using Torvik.Places;
using static Kits.Shape;

namespace Torvik.Content.Hero;

/// <summary>The biscuits that are left of a tea trolley: a quarter of the player's health.</summary>
[Content]
public static class TeaBiscuits
{
    private const float SignHeight = 2.6f;
    private const float SeenFrom = 22;

    private static readonly Color Shine = Color.Hex(0xFFB8C8);

    public static Model PlateModel { get; } = Modeller.Make(BuildPlate, Shading.Part);
    public static Model BiscuitModel { get; } = Modeller.Make(BuildBiscuit, Shading.Part);

    public static PoolData Biscuits => Assets.Asset<PoolData>(static pool => pool.Reference = TeaBiscuit);

    public static GameObject TeaBiscuit()
    {
        var trigger = new SphereCollider { Radius = 1.4f, IsTrigger = true };
        return new("Tea Biscuit", layer: WorldLayers.Collectables)
        {
            trigger,
            new HealCollectable
            {
                Trigger = trigger,
                PercentHealAmount = 25,
                CollectEventDelay = .8f,
            },
            GameSounds.Reward.ToObject(out var taken),
            new CollectableSound { Sound = taken },
            new GameObject("Model", at: new(0, 1.1f, 0))
            {
                new MeshRenderer { Model = BiscuitModel },
                new Hovering(),
            },
            new GameObject("Shine", at: new(0, 1.1f, 0))
            {
                new Halo { Radius = 1.1f, Color = Shine },
            },
        };
    }

    /// <summary>A plate on which somebody keeps putting biscuits. A hurt player sees them from afar.</summary>
    /// <param name="key">Unique in the game: the time of the next one is saved under it.</param>
    internal static GameObject Plate(string key) =>
        new GameObject("Plate")
        {
            new MeshRenderer { Model = PlateModel },
            new ContactShade { Radius = .7f },
            new CollectableDropper { CollectableAsset = Biscuits, DropAsChild = true }.As(out var biscuits),
            new DelayedCollectableSpawner { DataKey = key },
        }.WithSign(
            "heart",
            SignHeight,
            () => biscuits.DroppedCount > 0 && PlayerFacade.Instance is { Health.IsFull: false },
            SeenFrom
        );

    /// <summary>A plate on a stool with a cloth.</summary>
    private static Geometry BuildPlate()
    {
        var stool = Lathe(9, Paints.Wood, (.24f, 0), (.16f, .1f), (.13f, .3f));
        stool.Add(Lathe(10, Color.Hex(0xF3E6D0), (.36f, .26f), (.34f, .36f), (0, .37f)).Jitter(.05f));
        return stool.Add(
            Lathe(12, Color.Hex(0x8FB8E8), (.12f, .37f), (.26f, .42f), (.24f, .42f), (.1f, .39f)).Gloss(.8f)
        );
    }

    /// <summary>A biscuit: two rounds with jam between them, and a heart of it on top.</summary>
    private static Geometry BuildBiscuit()
    {
        var (dough, jam) = (Color.Hex(0xE8B878), Color.Hex(0xE03A5C));
        var biscuit = Lathe(12, dough, (0, 0), (.3f, 0), (.34f, .05f), (.3f, .1f), (0, .1f));
        biscuit.Add(Lathe(12, jam, (.31f, .09f), (.34f, .12f), (.31f, .15f)));
        biscuit.Add(Lathe(12, dough, (0, .14f), (.3f, .14f), (.34f, .19f), (.3f, .24f), (0, .24f)));
        biscuit.Add(Ball(.13f, .05f, .13f, jam).Glow(.25f).Gloss(.8f), 0, .25f, 0);
        return biscuit.Turn(62, 0, 0);
    }
}
