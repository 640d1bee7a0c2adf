/*
 * Holds the player's values in a dictionary that is filled from one saved game and written back to
 * it as a whole. A sign-in queues ConnectAsync, which fetches, opens and reads the game; only then
 * is the service ready, and until then reads give defaults and changes are dropped with a warning.
 * Synchronize opens the game again, compares its version with the last one known and commits the
 * cache only if they match. Requests run through one queue, and conflicts found while opening go
 * to the SaveConflicted handlers or wait for one.
 */
using Device;
using Orlith.GameServices;

namespace Orlith.CloudSave;

/// <summary>
/// Keeps the values of the cloud in memory and stores all of them as one saved game of the platform. A step that fails
/// is tried again when the player signs in or the next synchronisation is due.
/// </summary>
[RequiredServices]
[InitializeAfterServices(typeof(IGameServicesService))]
public sealed class AndroidCloudSaveService : CoreService, ICloudSaveService
{
    private const string Name = nameof(AndroidCloudSaveService);

    /// <summary>The longest wait for a request. It may wait for the player, who chooses between two versions.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(3);

    private readonly Dictionary<string, object> _cache = [];
    private ICloudSaveConflictResolver? _pendingConflict;
    private Action<ICloudSaveConflictResolver>? _saveConflicted;
    /// <summary>
    /// The end of the queue. It starts as a finished task so that the first request needs no
    /// special case.
    /// </summary>
    private Task<bool> _lastRequest = Task.FromResult(true);
    private string _knownVersion = "";
    private bool _hasSucceeded;
    private bool _hasOwnWon;

    public event Action? WillInitialize;
    public event Action? InitializationSucceeded;
    public event Action? InitializationFailed;
    public event Action? WillDeinitialize;
    public event Action? Deinitialized;
    public event Action? Ready;

    public event Action<ICloudSaveConflictResolver> SaveConflicted
    {
        add
        {
            _saveConflicted += value;
            var pending = _pendingConflict;
            // Cleared before the handler runs, so that a later subscriber doesn't get the same
            // conflict again.
            _pendingConflict = null;
            if (pending != null)
                value(pending);
        }
        remove => _saveConflicted -= value;
    }

    public bool IsReady { get; private set; }

    public bool IsCloudAvailable => IsInitialized && IsReady;

    public bool HasFailed { get; private set; }

    private static ISavedGames SavedGames => Handset.Current.SavedGames;

    public void SetBytes(string key, byte[] value) => Set(key, value);

    public void SetString(string key, string value) => Set(key, value);

    public void SetInt(string key, int value) => Set(key, value);

    public void SetFloat(string key, float value) => Set(key, value);

    public byte[] GetBytes(string key) => Get<byte[]>(key, []);

    public string GetString(string key, string defaultValue) => Get(key, defaultValue);

    public int GetInt(string key, int defaultValue) => Get(key, defaultValue);

    public float GetFloat(string key, float defaultValue) => Get(key, defaultValue);

    /// <summary>
    /// Gives the live keys of the cache, not a copy, so adding a key during the enumeration makes
    /// it throw.
    /// </summary>
    public IEnumerable<string> GetAllKeys() => CanUse(nameof(GetAllKeys)) ? _cache.Keys : [];

    public void RemoveKey(string key)
    {
        if (CanUse(nameof(RemoveKey)))
            _cache.Remove(key);
    }

    public void Clear()
    {
        if (CanUse(nameof(Clear)))
            _cache.Clear();
    }

    public async Task<bool> Synchronize()
    {
        if (IsReady)
            return await Queue(WriteAsync);

        // Called only for its warning. The result is false even if the connection now succeeds,
        // because nothing was written.
        CanUse(nameof(Synchronize));
        if (SignedIn)
            await Queue(ConnectAsync);
        return false;
    }

