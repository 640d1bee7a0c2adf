/*
 * Describes the eleven floors. Each property gives Floor a number, an id and, for the first three,
 * a place; Floor fills in the settings, and All lists them from 1 to 11.
 */
using System.Runtime.CompilerServices;
using Torvik.Caves;
using Torvik.Content.Lighting;
using Torvik.Content.Models;
using Torvik.Content.Places;

namespace Torvik.Content.Caves;

/// <summary>The floors of Mount Arrears. A floor without a place of its own has a door that stays shut.</summary>
[Content]
public static class CaveList
{
    public static CaveLoadSettings RootCellar => Floor(1, "root_cellar", RootCellarFloor.RootCellarCave);
    public static CaveLoadSettings PostGallery => Floor(2, "post_gallery", PostGalleryFloor.PostGalleryCave);
    public static CaveLoadSettings RepossessionYard =>
        Floor(3, "repossession_yard", RepossessionYardFloor.RepossessionYardCave);
    public static CaveLoadSettings Drains => Floor(4, "drains");
    public static CaveLoadSettings Records => Floor(5, "records");
    public static CaveLoadSettings BoilerFloor => Floor(6, "boiler_floor");
    public static CaveLoadSettings ColdFloor => Floor(7, "cold_floor");
    public static CaveLoadSettings CountingHouse => Floor(8, "counting_house");
    public static CaveLoadSettings OldCrown => Floor(9, "old_crown");
    public static CaveLoadSettings Cistern => Floor(10, "cistern");
    public static CaveLoadSettings Penthouse => Floor(11, "penthouse");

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
    /// The compiler fills in the name of the calling property, such as "Drains", so each floor's
    /// asset has a name of its own though all are made by the one call below.
    /// </summary>
    private static CaveLoadSettings Floor(
        int number,
        string id,
        Template? place = null,
        [CallerMemberName] string name = ""
    ) =>
        Assets.Asset<CaveLoadSettings>(
            cave =>
            {
                // One id serves three purposes: "drains" is also the event's id and gives the text
                // key "place_drains", so a new id changes all three.
                cave.Id = id;
                cave.EventId = id;
                cave.LocalizationId = $"place_{id}";
                // Floors count from 1 and the list from 0: floor 11 reads entry 10, so CaveStones
                // needs an entry for every floor.
                cave.ThemeColor = CaveStones.All[number - 1].Lamps;
                cave.MinimapRenderSettings = PlaceLooks.Map;
                cave.CaveLevel = number;
                if (place != null)
                    cave.Asset = place;
            },
            name
        );
}
