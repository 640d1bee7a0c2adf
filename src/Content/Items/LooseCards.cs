/*
 * Builds the card that lies in the world to be picked up, and the pool that takes it as its
 * template. The card starts without an item: its picture is empty and its light is white.
 * InventoryItemCollectable holds the picture, the light, the gleam and the sound, so it has what
 * it needs to dress the card for an item.
 */
using Oskel;
using Torvik.Collectables;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Items;
using Torvik.Places;

namespace Torvik.Content.Items;

/// <summary>Equipment that lies about: its picture hovers in a light of the rarity's colour.</summary>
[Content]
public static class LooseCards
{
    /// <summary>
    /// Shared by the picture and the gleam, so that the motes stay around the picture when the
    /// height changes.
    /// </summary>
    private const float Height = 1.5f;

    public static PoolData Pool => Assets.Asset<PoolData>(static pool => pool.Reference = LooseCard);

    /// <summary>
    /// The parts are made in the order written, and the collectable must come after the picture,
    /// the gleam and its sound, because it uses the variables that these set.
    /// </summary>
    public static GameObject LooseCard()
    {
        // Kept in a variable, as the same collider is both a part of the card and the
        // collectable's Trigger.
        var trigger = new SphereCollider { Radius = 1.6f, IsTrigger = true };
        return new("Loose Card", layer: WorldLayers.Collectables)
        {
            trigger,
            Picture("", Color.White).Out(out SpriteRenderer picture).Out(out Halo shine),
            new GameObject("Gleam", at: new(0, Height, 0)) { Gleam().As(out var gleam) },
            GameSounds.LegendaryPrize.ToObject(out var call, volume: .6f, reach: 30),
            new InventoryItemCollectable
            {
                LegendarySound = call,
                LegendaryParticle = gleam,
                Trigger = trigger,
                Picture = picture,
                Shine = shine,
                CollectEventDelay = .8f,
            },
            GameSounds.Reward.ToObject(out var taken),
            new CollectableSound { Sound = taken },
        };
    }

    /// <summary>
    /// The motes are made for legendary things, but each card carries them. They must not play at
    /// once, or common cards would gleam too.
    /// </summary>
    private static ParticleSystem Gleam()
    {
        var gleam = ChestEffects.Motes(Rarity.Legendary);
        gleam.PlaysAtOnce = false;
        return gleam;
    }

    /// <summary>Hovers at the height of a digger's chest.</summary>
    /// <param name="icon">The icon of the item. It may be empty as long as nobody sees it.</param>
    internal static GameObject Picture(string icon, Color shine) =>
        new("Picture", at: new(0, Height, 0))
        {
            new SpriteRenderer { Size = .75f, Sprite = icon.Length > 0 ? Icons.Get(icon) : null },
            new Halo
            {
                Color = shine,
                Radius = 1.9f,
                Brightness = .5f,
            },
            new Hovering(),
        };
}
