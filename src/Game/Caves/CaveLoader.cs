namespace Torvik.Caves;

/// <summary>Loads the player's cave, one at a time, behind the loading page.</summary>
public static class CaveLoader
{
    private static readonly PerGame<CaveLoading> OfGame = new(() => new CaveLoading());

    /// <summary>The loaded cave; null while there is none.</summary>
    public static CaveModel? LoadedCave => OfGame.Value.Cave;

    /// <summary>The cave of the last load.</summary>
    public static CaveLoadSettings? CurrentSettings => OfGame.Value.Settings;

    public static bool IsLoading => OfGame.Value.IsLoading;

    /// <summary>Whether the player can go there without loading, at the present difficulty.</summary>
    public static bool IsThere(CaveLoadSettings cave) => OfGame.Value.IsThere(cave);

    /// <summary>
    /// Loads a cave. One that is already loaded is used again. Of several requests at once the last one counts. After a
    /// failure the player stays where he is.
    /// </summary>
    /// <param name="onLoaded">Called with the cave, before the loading page goes.</param>
    public static void Load(CaveLoadSettings settings, Action<CaveModel>? onLoaded = null) =>
        OfGame.Value.Load(settings, onLoaded);

    /// <summary>Saves the cave and removes it from the world.</summary>
    public static void Unload() => OfGame.Value.Unload();

    /// <summary>Lets the rocks of the next cave know a player who has just come into the game.</summary>
    public static void ReCreateRockDependency() => OfGame.Value.ReCreateRockDependency();
}