    protected override void Initialize()
    {
        WillInitialize?.Invoke();
        if (Core.GetService<IGameServicesService>() is not { } account)
        {
            Fail("Initialize", "There are no game services.");
            return;
        }

        // The events tell only of later logins, so one that has already happened is handled by the
        // check of IsLoggedIn below.
        account.LogInSuccessful += OnLoggedIn;
        account.LogInFailed += OnLogInFailed;
        // A player who signs in by hand does so at any time, or never.
        if (Core.Config.GetConfigNode<GameServicesConfigNode>().ManualAuthentication)
            SucceedOnce();
        if (account.IsLoggedIn)
            OnLoggedIn();
        else
            Log.InfoFormat("{0} :: {1} :: Waiting for Game Services login.", Name, "GetSavedGamesClient");
    }

    protected override void Deinitialize()
    {
        WillDeinitialize?.Invoke();
        if (Core.GetService<IGameServicesService>() is { } account)
        {
            account.LogInSuccessful -= OnLoggedIn;
            account.LogInFailed -= OnLogInFailed;
        }
        Log.InfoFormat("{0} deinitialized.", Name);
        Deinitialized?.Invoke();
    }

    /// <summary>
    /// Reached both from the setup for manual sign-in and from the first connection, so the flag
    /// keeps the event from being raised twice.
    /// </summary>
    private void SucceedOnce()
    {
        if (!_hasSucceeded)
            InitializationSucceeded?.Invoke();
        _hasSucceeded = true;
    }

    private static bool SignedIn => Core.GetService<IGameServicesService>()?.IsLoggedIn == true;

    private void OnLoggedIn() => Queue(ConnectAsync).Forget();

    private void OnLogInFailed()
    {
        Log.Error("Google Play Games login failed, cannot connect to cloud services.");
        InitializationFailed?.Invoke();
    }

    /// <summary>Makes one request after another: the platform can only handle one of a kind at a time.</summary>
    private Task<bool> Queue(Func<Task<bool>> request) => _lastRequest = AfterAsync(_lastRequest, request);

    private static async Task<bool> AfterAsync(Task<bool> earlier, Func<Task<bool>> request)
    {
        // This can't throw: the first task is finished and each later one comes from this method,
        // which turns errors into false. So one failed request doesn't stop those behind it.
        await earlier;
        try
        {
            // After three minutes WaitAsync throws a TimeoutException, which becomes false like
            // other errors, so that the queue moves on.
            return await request().WaitAsync(Patience, Game.Current.Clock);
        }
        catch (Exception error)
        {
            return Fail("Synchronize", error.Message);
        }
    }

    private async Task<bool> ConnectAsync()
    {
        // Several sign-ins may have queued a connection. Reading again would replace changes in
        // the cache that are not yet in the cloud.
        if (IsReady)
            return true;

        HasFailed = false;
        try
        {
            var status = await SavedGames.FetchAsync();
            // A failed fetch is only logged; whether the connection works is decided by opening
            // and reading.
            Report("OnFetchedStates", status, "Cannot fetch save states");
            IsReady = await OpenAsync() is { } game && await ReadAsync(game);
        }
        finally
        {
            // Stands in the finally block so that an exception on the way counts as a failure too.
            HasFailed = !IsReady;
        }
        if (!IsReady)
            return false;

        SucceedOnce();
        // Raised after IsReady is set, so handlers can use the values at once. The check at the
        // top keeps it from coming twice.
        Ready?.Invoke();
        return true;
    }

    private async Task<SavedGame?> OpenAsync()
    {
        var (status, game) = await SavedGames.OpenAsync(CloudSaveUtility.SaveProfile, OnConflict);
        Report("OnOpened", status, "Failed to load saved state");
        return game;
    }

    private async Task<bool> ReadAsync(SavedGame game)
    {
        var (status, data) = await SavedGames.ReadAsync(game);
        if (!Report("OnDataLoaded", status, "Data could not be loaded"))
            return false;

        if (data.Length == 0)
            Log.WarningFormat("{0} :: {1} :: No saved data.", Name, "OnDataLoaded");
        // Parsed before the cache is touched, so damaged data leaves the cache and the known
        // version as they were.
        if (!TryParse(data, out var values))
            return false;

        _cache.Clear();
        foreach (var (key, value) in values)
            _cache.Add(key, value);
        _knownVersion = game.Version;
        return true;
    }

