/*
 * Gives each of the eleven floors its load settings as an asset. A property names a zero-based
 * floor number, an id and the template that builds the cave, and Fill writes these, with what it
 * looks up by that number, into the settings. PostGallery calls Fill itself because its settings
 * are of another type. All lists the floors in the order of their numbers, and FloorsWon reads
 * progress from that list.
 */
using System.Runtime.CompilerServices;
using Torvik.Caves;
using Torvik.Content.Enemies;
using Torvik.Content.Lighting;

namespace Torvik.Content.Floors;

/// <summary>The floors of Mount Arrears, from the bottom up.</summary>
[Content]
public static class CaveList
{
    public static CaveLoadSettings RootCellar => Floor(0, "root_cellar", RootCellarFloor.RootCellarCave);

    /// <summary>The second floor in one of two layouts, to find out which one players like best.</summary>
    public static ABCaveLoadSettings PostGallery =>
        Assets.Asset<ABCaveLoadSettings>(static cave =>
        {
            // Fill sets the first layout as the cave's Asset, as on other floors; AbAsset then
            // offers that same layout beside the ring.
            Fill(cave, 1, "post_gallery", PostGalleryFloor.PostGalleryCave);
            cave.AbAsset = [PostGalleryFloor.PostGalleryCave, PostGalleryRing.PostGalleryRingCave];
            cave.CaveVariant = new("cave_02_variant", 0);
        });

    public static CaveLoadSettings RepossessionYard =>
        Floor(2, "repossession_yard", RepossessionYardFloor.RepossessionYardCave);
    public static CaveLoadSettings Drains => Floor(3, "drains", DrainsFloor.DrainsCave);
    public static CaveLoadSettings Records => Floor(4, "records", RecordsFloor.RecordsCave);
    public static CaveLoadSettings BoilerFloor => Floor(5, "boiler_floor", BoilerFloorPlace.BoilerFloorCave);
    public static CaveLoadSettings ColdFloor => Floor(6, "cold_floor", ColdFloorPlace.ColdFloorCave);
    public static CaveLoadSettings CountingHouse => Floor(7, "counting_house", CountingHouseFloor.CountingHouseCave);
    public static CaveLoadSettings OldCrown => Floor(8, "old_crown", OldCrownFloor.OldCrownCave);
    public static CaveLoadSettings Cistern => Floor(9, "cistern", CisternFloor.CisternCave);
    public static CaveLoadSettings Penthouse => Floor(10, "penthouse", PenthouseFloor.PenthouseCave);

    /// <summary>
    /// A floor's place here must equal the number it passes to Fill, and the floor that is open
    /// from the beginning must stay first, since FloorsWon skips index 0.
    /// </summary>
    public static CaveLoadSettingsCollection All =>
        Assets.Asset<CaveLoadSettingsCollection>(caves =>
            caves.List = [
                RootCellar,
                PostGallery,
                RepossessionYard,
                Drains,
                Records,
                BoilerFloor,
                ColdFloor,
                CountingHouse,
                OldCrown,
                Cistern,
                Penthouse,
            ]
        );

    /// <summary>
    /// The number of floors that have been won. With each, the door to the next one opens; the first stands open from
    /// the beginning.
    /// </summary>
    public static int FloorsWon
    {
        get
        {
            var floors = All.List;
            var won = 0;
            // Floor i being unlocked counts as a win on floor i - 1: with floors 1 and 2 unlocked
            // the result is 2. Winning the last floor adds nothing, so the result stays within 0
            // to 10.
            for (var i = 1; i < floors.Count; i++)
                won += floors[i].IsUnlockedInNormal ? 1 : 0;
            return won;
        }
    }

    /// <summary>
    /// The compiler fills in name with the calling property, such as "Drains", and the asset is
    /// made under it. Called through a shared helper, the floors would all pass the helper's name.
    /// </summary>
    private static CaveLoadSettings Floor(int floor, string id, Template place, [CallerMemberName] string name = "") =>
        Assets.Asset<CaveLoadSettings>(cave => Fill(cave, floor, id, place), name);

    private static void Fill(CaveLoadSettings cave, int floor, string id, Template place)
    {
        cave.Id = id;
        cave.EventId = id;
        cave.LocalizationId = $"place_{id}";
        cave.ThemeColor = FloorTraits.All[floor].Stone.Lamps;
        cave.MinimapRenderSettings = PlaceLooks.Map;
        // Counted from 1, as players do.
        cave.CaveLevel = floor + 1;
        cave.HardStaff = StaffNumbers.InHardMode(floor);
        cave.Asset = place;
    }
}
