namespace Torvik.Caves;

/// <summary>Brings the player's cave into the world, one at a time, behind the loading page.</summary>
public static class CaveLoader
{
    private static readonly PerGame<CaveLoading> OfGame = new(() => new CaveLoading());

    /// <summary>Null while there is none.</summary>
    public static CaveModel? LoadedCave => OfGame.Value.Cave;

    /// <summary>The cave of the last load.</summary>
    public static CaveLoadSettings? CurrentSettings => OfGame.Value.Settings;

    public static bool IsLoading => OfGame.Value.IsLoading;

    /// <summary>Whether the player can go there without a load, at the rent that is due now.</summary>
    public static bool IsThere(CaveLoadSettings cave) => OfGame.Value.IsThere(cave);

    /// <summary>
    /// Shows a cave. One that is there already is used again. Of several requests at once the last one counts. After a
    /// failure the player stays where it is.
    /// </summary>
    /// <param name="onLoaded">Called with the cave, before the loading page goes.</param>
    public static void Load(CaveLoadSettings settings, Action<CaveModel>? onLoaded = null) =>
        OfGame.Value.Load(settings, onLoaded);

    /// <summary>Saves the cave and takes it out of the world.</summary>
    public static void Unload() => OfGame.Value.Unload();
}
