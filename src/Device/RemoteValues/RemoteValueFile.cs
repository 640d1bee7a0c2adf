/*
 * Serves remote values from an editable JSON object whose entries are all turned into texts. A
 * fetch is posted to the game, then reads the file or falls back to the copy kept from the last
 * successful fetch, and ends in Fetched or FetchFailed. Beside this, Start launches a loop that
 * compares the file's write time every two seconds and raises Updated with the differences. Both
 * paths share the known values and the write time of the last reading.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Device;

/// <summary>
/// Takes remote values from a file beside the saved progress, an object of keys and values. Changes count while the
/// game runs. If the file is missing, one is made to be edited. If the values can't be fetched, the last known ones
/// count, even after a new start.
/// </summary>
public sealed class RemoteValueFile : IRemoteValueSource
{
    public const string FileName = "remote-config.json";

    private static readonly PerGame<IRemoteValueSource> Source = new(() => new RemoteValueFile());

    private static readonly JsonSerializerOptions Readable = new()
    {
        WriteIndented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>
    /// Duplicate keys are refused while parsing, as a JsonException that Read catches. Otherwise
    /// they would surface later as an ArgumentException, which its filter lets through.
    /// </summary>
    private static readonly JsonDocumentOptions Tolerant = new()
    {
        AllowTrailingCommas = true,
        CommentHandling = JsonCommentHandling.Skip,
        AllowDuplicateProperties = false,
    };

    private Dictionary<string, string> _known = [];
    private DateTime _writtenAt;
    private CancellationTokenSource? _watching;

    public event Action? Started;
    public event Action<IReadOnlyDictionary<string, string>>? Fetched;
    public event Action? FetchFailed;
    public event Action<RemoteValueChanges>? Updated;

    public static IRemoteValueSource Current
    {
        get => Source.Value;
        set => Source.Value = value;
    }

    public RemoteServiceTrouble Trouble { get; set; }

    /// <summary>
    /// While this is false the loop skips its check but the old write time stays, so an edit made
    /// meanwhile is noticed afterwards.
    /// </summary>
    private bool IsReached => Trouble == RemoteServiceTrouble.None && Handset.Current.Reachability.IsReachable;

    private static string FilePath => Path.Combine(Application.Folders.Persistent, FileName);

    /// <summary>
    /// Only a fetch writes this copy; changes found by the loop enter it with the next successful
    /// fetch.
    /// </summary>
    private static string LastFetched => Path.Combine(Application.Folders.Persistent, "remote-config.last");

    /// <param name="shortestInterval">This is ignored: reading a file costs nothing, so each fetch reads it.</param>
    public void Start(TimeSpan shortestInterval)
    {
        // Only the newest source is kept, so call Stop before starting again, or the earlier loop
        // can no longer be cancelled.
        _watching = new CancellationTokenSource();
        WatchAsync(_watching.Token).Forget();
        Game.Current.Post(() => Started?.Invoke());
    }

    public void Stop() => _watching?.Cancel();

    public void Fetch(bool ignoreCache)
    {
        // A silent service raises neither event, so the caller gets no answer.
        if (Trouble != RemoteServiceTrouble.Silent)
            Game.Current.Post(Answer);
    }

    private void Answer()
    {
        var values = IsReached ? Read() : null;
        if (values != null)
            Remember(values);
        else
            values = Recall();

        if (values != null)
            Fetched?.Invoke(_known = values);
        else
            FetchFailed?.Invoke();
    }

    private static void Remember(Dictionary<string, string> values)
    {
        var bytes = JsonSerializer.SerializeToUtf8Bytes(values);
        // A missing copy gives an empty span, which differs even from the two bytes of an empty
        // object, so it is written.
        if (SafeFile.Read(LastFetched).Bytes.AsSpan().SequenceEqual(bytes))
            return;
        try
        {
            SafeFile.Write(LastFetched, bytes);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            GameLog.Current.Warning($"The remote values can't be remembered: {error.Message}");
        }
    }

    private static Dictionary<string, string>? Recall()
    {
        if (SafeFile.Read(LastFetched).Bytes is not { } bytes)
            return null;
        GameLog.Current.Warning("The remote values can't be fetched; those of the last time stay in force.");
        return JsonSerializer.Deserialize<Dictionary<string, string>>(bytes);
    }

    private async Task WatchAsync(CancellationToken cancellation)
    {
        while (!cancellation.IsCancellationRequested)
        {
            // The delay ignores the cancellation, so Stop ends the loop through its condition and
            // not by an exception.
            await Task.Delay(TimeSpan.FromSeconds(2), Game.Current.Clock, CancellationToken.None);
            // Before the first fetch there is nothing that could have changed.
            var mayHaveChanged = _known.Count > 0 && IsReached && File.GetLastWriteTimeUtc(FilePath) != _writtenAt;
            if (mayHaveChanged && Read() is { } values)
                Update(values);
        }
    }

    private void Update(Dictionary<string, string> values)
    {
        // A new key counts as changed even if its text is empty, since the lookup gives null. From
        // a=1, b=2 to a=1, c=3, c is changed and b is removed.
        var changed = values.Where(pair => _known.GetValueOrDefault(pair.Key) != pair.Value).ToList();
        var removed = _known.Keys.Where(key => !values.ContainsKey(key)).ToList();
        _known = values;
        if (changed.Count + removed.Count > 0)
            Updated?.Invoke(new RemoteValueChanges(changed, removed));
    }

    /// <returns>Null if the file can't be read or is no object of keys and values.</returns>
    private Dictionary<string, string>? Read()
    {
        try
        {
            if (!File.Exists(FilePath))
                File.WriteAllText(FilePath, Example());
            // The time is taken before the content, so an edit in between is read again later. A
            // malformed file is also marked as read, and the loop warns again only after another
            // save.
            _writtenAt = File.GetLastWriteTimeUtc(FilePath);
            var document =
                JsonNode.Parse(File.ReadAllText(FilePath), documentOptions: Tolerant) as JsonObject
                ?? throw new JsonException("It is no object of keys and values.");
            return document.ToDictionary(pair => pair.Key, pair => TextOf(pair.Value));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            GameLog.Current.Warning($"{FileName} can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// A string loses its quotes, 5 becomes "5", null becomes an empty text, and nested objects or
    /// arrays stay JSON.
    /// </summary>
    private static string TextOf(JsonNode? value) =>
        value is JsonValue plain && plain.TryGetValue(out string? text) ? text : value?.ToJsonString(Readable) ?? "";

    private static string Example() =>
        new JsonObject { ["about"] = "Remote values by their keys. The running game follows changes." }.ToJsonString(
            Readable
        );
}
