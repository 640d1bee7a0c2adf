using Orlith;
using Orlith.CloudSave;

namespace Velmora;

/// <summary>
/// Saves on the device and, once the cloud is there, in the cloud as well. The two are brought together once a run. If
/// both have changed since they last agreed, the game is asked which side counts.
/// </summary>
public sealed class CloudDataSave : IDataSave
{
    private const string Prefix = "[CloudSaveData]";
    private const float SecondsAtTheEnd = 2;

    private readonly Dictionary<string, object> _properties = [];
    private readonly SyncRecord _record = new();

    /// <summary>
    /// Code that waits for this goes on after <see cref="Replaced"/>. Otherwise it would take the replaced values for
    /// new ones.
    /// </summary>
    private readonly TaskCompletionSource _reconciled = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private ICloudSaveService? _cloud;
    private Task _lastSync = Task.CompletedTask;
    private bool _isReconciling;
    private bool _isEnding;

    /// <summary>Raised after each <see cref="Replacing"/>: the game may go on, with the values of the cloud.</summary>
    public event Action? Replaced;

    /// <summary>
    /// Awaited before values of the cloud replace values that the running game has read. Code that still uses the old
    /// ones has to end here, or it writes them over the new ones.
    /// </summary>
    public Func<Task>? Replacing { get; set; }

    /// <summary>Whether the player can be asked now, and his progress replaced.</summary>
    public Func<bool> IsGoodMoment { get; set; } = static () => true;

    /// <summary>True once the cloud and the device have been brought together.</summary>
    public bool IsReady => _reconciled.Task.IsCompleted;

    public Task Reconciled => _reconciled.Task;

    /// <summary>Asks which side counts. The cloud waits until there is such a question.</summary>
    public SaveMergeResolver? MergeResolver
    {
        get;
        set
        {
            field = value;
            TryReconcile();
        }
    }

    /// <summary>True while the start saves its own bookkeeping. The player is never asked about that.</summary>
    public bool IsStarting { get; set; }

    /// <summary>
    /// False also for what services and scenes save as they end, after the last synchronisation. The player isn't asked
    /// about that either.
    /// </summary>
    private bool IsPlaying => !IsStarting && !_isEnding;

    public IReadOnlyDictionary<string, object> Properties => _properties;

    /// <summary>Gives the device its cloud, which may become ready at any later time.</summary>
    public void Use(ICloudSaveService cloud)
    {
        if (_cloud != null)
            return;

        _cloud = cloud;
        Game.Current.Quitting += SyncAtTheEnd;
        if (Core.MonoBehaviourHost is { } host)
            host.ApplicationFocus += OnFocusChanged;
        cloud.SaveConflicted += OnCloudSaveConflict;
        cloud.Ready += TryReconcile;
        TryReconcile();
    }

    public IDataProperty<T> GetProperty<T>(string key, T initialValue)
    {
        if (_properties.TryGetValue(key, out var known))
            return (IDataProperty<T>)known;

        var property = new CloudDataProperty<T>(this, key, initialValue);
        Add(key, typeof(T), property);
        return property;
    }

    /// <exception cref="InvalidCastException">The key is in use for another property.</exception>
    public CloudTextProperty GetTextProperty(string key)
    {
        if (_properties.TryGetValue(key, out var known))
            return (CloudTextProperty)known;

        var property = new CloudTextProperty(this, key);
        Add(key, typeof(string), property);
        return property;
    }

    public bool HasProperty(string key) => Preferences.Has(key);

    public void DeleteProperty(string key)
    {
        GameLog.Current.Message($"{Prefix} Delete {key}");
        _properties.Remove(key);
        if (!Preferences.Has(key))
            return;

        Preferences.Delete(key);
        _record.NoteChange(key, _record.TypeOf(key) ?? typeof(string), IsPlaying);
    }

    public void ClearAllData()
    {
        var isCloudCleared = _cloud is { IsReady: true };
        if (isCloudCleared)
            _cloud!.Clear();
        _properties.Clear();
        _record.Clear();
        Preferences.DeleteAll();
        _record.HasStartedOver = !isCloudCleared;
    }

    public Task FlushAsync() => SyncAsync();

    /// <summary>The cloud gets the value at the next synchronisation.</summary>
    internal void OnSaved(string key, Type type) => _record.NoteChange(key, type, IsPlaying);

    /// <summary>Notes what has changed, before the device's values are written.</summary>
    internal void SaveRecord() => _record.Save();

    private void Add(string key, Type type, ICloudDataProperty property)
    {
        // A value that did not belong to the cloud before.
        if (Preferences.Has(key) && _record.TypeOf(key) == null)
            _record.NoteChange(key, type, isProgress: false);
        _properties.Add(key, property);
    }

