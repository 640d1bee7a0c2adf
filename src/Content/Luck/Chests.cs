using Oskel;
using Torvik.Collectables;
using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Content.Hero;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Shop;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Luck;
using Torvik.Minimap;
using Torvik.Shop;
using Torvik.StandingStill;
using Torvik.States;

namespace Torvik.Content.Luck;

/// <summary>Chests that open for a player who stops in front of them.</summary>
[Content]
public static class Chests
{
    private const int HalfADay = 12 * 60 * 60;

    /// <summary>World units from which the player sees the chest. From then on the map knows it.</summary>
    private const float Sight = 9;

    private static readonly Color Shine = Color.Hex(0xFFD77A);

    public static TimedCondition TownCrateIsFull =>
        Assets.Asset<TimedCondition>(wait => (wait.Id, wait.Seconds) = ("town_crate", HalfADay));

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Window()
    {
        var window = ChestWindow.Build(out var page);
        return new GameObject("Chests") { new ChestPanel { Page = page } }[window];
    }

    /// <summary>A crate in town: players who come by twice a day find something, once the smithy stands.</summary>
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject TownCrate()
    {
        var crate = Make("Town crate", "jam_crate", [DailyWares.FoundCards(3), Gems(5)], refill: TownCrateIsFull);
        crate.Transform.LocalPosition = new(-7.8f, 0, -4.7f);
        crate.Transform.LocalAngles = new(0, 160, 0);
        return new GameObject("Town crate place")
        {
            crate,
            new ShownWhile { Shown = crate, IsSo = static () => Beginning.IsOver },
        };
    }

    /// <summary>A crate that opens for nothing.</summary>
    /// <param name="name">Unique in its cave: it is saved under that name that the chest was opened.</param>
    public static GameObject JamCrate(string name) =>
        Marked(Make(name, "jam_crate", [DailyWares.FoundCards(3), Gems(5)]));

    /// <summary>
    /// A chest that opens for some nest eggs or a film. A released game can be told to take only films.
    /// </summary>
    /// <inheritdoc cref="JamCrate"/>
    public static GameObject Parcel(string name) =>
        Marked(
            Make(
                name,
                "parcel",
                [DailyWares.FoundCards(6), Gems(10)],
                new CurrencyRemoteValue("parcel_price", Currencies.NestEggs, 2) { Least = 0 }.Current
            )
        );

    /// <summary>
    /// A chest that stands in a camp: it stays shut until that is won, and something to drink is packed with it.
    /// </summary>
    /// <inheritdoc cref="JamCrate"/>
    public static GameObject GuardedParcel(string name)
    {
        var parcel = Parcel(name);
        parcel.Add(new CollectableDropper { CollectableAsset = TurboBottles.TurboBottlePool });
        parcel.Add(new AdsChestCollectableDropper());
        var place = parcel.GetInChildren<UiTrigger>(inactive: true)!.GameObject;
        place.Add(new CombatZoneUiTrigger { OutlineFloor = place.Find("Ring") });
        return parcel;
    }

    /// <summary>
    /// A crate that comes down with a thud as soon as it is there, and opens by itself; each time anew.
    /// </summary>
    internal static GameObject FallingCrate()
    {
        var crate = Make("Falling crate", "jam_crate", [DailyWares.FoundCards(3), Gems(5)], comesByItself: true);
        crate.WithEffects(Rarity.Rare);
        return crate;
    }

    private static GameObject Marked(GameObject chest)
    {
        chest.Add(
            new GameObject($"{chest.Name}_mark")
            {
                new SphereCollider { Radius = Sight, IsTrigger = true },
                new MinimapDiscoverIconMarker
                {
                    Discovered = new(Icons.Get(chest.Need<AdsChest>().Kind)),
                    RendersOnTop = true,
                }.As(out var marker),
                new PlayerDetector { Detected = { marker.Discover } },
            }
        );
        return chest;
    }

    private static CurrencyItem Gems(int amount) => new(Currencies.Gems, amount);

    private static GameObject Make(
        string name,
        string kind,
        IReadOnlyList<OfferItem> loot,
        CurrencyValue? price = null,
        TimedCondition? refill = null,
        bool comesByItself = false
    )
    {
        var trigger = new UiTrigger();
        var chest = new GameObject(name)
        {
            new MeshRenderer { Model = price == null ? CaveMachines.Chest : CaveMachines.GoldenChest },
            new BoxCollider { Size = new(1.7f, 1.6f, 1.2f), Centre = new(0, .8f, 0) },
            new ContactShade { Radius = 1.1f },
            new GameObject("Lid", at: CaveMachines.ChestLidPlace)
            {
                new MeshRenderer { Model = price == null ? CaveMachines.ChestLid : CaveMachines.GoldenChestLid },
            }.As(out var lid),
            new GameObject("Ray", at: new(0, 1.2f, 0))
            {
                new PointLight
                {
                    Color = Shine,
                    Intensity = 2.4f,
                    Range = 6,
                }.As(out var ray),
            },
            new GameObject("Full", at: new(0, 1, 0))
            {
                new Halo { Color = Shine, Radius = 1.7f },
            }.As(out var outline),
            StandingPlaces.Make(new(0, 0, 1.9f), radius: 1.5f, trigger),
            GameSounds.ChestOpens.ToObject(out var opens),
            GameSounds.ChestOpens.ToObject(out var creaks, volume: .3f),
        };
        var dropper = chest.WithLoot(lid.Transform, ray);
        dropper.OnOpened.Add(opens.PlaySound);
        chest.Add(
            new AdsChest
            {
                Kind = kind,
                Loot = loot,
                Price = price,
                Film = price == null ? null : Advertisements.Chest,
                Refill = refill,
                IsBossChest = comesByItself,
                IsSaving = !comesByItself,
                Dropper = dropper,
                Trigger = trigger,
                Outline = outline,
                ChestTriggeredEvent = { creaks.PlaySound },
            }
        );
        ParticleSystem[] bursts = [.. Enum.GetValues<Rarity>().Select(ChestEffects.Opening)];
        chest.Add(new GameObject("Bursts")[bursts.Select(static burst => burst.GameObject)]);
        dropper.OnThrown.Add(rarity => bursts[(int)rarity].Play());
        return chest;
    }
}
