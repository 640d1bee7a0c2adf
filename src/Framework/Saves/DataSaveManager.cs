namespace Velmora;

/// <summary>All progress goes through here: to the cloud with a copy on the device, or to the device alone.</summary>
public sealed class DataSaveManager
{
    /// <summary>Seconds for which the end of the game waits for a cloud that does not answer.</summary>
    private const float SecondsForCloud = 5;

    private static readonly PerGame<DataSaveManager> OfGame = new(() => new DataSaveManager());

    private readonly LocalDataSave _localSave = new();
    private readonly Dictionary<string, bool> _keyRouting = [];

    private DataSaveManager() { }

    public static DataSaveManager Instance => OfGame.Value;

    /// <summary>For each key, whether its latest request kept it on the device.</summary>
    public IReadOnlyDictionary<string, bool> KeyRouting => _keyRouting;

    /// <summary>Saves all values that are not for the device alone.</summary>
    public CloudDataSave CloudSave { get; } = new();

    public bool IsReady => CloudSave.IsReady;

    /// <summary>Done once the cloud and this device have been brought together.</summary>
    public Task Reconciled => CloudSave.Reconciled;

    /// <summary>Asks the player which side counts when both have gone on.</summary>
    public SaveMergeResolver? MergeResolver
    {
        get => CloudSave.MergeResolver;
        set => CloudSave.MergeResolver = value;
    }

    /// <summary>
    /// The property of each requested key. If a key has one on the device and one in the cloud, it is that of the
    /// cloud.
    /// </summary>
    public IReadOnlyDictionary<string, object> Properties =>
        CloudSave.Properties.UnionBy(_localSave.Properties, static property => property.Key).ToDictionary();

    /// <param name="initialValue">The value while nothing is saved. The first request's value stays.</param>
    public IDataProperty<T> GetProperty<T>(string key, T initialValue, bool localOnly = false) =>
        Route(key, localOnly).GetProperty(key, initialValue);

    /// <summary>A time in UTC. One that was never saved is in the year 1.</summary>
    public IDataProperty<DateTime> GetDateTimeProperty(string key, bool localOnly = false) =>
        GetProperty(key, DateTime.MinValue, localOnly);

    /// <summary>The property of a long text that changes again and again.</summary>
    public CloudTextProperty GetTextProperty(string key)
    {
        Route(key, localOnly: false);
        return CloudSave.GetTextProperty(key);
    }

    public bool HasProperty(string key, bool localOnly = false) =>
        Route(key, localOnly).HasProperty(key) || PlayedValues.Current.IsKnown(key);

    public void DeleteProperty(string key, bool localOnly = false)
    {
        if (PlayedValues.Current.Has(key))
            PlayedValues.Current.Forget(key);
        else
            Route(key, localOnly).DeleteProperty(key);
    }

    public void ClearAllData()
    {
        GameLog.Current.Message("[DataSaveManager] Delete All Data");
        _localSave.ClearAllData();
        CloudSave.ClearAllData();
    }

    public Task FlushAsync() => CloudSave.FlushAsync();

    /// <summary>
    /// Deletes all progress and ends the game. Values that the scene still saves while it ends are left out.
    /// </summary>
    public async Task ClearAllDataAndQuit()
    {
        ClearAllData();
        Preferences.Save();
        Preferences.Store.Freeze();
        await Task.WhenAny(FlushAsync(), Frames.RealSeconds(SecondsForCloud));
        Application.Quit();
    }

    /// <summary>
    /// Changes values that must be saved together, such as a price and what it bought. If the program is killed, either
    /// all of the changes are saved or none.
    /// </summary>
    /// <param name="waits">
    /// True if they are on the device when the call returns. Changes that come many times in a row should not hold up a
    /// frame each time.
    /// </param>
    public void Together(Action changes, bool waits = true) =>
        Preferences.Together(
            () =>
            {
                changes();
                CloudSave.SaveRecord();
            },
            waits
        );

    /// <summary>
    /// Does the same as <see cref="Together"/>, but it also counts while the player's progress must not be touched. For
    /// a prize that he takes home, and for purchases.
    /// </summary>
    public void InEarnest(Action changes) => PlayedValues.Current.InEarnest(() => Together(changes));

    private IDataSave Route(string key, bool localOnly)
    {
        if (_keyRouting.TryGetValue(key, out var registered) && registered != localOnly)
            GameLog.Current.Error(
                $"[DataSaveManager] Key '{key}' routing conflict: registered as {NameOf(registered)}, requested as {NameOf(localOnly)}"
            );
        _keyRouting[key] = localOnly;
        return localOnly ? _localSave : CloudSave;
    }

    private static string NameOf(bool localOnly) => localOnly ? "local" : "cloud";
}
