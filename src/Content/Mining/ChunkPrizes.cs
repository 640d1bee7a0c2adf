/*
 * Builds the things a player can pick up in a cave, either loose or inside a dispenser that stands
 * for a cleared chunk. Pickup makes each prize from a model and a function that turns the trigger
 * into the right collectable; Holder wraps such a prize with filling, sparkles, lantern and
 * camera. InTurn returns a template rather than an object, so nothing is built until it is called.
 * Chunks 0 to 3 give cards, gems, cards and tea, and then the turn starts again.
 */
using Oskel;
using Torvik.Collectables;
using Torvik.Content.Bosses;
using Torvik.Content.Economy;
using Torvik.Content.Items;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Economy;
using Torvik.Items;
using Torvik.Mining;
using Torvik.Places;

namespace Torvik.Content.Mining;

/// <summary>The prizes for clearing a chunk.</summary>
[Content]
public static class ChunkPrizes
{
    /// <summary>
    /// Pickup raises the prize by this height and lowers its trigger by the same amount, so the two
    /// cancel out. The lantern in Holder has the same height as a number of its own, so change both
    /// together.
    /// </summary>
    private const float PrizeHeight = 3.6f;

    private static readonly Color Shine = Color.Hex(0xFFE2A0);

    /// <summary>The prizes of a cave's chunks, in turn.</summary>
    /// <param name="floor">The floor of the cave, from 0: cards grow rarer with it.</param>
    public static Template InTurn(int chunk, int floor) =>
        (chunk % 4) switch
        {
            1 => Gems,
            3 => Tea,
            _ => () => Cards(CardPacks.OfFloor(floor)),
        };

    /// <summary>
    /// Takes no arguments, so it can serve as a template itself. It uses the Cellars pack, while
    /// InTurn picks the pack by floor.
    /// </summary>
    public static GameObject Cards() => Cards(CardPacks.Cellars);

    public static GameObject Gems() =>
        Holder(Color.Hex(0xFF4FB0), Pickup(Prizes.Gem, trigger => Money(trigger, Currencies.Gems, 5)));

    public static GameObject Tea() => Holder(Color.Hex(0x7FBF4A), LooseTea());

    /// <summary>
    /// The pack is captured by the function given to Pickup, because the collectable can only be
    /// made once its trigger exists.
    /// </summary>
    private static GameObject Cards(InventoryItemCardSet pack) =>
        Holder(
            Color.Hex(0x6FB8FF),
            Pickup(Prizes.Cards, trigger => new CardSetCollectable { Trigger = trigger, CardSet = pack })
        );

    private static CurrencyCollectable Money(Collider trigger, CurrencyNode currency, int amount) =>
        new()
        {
            Trigger = trigger,
            CurrencyNode = currency,
            Amount = amount,
        };

    /// <summary>Gems that float where they were hidden.</summary>
    public static GameObject LooseGems(int amount) =>
        Pickup(Prizes.Gem, trigger => Money(trigger, Currencies.Gems, amount));

    /// <summary>A cup of tea that somebody has left.</summary>
    public static GameObject LooseTea() => Pickup(Prizes.Tea, trigger => Money(trigger, Currencies.Tea, 1));

    /// <summary>A key of the Vault.</summary>
    public static GameObject LooseEgg() => Pickup(Prizes.NestEgg, trigger => Money(trigger, Currencies.NestEggs, 1));

    /// <summary>A free level for the pickaxe.</summary>
    public static GameObject LooseWhetstone() =>
        Pickup(
            Prizes.Whetstone,
            static trigger => new UpgradeCollectable { Trigger = trigger, UpgradeNode = Upgrades.Pickaxe }
        );

    /// <summary>A golden pickaxe, which lets the player dig further for a while.</summary>
    public static GameObject GoldenPickaxe() =>
        Pickup(Prizes.GoldenPickaxe, static trigger => new SuperPickaxeBonus { Trigger = trigger });

    /// <summary>A stamp that values all rocks round it anew.</summary>
    /// <param name="ore">The ore of the rocks from then on.</param>
    public static GameObject Revaluation(RockSettings ore)
    {
        // Shared by the rings and by the change of ore, so that the wave ends where the changed
        // rocks end.
        const float Reach = 10;

        // The duration of .9 stays below the VanishDelay of 1 further down; a longer wave would be
        // cut off when the stamp goes.
        var rings = new SpreadingRings
        {
            Reach = Reach,
            Duration = .9f,
            Color = ore.Color,
        };
        // Starts inactive, and the first OnSpread handler switches it on. It must be made before
        // the stamp, whose handler captures it.
        var wave = new GameObject("Wave", at: new(0, -1, 0), active: false) { rings };
        var stamp = Pickup(
            Prizes.Stamp,
            trigger => new ChangeOreInAreaPickup
            {
                Trigger = trigger,
                NewRockSettings = ore,
                TargetChangeAreaRadius = Reach,
                // The wave vanishes with the stamp.
                VanishDelay = 1,
                OnSpread = { () => wave.Active = true, static () => CameraRig.Main?.Shake(1.4f, .4f) },
            }
        );
        // Hung under the stamp only now, since Pickup has to build the stamp first. The handler
        // holds the wave itself, so it does not matter that it was captured before it had a
        // parent.
        stamp.Add(wave);
        return stamp;
    }

