namespace Engine;

/// <summary>
/// Small values of the running game by key, which last between runs. Changes reach the disk a moment later by
/// themselves, and at once on pause, on quit and by <see cref="Save"/>.
/// </summary>
public static class Preferences
{
    private static readonly PerGame<PreferenceStore> OfGame = new(Open);

    public static PreferenceStore Store => OfGame.Value;

    /// <returns>The other value too if what is stored is of another type.</returns>
    public static int GetInt(string key, int otherwise = 0) => Store.Get(key, otherwise);

    public static float GetFloat(string key, float otherwise = 0) => Store.Get(key, otherwise);

    public static string GetString(string key, string otherwise = "") => Store.Get(key, otherwise);

    /// <summary>A value that is stored as an int. Every number above 0 is true.</summary>
    public static bool GetBool(string key, bool otherwise = false) => GetInt(key, otherwise ? 1 : 0) > 0;

    public static void SetInt(string key, int value) => Store.Set(key, value);

    public static void SetFloat(string key, float value) => Store.Set(key, value);

    public static void SetString(string key, string value) => Store.Set(key, value);

    public static void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    public static bool Has(string key) => Store.Has(key);

    public static void Delete(string key) => Store.Delete(key);

    public static void DeleteAll() => Store.DeleteAll();

    /// <returns>False if the disk refused; the values are then kept and tried again.</returns>
    public static bool Save() => Store.Save();

    /// <summary>
    /// Sets values that must reach the disk together, such as a price and what it bought: it gets all or none of them.
    /// </summary>
    /// <inheritdoc cref="PreferenceStore.Together"/>
    public static bool Together(Action changes, bool waits = true) => Store.Together(changes, waits);

    private static PreferenceStore Open()
    {
        var game = Game.Current;
        var store = new PreferenceStore(Path.Combine(Application.Folders.Persistent, "preferences"), GameLog.Current);
        game.Paused += _ => store.Save();
        game.Quitting += () => store.Save();
        game.Ended += store.Dispose;
        return store;
    }
}
