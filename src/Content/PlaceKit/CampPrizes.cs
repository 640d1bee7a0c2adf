using Oskel;
using Torvik.Caves;
using Torvik.Content.Economy;
using Torvik.Content.Guidance;
using Torvik.Content.Items;
using Torvik.Content.Luck;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.HardMode;
using Torvik.Items;
using Torvik.Lighting;
using Torvik.Luck;
using Torvik.Mining;
using Torvik.Places;

namespace Torvik.Content.PlaceKit;

/// <summary>The prizes for winning a camp, and the time until it can be won again.</summary>
[Content]
public static class CampPrizes
{
    private const float CounterHeight = 2.6f;

    /// <summary>Seconds for which an open chest is still seen.</summary>
    private const float SecondsOpen = 1.6f;
    private const float SecondsToSort = 4;

    /// <summary>The most cards that come out of a chest at once.</summary>
    private const int MostAtOnce = 3;

    /// <summary>The floor of the cave in which the camp is, from 0: cards grow rarer with it.</summary>
    private static int Floor => Math.Max(1, CaveLoader.CurrentSettings?.CaveLevel ?? 1) - 1;

    public static PoolData Counters => Assets.Asset<PoolData>(pool => pool.Reference = Counter);

    /// <param name="isLarge">True for guards and bosses. Their chest shakes the ground, and opens by itself.</param>
    /// <param name="aside">The place of the chest, seen from the middle, if something else is there.</param>
    public static CombatZoneChestReward Chest(bool isLarge = false, Vector3 aside = default) =>
        new()
        {
            Aside = aside,
            ChestPrefab = () => Chest(CardPacks.OfFloor(Floor), isLarge, RarityOf(Floor, isLarge)),
            OpensByItself = isLarge,
            OnPlaced =
            {
                place =>
                {
                    ChunkFeast.Instance?.Celebrate(place, RarityOf(Floor, isLarge).Light());
                    if (isLarge)
                        CameraRig.Main?.Shake(3, .6f);
                },
            },
        };

    public static GameObject SmallChest() => Chest(CardPacks.OfFloor(0), isLarge: false, RarityOf(0, isLarge: false));

    public static GameObject LargeChest() => Chest(CardPacks.OfFloor(0), isLarge: true, RarityOf(0, isLarge: true));

    public static GameObject Counter()
    {
        var counter = new GameObject("Camp Counter");
        counter.Add(TimeSigns.Make(counter.Transform, CounterHeight, out var time));
        counter.Add(new CombatZoneCooldownCounter { Text = time });
        return counter;
    }

    /// <summary>
    /// The rarity of a camp's cards goes up with every fourth floor. Guards are always two ahead, and so are all camps
    /// at the doubled rent.
    /// </summary>
    private static Rarity RarityOf(int floor, bool isLarge) =>
        (Rarity)Math.Min((int)Rarity.Legendary, floor / 4 + 2 * HardModeController.Level + (isLarge ? 2 : 0));

    private static GameObject Chest(InventoryItemCardSet cards, bool isLarge, Rarity rarity)
    {
        var chest = Chest(
            isLarge ? CaveMachines.GoldenChest : CaveMachines.Chest,
            isLarge ? CaveMachines.GoldenChestLid : CaveMachines.ChestLid,
            size: isLarge ? 1.5f : 1.2f,
            cards,
            cardsCount: isLarge ? 6 : 3,
            gems: isLarge ? 10 : 3,
            rarity,
            holdsNewItem: isLarge
        );
        chest.Add(Guide.Prize(chest.GetInChildren<ChestCollectable>()!));
        return chest;
    }

    /// <param name="lid">The chest's lid. Its hinge is at the same place as that of the camps' chests.</param>
    /// <param name="size">The size of a chest; 1 is as large as its model.</param>
    public static GameObject Chest(
        Model body,
        Model lid,
        float size,
        InventoryItemCardSet cards,
        int cardsCount,
        int gems,
        Rarity rarity,
        bool holdsNewItem = false
    )
    {
        var trigger = new SphereCollider { Radius = 1.9f, IsTrigger = true };
        var whole = new GameObject("Camp Chest", size: new(size));
        var effects = whole.WithEffects(rarity);
        var chest = new GameObject("Chest", layer: WorldLayers.Collectables)
        {
            trigger,
            new MeshRenderer { Model = body },
            new ContactShade { Radius = 1.1f },
            new GameObject("Lid", at: CaveMachines.ChestLidPlace) { new MeshRenderer { Model = lid } }.As(
                out var hinge
            ),
            // The light shines from above: the chest comes down through the dark over the lamps.
            new GameObject("Light", at: new(0, 2.4f, 1.2f))
            {
                new PointLight
                {
                    Color = rarity.Light(),
                    Intensity = 2.4f,
                    Range = 6,
                }.As(out var ray),
                new LightManipulator().As(out var light),
            },
            GameSounds.ChestOpens.ToObject(out var opening),
        };
        // A few cards come all at once; of many, players want to see the best come last.
        var isRich = cardsCount > MostAtOnce;
        var secondsOpen = isRich ? SecondsToSort : SecondsOpen;
        chest.Add(
            new ChestCollectable
            {
                Trigger = trigger,
                Dropper = chest.WithLoot(
                    hinge.Transform,
                    ray,
                    isRich ? null : new ChestRewardDropClassicAnimation { Spread = .6f }
                ),
                CardSet = cards,
                CurrencyNode = Currencies.Gems,
                CardsCount = cardsCount,
                Amount = gems,
                HoldsNewItem = holdsNewItem,
                VanishDelay = secondsOpen,
                OnOpened =
                {
                    opening.PlaySound,
                    effects.Open,
                    () => light.Later(secondsOpen, () => light.Toggle(isOn: false)),
                },
            }
        );
        whole.Add(chest);
        return whole;
    }
}
