namespace Torvik.Locations;

/// <summary>Loads places that are neither town nor cave, one at a time.</summary>
public static class LocationLoader
{
    private static readonly PerGame<LocationLoading> OfGame = new(static () => new LocationLoading());

    /// <summary>True if a place is loaded and ready for visitors.</summary>
    public static bool IsLoaded => OfGame.Value.IsLoaded;

    public static bool IsLoading => OfGame.Value.IsLoading;

    /// <summary>
    /// Loads a place behind the loading page. One that is already loaded is used again. While one loads, others are
    /// refused. After a failure the player stays where he is.
    /// </summary>
    /// <param name="onLoaded">Called with the place, before the loading page goes.</param>
    /// <param name="onStarted">Called behind the loading page, if the place has to be built first.</param>
    public static void Load(LocationLoadSettings settings, Action<LocationRoot> onLoaded, Action? onStarted = null) =>
        OfGame.Value.Load(settings, onLoaded, onStarted, showPage: true);

    /// <summary>The same for code that covers the picture in another way.</summary>
    public static void LoadWithoutLoadScreen(LocationLoadSettings settings, Action<LocationRoot> onLoaded) =>
        OfGame.Value.Load(settings, onLoaded, onStarted: null, showPage: false);

    /// <summary>Removes the place from the world.</summary>
    public static void Unload() => OfGame.Value.Unload();
}
