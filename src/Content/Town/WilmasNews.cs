using Oskel;
using Torvik.Collectables;
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Halls;
using Torvik.Content.Honours;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Places;
using Torvik.Town;
using Velmora.Achievements;

namespace Torvik.Content.Town;

/// <summary>
/// Wilma knows everything first. With every floor that is won there is something to know, and gems to throw.
/// </summary>
[Content]
public static class WilmasNews
{
    private const float SignHeight = 4.2f;
    private const float Throw = 2.4f;

    public static PoolData ThrownGems => Assets.Asset<PoolData>(static pool => pool.Reference = ThrownGem);

    /// <summary>
    /// The number of news that Wilma knows: one for each floor, and one for the doubled rent. The last floor has no
    /// door behind it.
    /// </summary>
    private static int Known =>
        CaveList.FloorsWon
        + (DoubleRent.LeaseSigned.IsMet ? 1 : 0)
        + (AchievementsManager.Instance.IsUnlocked(Deeds.BothRents) ? 1 : 0);

    public static GameObject ThrownGem()
    {
        var trigger = new SphereCollider { Radius = 1.4f, IsTrigger = true };
        return new("Thrown Gem", layer: WorldLayers.Collectables)
        {
            trigger,
            new CurrencyCollectable { Trigger = trigger, CurrencyNode = Currencies.Gems },
            new CollectablePoolReturn { Pool = ThrownGems, Delay = .8f },
            new GameObject("Model", at: new(0, 1, 0), size: new(1.1f))
            {
                new MeshRenderer { Model = Prizes.Gem },
                new Hovering(),
                new Halo { Color = Color.Hex(0xFF8AD0), Radius = 1 },
            },
            GameSounds.Reward.ToObject(out var taken, volume: .5f),
            new CollectableSound { Sound = taken },
        };
    }

    public static GameObject WithNewsOfEveryFloor(this GameObject wilma)
    {
        var places = new GameObject("Before her feet");
        // The portal is at her other side.
        foreach (var turn in (float[])[-50, -15, 20, 55, 90])
            places.Add(
                new GameObject("Place", at: Vector3.Transform(new(0, 0, Throw), Angles.About(Vector3.UnitY, turn)))
            );
        var gems = new CurrencyCollectableDropper
        {
            ObjectsPool = ThrownGems,
            DropPoints = [.. places.Transform.Children],
        };
        var news = new FreshNews
        {
            DataKey = "wilma_news",
            News =
            [
                .. Enumerable
                    .Range(1, CaveList.All.List.Count + 1)
                    .Select(static floor => Townsfolk.Line($"talk_wilma_won_{floor}", Voices.Wilma)),
            ],
            Count = static () => Known,
            Beckoning = TownClips.Beckoning,
            Gems = gems,
        };
        wilma.Add(news);
        wilma.Add(places);
        wilma.Add(new GameObject("Purse", at: new(0, 1.6f, .4f)) { gems });
        // Gems on the ground would otherwise lie about in the place of a match, too.
        wilma.Add(new ClearPoolsOnDestroy { PoolsToClear = [ThrownGems] });
        wilma.Add(Celebrations.Confetti(new(0, 3, 0), out var confetti));
        news.OnTold.Add(confetti.Play);
        return wilma.WithSign("news", SignHeight, () => news.IsDue);
    }
}
