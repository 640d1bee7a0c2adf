/*
 * Defines one badge per floor as an item that can be sold, with its price derived from the ore of
 * the same index. Each property passes Assets.Asset a callback to Fill with a name, an index and a
 * colour; mesh, icon, pool and sound are common to them all.
 */
using Torvik.Content.Floors;
using Torvik.Content.Mining;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Mining;

namespace Torvik.Content.Enemies;

/// <summary>
/// Name badges, which Barnaby buys: in each cave of another colour, and worth eight pieces of its ore.
/// </summary>
[Content]
public static class Trophies
{
    /// <summary>
    /// Multiplies the base price and every difficulty price alike, so a badge keeps its ratio to
    /// the ore at each difficulty.
    /// </summary>
    private const int PiecesOfOre = 8;

    /// <summary>
    /// Evaluated lazily: each pass over it asks the floors for their badges again, in the order of
    /// FloorTraits.All.
    /// </summary>
    public static IEnumerable<TrophySettings> All => FloorTraits.All.Select(static floor => floor.Badge());

    public static TrophySettings RootCellarBadge =>
        Assets.Asset<TrophySettings>(badge => Fill(badge, "root_cellar_badge", 0, 0xC8455A));
    public static TrophySettings PostGalleryBadge =>
        Assets.Asset<TrophySettings>(badge => Fill(badge, "post_gallery_badge", 1, 0xE2603F));
    /// <summary>
    /// The saved name is longer than the property's, so renaming the property must not touch the
    /// string.
    /// </summary>
    public static TrophySettings YardBadge =>
        Assets.Asset<TrophySettings>(badge => Fill(badge, "repossession_yard_badge", 2, 0xD9A441));
    public static TrophySettings DrainsBadge =>
        Assets.Asset<TrophySettings>(badge => Fill(badge, "drains_badge", 3, 0x7FE8C8));
    public static TrophySettings RecordsBadge =>
        Assets.Asset<TrophySettings>(badge => Fill(badge, "records_badge", 4, 0xD8324A));
    public static TrophySettings BoilerFloorBadge =>
        Assets.Asset<TrophySettings>(badge => Fill(badge, "boiler_floor_badge", 5, 0xFF7A2E));
    public static TrophySettings ColdFloorBadge =>
        Assets.Asset<TrophySettings>(badge => Fill(badge, "cold_floor_badge", 6, 0x9FD8FF));
    public static TrophySettings CountingHouseBadge =>
        Assets.Asset<TrophySettings>(badge => Fill(badge, "counting_house_badge", 7, 0xFFD060));
    public static TrophySettings OldCrownBadge =>
        Assets.Asset<TrophySettings>(badge => Fill(badge, "old_crown_badge", 8, 0x2F5FB0));
    public static TrophySettings CisternBadge =>
        Assets.Asset<TrophySettings>(badge => Fill(badge, "cistern_badge", 9, 0x4FB8E8));
    /// <summary>
    /// The highest index in use: OreSettings.All needs at least eleven entries, in the order of
    /// these numbers.
    /// </summary>
    public static TrophySettings PenthouseBadge =>
        Assets.Asset<TrophySettings>(badge => Fill(badge, "penthouse_badge", 10, 0xFF4F7B));

    private static void Fill(TrophySettings badge, string name, int floor, uint color)
    {
        // Throws for an index outside the list, so a badge without an ore does not get as far as a
        // price.
        var ore = OreSettings.All[floor];
        // Backpacks are saved with this name.
        badge.Name = name;
        badge.Icon = "name_badge";
        badge.PoolData = OreSettings.Pieces;
        badge.BasePrice = ore.BasePrice * PiecesOfOre;
        // Builds a new list and leaves the ore's own as it is. Ore prices of 3 and 5 would become
        // 24 and 40.
        badge.DifficultyPrice = [.. ore.DifficultyPrice.Select(static price => price * PiecesOfOre)];
        badge.OreMesh = CampProps.NameBadge;
        badge.Color = Color.Hex(color);
        badge.CollectedSound = GameSounds.ItemLands;
    }
}
