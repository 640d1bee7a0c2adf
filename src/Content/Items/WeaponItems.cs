/*
 * Defines the six weapons as items: id, price table, model and the stats they have at a given
 * level. Numbers holds a pair of bounds for what grows with the level and a single number for what
 * does not. The melee weapons use the numbers of their rarity as they are, and the ranged ones
 * pass them through Shooting first. Fill then turns them into InventoryWeaponStats whenever it is
 * asked for a part.
 */
using Torvik.Items;

namespace Torvik.Content.Items;

/// <summary>What the digger fights with. The higher the rarity, the more a blow feels like one.</summary>
[Content]
public static class WeaponItems
{
    /// <summary>Nearly as far as the digger sees enemies.</summary>
    private const float ShotReach = 8;

    /// <summary>
    /// These share their names with the tables in Tiers but hold fighting strength, not prices. For
    /// blows, the best damage of a rarity stays below the least of the next: 3 before 4, 10 before
    /// 15, 40 before 60. Speeds overlap a little.
    /// </summary>
    private static readonly Numbers Common = new(
        Speed: (1, 1.09f),
        Damage: (0, 3),
        Critical: (0, 3),
        Reach: 3.5f,
        KnockBack: 2
    );
    private static readonly Numbers Rare = new(
        Speed: (1.08f, 1.2f),
        Damage: (4, 10),
        Critical: (3, 8),
        Reach: 3.6f,
        KnockBack: 4
    );
    private static readonly Numbers Epic = new(
        Speed: (1.18f, 1.34f),
        Damage: (15, 40),
        Critical: (7, 15),
        Reach: 3.8f,
        KnockBack: 6
    );
    private static readonly Numbers Legendary = new(
        Speed: (1.32f, 1.6f),
        Damage: (60, 150),
        Critical: (12, 25),
        Reach: 4,
        KnockBack: 9
    );

    /// <summary>
    /// The one weapon filled as owned: it starts with one card, which is what the first level
    /// costs, at a price of 0 coins.
    /// </summary>
    public static InventoryItem TinShovel =>
        Assets.Asset<InventoryItem>(item =>
            Fill(item, "tin_shovel", Tiers.Common, WeaponModels.TinShovel, Common, isOwned: true)
        );

    public static InventoryItem FryingPan =>
        Assets.Asset<InventoryItem>(item => Fill(item, "frying_pan", Tiers.Rare, WeaponModels.FryingPan, Rare));

    /// <summary>
    /// Takes speed and knock-back from Rare, but deals 9 to 20 where a rare blow deals 4 to 10, and
    /// reaches 8 instead of 3.6.
    /// </summary>
    public static InventoryItem PeaCannon =>
        Assets.Asset<InventoryItem>(item =>
            Fill(item, "pea_cannon", Tiers.Rare, WeaponModels.PeaCannon, Shooting(Rare, (9, 20)))
        );

    public static InventoryItem Doorbreaker =>
        Assets.Asset<InventoryItem>(item => Fill(item, "doorbreaker", Tiers.Epic, WeaponModels.Doorbreaker, Epic));

    public static InventoryItem Boomstapler =>
        Assets.Asset<InventoryItem>(item =>
            Fill(item, "boomstapler", Tiers.Epic, WeaponModels.Boomstapler, Shooting(Epic, (17, 45)))
        );

    public static InventoryItem TheLastWord =>
        Assets.Asset<InventoryItem>(item =>
            Fill(item, "last_word", Tiers.Legendary, WeaponModels.TheLastWord, Legendary)
        );

    /// <summary>Shots are never lucky hits, but stronger than blows.</summary>
    private static Numbers Shooting(Numbers blows, (float, float) damage) =>
        blows with
        {
            Reach = ShotReach,
            Damage = damage,
            Critical = (0, 0),
        };

    /// <summary>
    /// The lambda reads numbers anew for each part, so speed, damage and critical chance depend on
    /// it while reach and knock-back stay the same at all levels. Critical is written in percent
    /// and divided by 100: 25 becomes .25.
    /// </summary>
    private static void Fill(
        InventoryItem item,
        string id,
        InventoryItemCostTable tier,
        Template model,
        Numbers numbers,
        bool isOwned = false
    ) =>
        item.Fill(
            id,
            tier,
            ItemTypes.Weapon,
            model,
            new InventoryItemUpgradesWeapon { StartingCardsCount = isOwned ? 1 : 0 },
            part => new InventoryWeaponStats
            {
                AttackSpeed = numbers.Speed.At(part),
                AttackDamage = numbers.Damage.WholeAt(part),
                CriticalChance = numbers.Critical.At(part) / 100,
                AttackRange = numbers.Reach,
                KnockBack = numbers.KnockBack,
            }
        );

    private sealed record Numbers(
        (float, float) Speed,
        (float, float) Damage,
        (float, float) Critical,
        float Reach,
        float KnockBack
    );
}
