using Torvik.Caves;
using Torvik.Content.Lighting;
using Torvik.Content.Models;
using Torvik.Content.Places;

namespace Torvik.Content.Caves;

/// <summary>The floors of Mount Arrears that can be visited, from the lowest up.</summary>
[Content]
public static class CaveList
{
    public static CaveLoadSettings RootCellar =>
        Assets.Asset<CaveLoadSettings>(cave =>
        {
            cave.Id = "root_cellar";
            cave.EventId = cave.Id;
            cave.Asset = RootCellarFloor.RootCellarCave;
            cave.LocalizationId = "place_root_cellar";
            cave.ThemeColor = CaveStones.RootCellar.Lamps;
            cave.MinimapRenderSettings = PlaceLooks.Map;
            cave.CaveLevel = 1;
        });

    public static CaveLoadSettings PostGallery =>
        Assets.Asset<CaveLoadSettings>(cave =>
        {
            cave.Id = "post_gallery";
            cave.EventId = cave.Id;
            cave.Asset = PostGalleryFloor.PostGalleryCave;
            cave.LocalizationId = "place_post_gallery";
            cave.ThemeColor = CaveStones.PostGallery.Lamps;
            cave.MinimapRenderSettings = PlaceLooks.Map;
            cave.CaveLevel = 2;
        });

    public static CaveLoadSettings RepossessionYard =>
        Assets.Asset<CaveLoadSettings>(cave =>
        {
            cave.Id = "repossession_yard";
            cave.EventId = cave.Id;
            cave.Asset = RepossessionYardFloor.RepossessionYardCave;
            cave.LocalizationId = "place_repossession_yard";
            cave.ThemeColor = CaveStones.RepossessionYard.Lamps;
            cave.MinimapRenderSettings = PlaceLooks.Map;
            cave.CaveLevel = 3;
        });

    public static CaveLoadSettingsCollection All =>
        Assets.Asset<CaveLoadSettingsCollection>(caves => caves.List = [RootCellar, PostGallery, RepossessionYard]);
}