    /// <summary>
    /// Reads the saved game. One that can't be read stays untouched in the cloud: the service is not ready, so nothing
    /// is written over it.
    /// </summary>
    private static bool TryParse(byte[] data, out Dictionary<string, object> values)
    {
        values = [];
        try
        {
            if (data.Length > 0)
                values = CloudSaveUtility.ParseCompressedCloudData(data);
            return true;
        }
        catch (InvalidDataException error)
        {
            return Fail("OnDataLoaded", $"The saved game is damaged and stays as it is. {error.Message}");
        }
    }

    private async Task<bool> WriteAsync()
    {
        // Cleared before opening, because a conflict is reported during OpenAsync and its answer
        // sets the flag.
        _hasOwnWon = false;
        if (await OpenAsync() is not { } game)
            return false;
        // If this device's own version won, it is what the device has written last, under a new name.
        if (_hasOwnWon)
            _knownVersion = game.Version;
        // Suppose the cache was read from version "a" and another device has since written "b":
        // the versions differ, nothing is committed, and the cache keeps its values. Since
        // _knownVersion stays "a" and a ready service doesn't read again, later calls end here
        // too, unless this device wins a conflict.
        if (game.Version != _knownVersion)
            return Fail("Synchronize", "Another device has written in the meantime, which counts at the next start.");

        var (status, written) = await SavedGames.CommitAsync(game, CloudSaveUtility.CompressCloudCache(_cache));
        if (!Report("OnSavedGameWritten", status, "Data failed to save") || written == null)
            return false;

        // The next write compares with the version just written, so it doesn't take its own for
        // another device's.
        _knownVersion = written.Version;
        return true;
    }

    private void OnConflict(SavedGameConflict conflict)
    {
        var resolver = new AndroidCloudSaveConflictResolver(conflict, OnConflictResolved);
        if (_saveConflicted != null)
        {
            _saveConflicted(resolver);
            return;
        }
        _pendingConflict = resolver;
        Log.WarningFormat(
            "{0} :: {1} :: SaveConflicted event not subscribed yet. Saving conflicted state.",
            Name,
            "OnConflict"
        );
    }

    private void OnConflictResolved(AndroidCloudSaveConflictResult result)
    {
        // Remote and Error both clear the flag, so the version check in WriteAsync applies in
        // full.
        _hasOwnWon = result == AndroidCloudSaveConflictResult.Local;
        if (result == AndroidCloudSaveConflictResult.Error)
            Fail("OnConflictResolved", "Conflict error.");
    }

    private void Set(string key, object value)
    {
        if (CanUse("SetValue"))
            _cache[key] = value;
    }

    /// <summary>
    /// A missing key gives the default silently; a value of another type gives it with an error in
    /// the log.
    /// </summary>
    private T Get<T>(string key, T defaultValue)
    {
        if (!CanUse("TryGetValue") || !_cache.TryGetValue(key, out var value))
            return defaultValue;
        // The form of older games has one kind of number, so 1.0 comes back as 1.
        if (value is int whole && defaultValue is float)
            value = (float)whole;
        if (value is T typed)
            return typed;

        Log.ErrorFormat("{0} :: {1} :: Cannot cast value of {2} to {3}.", Name, "TryGetValue", key, typeof(T).Name);
        return defaultValue;
    }

    private bool CanUse(string step)
    {
        if (!IsReady)
            Log.WarningFormat("{0} :: {1} :: Data cache is not ready yet.", Name, step);
        return IsReady;
    }

    private static bool Report(string step, RequestStatus status, string failure)
    {
        if (status != RequestStatus.Success)
            return Fail(step, $"{failure}. Reason: {status}.");

        Log.InfoFormat("{0} :: {1} :: {2}.", Name, step, status);
        return true;
    }

    private static bool Fail(string step, string reason)
    {
        Log.ErrorFormat("{0} :: {1} :: {2}", Name, step, reason);
        return false;
    }
}
