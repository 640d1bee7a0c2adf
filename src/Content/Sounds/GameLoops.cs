using Oskel;

namespace Torvik.Content.Sounds;

/// <summary>Music and ambience. Play them with looping settings: they have no seam.</summary>
[Content]
public static class GameLoops
{
    public static OskelSoundAsset CampMusic => Assets.Asset<OskelSoundAsset>(loop => loop.Use(GameMusic.Camp));
    public static OskelSoundAsset NightMusic => Assets.Asset<OskelSoundAsset>(loop => loop.Use(GameMusic.Night));

    public static OskelSoundAsset CaveAmbience => Assets.Asset<OskelSoundAsset>(loop => loop.Use(GameAmbience.Cave));
    public static OskelSoundAsset OfficeAmbience =>
        Assets.Asset<OskelSoundAsset>(loop => loop.Use(GameAmbience.Office));
    public static OskelSoundAsset BoilerAmbience =>
        Assets.Asset<OskelSoundAsset>(loop => loop.Use(GameAmbience.Boilers));
    public static OskelSoundAsset ColdAmbience => Assets.Asset<OskelSoundAsset>(loop => loop.Use(GameAmbience.Cold));
    public static OskelSoundAsset HighAmbience => Assets.Asset<OskelSoundAsset>(loop => loop.Use(GameAmbience.Heights));
    public static OskelSoundAsset TownAmbience => Assets.Asset<OskelSoundAsset>(loop => loop.Use(GameAmbience.Town));
    public static OskelSoundAsset RiverAmbience => Assets.Asset<OskelSoundAsset>(loop => loop.Use(GameAmbience.River));

    /// <summary>At first three villagers play; with every floor that is won another one joins in.</summary>
    public static OskelSoundAsset TownMusic => Assets.Asset<OskelSoundAsset>(loop => loop.Use(GameMusic.Town[0]));

    /// <param name="hall">The hall's number from below, from 0.</param>
    public static OskelSoundAsset GetHallMusic(int hall) =>
        Assets.Asset<OskelSoundAsset>(loop => loop.Use(GameMusic.Halls[hall]), $"HallMusic_{hall}");

    /// <param name="floor">The floor's number from below, from 0.</param>
    public static OskelSoundAsset GetFloorMusic(int floor) =>
        Assets.Asset<OskelSoundAsset>(loop => loop.Use(GameMusic.Floors[floor]), $"FloorMusic_{floor}");

    /// <param name="boss">The boss's name in saves.</param>
    public static OskelSoundAsset GetBossMusic(string boss) =>
        Assets.Asset<OskelSoundAsset>(loop => loop.Use(GameMusic.Bosses[boss]), $"BossMusic_{boss}");

    public static void SetFloorsWon(int floors) => TownMusic.Use(GameMusic.GetTown(floors));

    private static void Use(this OskelSoundAsset loop, ClipRecipe clip)
    {
        loop.ClipAssetReferences = [clip];
        loop.PickerData = OskelClipReferencePickerData.Of<SingleClipReferencePicker>();
    }
}
