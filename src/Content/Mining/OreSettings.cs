/*
 * Defines the ores as RockSettings assets, each filled by Fill from its models and a few numbers.
 * All lists the thirteen from the cheapest to the dearest, and Everything appends the trophies to
 * them for the backpack and the ore factory. The ores share the single pool definition in Pieces,
 * so whatever tells one from another has to come from its settings.
 */
using Oskel;
using Torvik.Content.Enemies;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Mining;

namespace Torvik.Content.Mining;

/// <summary>The thirteen ores, from the cheapest up: what they are worth and how hard their rocks are.</summary>
[Content]
public static class OreSettings
{
    /// <summary>
    /// The numbers are price, health and hard price, here 2, 20 and 70. All three rise with every
    /// ore down to Lastpenny with 111, 690 and 272; keep that order when you tune one.
    /// </summary>
    public static RockSettings Pennystone => Assets.Asset<RockSettings>(ore => Fill(ore, Ores.Pennystone, 2, 20, 70));
    public static RockSettings Bluebell => Assets.Asset<RockSettings>(ore => Fill(ore, Ores.Bluebell, 3, 34, 75));
    public static RockSettings Plumglass => Assets.Asset<RockSettings>(ore => Fill(ore, Ores.Plumglass, 5, 56, 82));
    public static RockSettings Limewax => Assets.Asset<RockSettings>(ore => Fill(ore, Ores.Limewax, 7, 86, 90));
    public static RockSettings Rosebrick => Assets.Asset<RockSettings>(ore => Fill(ore, Ores.Rosebrick, 10, 125, 100));
    public static RockSettings Emberjam => Assets.Asset<RockSettings>(ore => Fill(ore, Ores.Emberjam, 14, 170, 112));
    public static RockSettings Hushice => Assets.Asset<RockSettings>(ore => Fill(ore, Ores.Hushice, 19, 225, 126));
    public static RockSettings Inkpearl => Assets.Asset<RockSettings>(ore => Fill(ore, Ores.Inkpearl, 26, 290, 142));
    public static RockSettings Sunsalt => Assets.Asset<RockSettings>(ore => Fill(ore, Ores.Sunsalt, 35, 365, 160));
    public static RockSettings Tidelock => Assets.Asset<RockSettings>(ore => Fill(ore, Ores.Tidelock, 45, 415, 182));
    public static RockSettings Ashgold => Assets.Asset<RockSettings>(ore => Fill(ore, Ores.Ashgold, 60, 495, 208));
    /// <summary>
    /// This ore and the next are the only ones that shimmer, which Fill turns into AnimateColor.
    /// </summary>
    public static RockSettings Moonrent =>
        Assets.Asset<RockSettings>(ore => Fill(ore, Ores.Moonrent, 82, 590, 238, isShimmering: true));
    public static RockSettings Lastpenny =>
        Assets.Asset<RockSettings>(ore => Fill(ore, Ores.Lastpenny, 111, 690, 272, isShimmering: true));

    /// <summary>The pieces of all ores. They differ only in their looks.</summary>
    public static PoolData Pieces =>
        Assets.Asset<PoolData>(pool =>
        {
            // The template has a renderer without a model, since one kind of piece serves every
            // ore.
            pool.Reference = OreTemplates.Piece;
            // Pieces that lie in a backpack are out of the pool.
            pool.MaxCapacity = int.MaxValue;
        });

    /// <summary>The kinds of ore of a floor, from 0: its own, then a glimpse of the next two.</summary>
    public static IReadOnlyList<RockSettings> All =>
        [
            Pennystone,
            Bluebell,
            Plumglass,
            Limewax,
            Rosebrick,
            Emberjam,
            Hushice,
            Inkpearl,
            Sunsalt,
            Tidelock,
            Ashgold,
            Moonrent,
            Lastpenny,
        ];

    /// <summary>Everything that a backpack can hold.</summary>
    public static SellableResourcesCollection Everything =>
        Assets.Asset<SellableResourcesCollection>(collection => collection.List = [.. All, .. Trophies.All]);

    /// <param name="health">The health of one rock of a cave.</param>
    internal static void Fill(
        RockSettings ore,
        OreModels models,
        int price,
        int health,
        int hardPrice,
        bool isShimmering = false
    )
    {
        // Backpacks are saved with this name.
        ore.Name = models.Id;
        // The marks on the map look up their icon by this value, so the id of the models must also
        // be the name of an icon.
        ore.Icon = models.Id;
        ore.PoolData = Pieces;
        ore.BasePrice = price;
        // A list with a single entry, so there is one price beyond the base price.
        ore.DifficultyPrice = [hardPrice];
        ore.Health = health;
        ore.OreMesh = models.Piece;
        ore.Color = models.Color;
        // The plain colour, one 12 percent brighter and one 10 percent darker. They derive from
        // the colour of the models, so a new ore needs no shades of its own.
        ore.ColorsVariations = [models.Color, models.Color.Times(1.12f), models.Color.Times(.9f)];
        ore.MinRockColorIntensity = .8f;
        ore.MaxRockColorIntensity = 1.3f;
        ore.MinScale = .92f;
        ore.MaxScale = 1.1f;
        ore.AnimateColor = isShimmering;
        // The id also selects the clips that belong to this ore. Blows get a limit of 2 and
        // collected pieces one of 6.
        ore.StruckSound = MakeSound(OreSounds.Struck, models.Id, limit: 2);
        ore.CollectedSound = MakeSound(OreSounds.Collected, models.Id, limit: 6);
        // Looks and parts keep the order of the models. The place of a part is not copied here;
        // RelicRocks reads it from the models directly.
        ore.Rocks =
        [
            .. models.Rocks.Select(rock => new RockLook(
                rock.Whole,
                rock.Far,
                [.. rock.Parts.Select(part => new RockPartLook(part.Model, part.Bare))]
            )),
        ];
    }

    private static OskelSoundAsset MakeSound(ClipRecipe[] sounds, string ore, int limit) =>
        OskelSoundAsset.New<RandomNonRepetitiveClipReferencePicker>(OreSounds.Of(sounds, ore), limit);
}