    private void OnFocusChanged(bool hasFocus)
    {
        if (!hasFocus)
            SyncAsync().Forget();
    }

    private void SyncAtTheEnd()
    {
        _isEnding = true;
        if (!Game.Current.Finish(SyncAsync(), SecondsAtTheEnd))
            GameLog.Current.Warning($"{Prefix} The cloud did not answer in time; the next start goes on with it.");
    }

    /// <summary>
    /// Runs one synchronisation after another. Only then it is known at any moment what the cloud may hold.
    /// </summary>
    private Task SyncAsync()
    {
        _record.Save();
        Preferences.Save();
        return _lastSync = _cloud == null ? Task.CompletedTask : SyncAfterAsync(_lastSync, _cloud);
    }

    private async Task SyncAfterAsync(Task last, ICloudSaveService cloud)
    {
        await last.ConfigureAwait(
            ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext
        );
        if (!IsReady)
        {
            GameLog.Current.Message($"{Prefix} Sync skipped - service not ready");
            // The cloud uses this call to connect again.
            if (!cloud.IsReady)
                await cloud.Synchronize();
            return;
        }

        GameLog.Current.Message($"{Prefix} Sync Start");
        foreach (var key in _record.ChangedKeys)
            _record.SendTo(cloud, key);
        _record.BeginSending(cloud);
        var isDone = await cloud.Synchronize();
        if (isDone)
            _record.EndSending();
        GameLog.Current.Message($"{Prefix} Sync {(isDone ? "Success" : "Failed")}");
    }

    /// <summary>
    /// Keeps the server's version, as long as this device has not read what both versions hold. The device has its own
    /// values.
    /// </summary>
    private static void OnCloudSaveConflict(ICloudSaveConflictResolver conflict)
    {
        GameLog.Current.Message($"{Prefix} Cloud blob conflict detected, resolving with remote data");
        conflict.UseRemote(isDone => GameLog.Current.Message($"{Prefix} Conflict resolved. Result: {isDone}"));
    }

    private void TryReconcile()
    {
        if (_isReconciling || _cloud is not { IsReady: true } || MergeResolver == null)
            return;

        _isReconciling = true;
        ReconcileAsync(_cloud).Forget();
    }

    /// <summary>Comes to an end whatever happens, since the start of the game waits for it.</summary>
    private async Task ReconcileAsync(ICloudSaveService cloud)
    {
        var isReplaced = false;
        try
        {
            // The player isn't asked in the middle of a match, or taken out of it.
            await Frames.Until(() => !PlayedValues.Current.IsOn && IsGoodMoment());
            if (_record.HasStartedOver)
                cloud.Clear();
            var source = await ChooseAsync(cloud);
            var name = source ?? SaveMergeSource.Local;
            GameLog.Current.Message($"{Prefix} Reconciling {_record.Keys.Count} properties. Source: {name}");
            isReplaced = new CloudMerge(cloud, _record, source).ChangesDevice;
            if (isReplaced && Replacing != null)
                await Replacing();
            // Code that has ended meanwhile may have saved something more.
            new CloudMerge(cloud, _record, source).Apply();
            foreach (ICloudDataProperty property in _properties.Values)
                property.Reload();
        }
        catch (Exception error)
        {
            GameLog.Current.Error($"{Prefix} The cloud's values could not be taken over: {error}");
        }

        _reconciled.SetResult();
        if (isReplaced)
            Replaced?.Invoke();
        await SyncAsync();
    }

    /// <returns>Null when the cloud is as this device left it.</returns>
    private async Task<SaveMergeSource?> ChooseAsync(ICloudSaveService cloud)
    {
        HashSet<string> keys = [.. cloud.GetAllKeys()];
        if (keys.Count == 0 || _record.IsKnown(cloud))
            return null;
        if (_record.HasFallenBack(cloud))
            return SaveMergeSource.Local;
        if (!_record.HasProgress)
            return SaveMergeSource.Cloud;
        if (!new CloudMerge(cloud, _record, SaveMergeSource.Cloud).ChangesProgress)
            return SaveMergeSource.Cloud;

        GameLog.Current.Message($"{Prefix} Divergent local & cloud saves - asking game to resolve");
        var answer = new TaskCompletionSource<SaveMergeSource>();
        try
        {
            var localKeys = _record.Keys.Where(Preferences.Has).ToArray();
            MergeResolver!(new SaveMergeContext(cloud, keys, localKeys), source => answer.TrySetResult(source));
        }
        catch (Exception error)
        {
            GameLog.Current.Error($"{Prefix} Merge resolver threw, defaulting to Cloud. {error}");
            answer.TrySetResult(SaveMergeSource.Cloud);
        }
        return await answer.Task;
    }
}