    /// <summary>
    /// The function receives the collider because the collectable needs a reference to it, and both
    /// must end up on the same object. Each collectable made here also gets the reward sound, the
    /// glow and a hovering model.
    /// </summary>
    private static GameObject Pickup(Model model, Func<Collider, GenericCollectable> make)
    {
        // The centre is 1 - 3.6 = -2.6 seen from the prize, which itself hangs at 3.6, so the
        // trigger lies 1 above the base and a player on the ground can touch it. Code that moves
        // the prize moves the trigger along with it.
        var trigger = new SphereCollider
        {
            Radius = 2.6f,
            Centre = new(0, 1 - PrizeHeight, 0),
            IsTrigger = true,
        };
        var collectable = make(trigger);
        // Kept in a variable, and beside the model instead of in it, so that the handler below can
        // switch it off by itself.
        var glow = new GameObject("Glow")
        {
            new Halo { Radius = 1.6f, Color = Shine },
            new PointLight
            {
                Color = Shine,
                Intensity = 2.6f,
                Range = 7,
            },
        };
        // A prize that is taken shrinks to nothing, which would leave its light burning there.
        collectable.Collected += _ => glow.Active = false;
        // Only the model is enlarged by 1.3; the trigger and the glow keep the sizes given above.
        return new("Prize", at: new(0, PrizeHeight, 0), layer: WorldLayers.Collectables)
        {
            trigger,
            collectable,
            GameSounds.Reward.ToObject(out var taken),
            new CollectableSound { Sound = taken },
            new GameObject("Model", size: new(1.3f))
            {
                new MeshRenderer { Model = model },
                new Hovering(),
            },
            glow,
        };
    }

    /// <summary>
    /// The prize must carry a GenericCollectable, which Pickup sees to. The holder component comes
    /// last because it uses the variables that the children before it have filled. Lantern, camera
    /// and sparkles are all off at first and are handed to that component.
    /// </summary>
    private static GameObject Holder(Color color, GameObject prize) =>
        new("Chunk Prize")
        {
            new MeshRenderer { Model = Prizes.Dispenser },
            new ContactShade { Radius = .9f },
            new GameObject("Filling", at: Prizes.FillingPlace)
            {
                new MeshRenderer
                {
                    Model = Prizes.Filling,
                    Tint = color,
                    CastsShadow = false,
                },
            }.As(out var filling),
            new GameObject("Sparkles", at: new(0, 2.4f, 0)) { Sparkles(color).As(out var sparkles) },
            // The lantern has no glow of its own: over that of the prize, it would bleach it.
            new GameObject("Lantern", at: new(0, 3.6f, 0), active: false)
            {
                new FixedLight
                {
                    Color = Shine,
                    Intensity = 5,
                    Range = 17,
                },
            }.As(out var lantern),
            new GameObject("Camera", at: new(0, 11.1f, -8.6f), turn: new(47, 0, 0))
            {
                new VirtualCamera { Priority = 50, Enabled = false }.As(out var camera),
            },
            prize,
            new ChunkPrizeHolder
            {
                Filling = filling.Transform,
                Particles = sparkles,
                Lantern = lantern,
                Camera = camera,
                CameraState = ScreenStates.Cutscene,
                Collectable = prize.Need<GenericCollectable>(),
            },
        };

    /// <summary>
    /// Does not play by itself: it goes to the holder component as its Particles. Once started, it
    /// throws 40 sparkles at once and then keeps a steady rate of 14; the negative gravity lets
    /// them rise.
    /// </summary>
    private static ParticleSystem Sparkles(Color color) =>
        new()
        {
            PlaysAtOnce = false,
            Loops = true,
            Rate = 14,
            Bursts = [new(0, 40)],
            Shape = new Ball(.9f),
            Lifetime = (.6f, 1.4f),
            Speed = (.4f, 2.4f),
            Gravity = -1.2f,
            Size = (.04f, .09f),
            Color = color,
            OtherColor = Color.Hex(0xFFF2C0),
            Look = new Puff { Added = 1, Hardness = .6f },
        };
}
