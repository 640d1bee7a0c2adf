/*
 * Connects a cave's LevelMapData with the one text property that holds it among the saved values.
 * Saving passes the map through LevelMapWriter; loading tries the legacy form first, then the
 * current one, and gives null if neither applies. The first id given to an instance binds it until
 * Dispose, so an instance serves one cave.
 */
using System.Text.Json;
using Torvik.HardMode;

namespace Torvik.Mining;

/// <summary>Reads and writes the rocks of one cave, as a text among all saved values.</summary>
public sealed class GeneratedCavesData : IDisposable
{
    /// <summary>
    /// Numbers that don't fit wrap instead of failing the load: 256 read as a byte becomes 0, and
    /// 65537 read as a ushort becomes 1.
    /// </summary>
    private static readonly JsonSerializerOptions Format = new()
    {
        Converters =
        {
            new LooseNumbers<ushort>(static n => unchecked((ushort)n)),
            new LooseNumbers<byte>(static n => unchecked((byte)n)),
            new LooseNumbers<int>(static n => unchecked((int)n)),
        },
    };

    private readonly LevelMapWriter _writer = new();
    private CloudTextProperty? _data;

    public static string GetSaveName(string id) => $"{id}_caves";

    public static bool IsDataExist(string id) => DataSaveManager.Instance.HasProperty(GetSaveName(id));

    /// <summary>The beginning of the keys of everything that a cave saves.</summary>
    public static string GetCaveDataKey(Transform place) =>
        place.GameObject.GetInParents<ICave>(inactive: true)?.DataKey
        ?? "no_cave" + HardModeController.PreFix(HardModeController.Level);

    public void SaveMapData(LevelMapData map, string id) => Bind(id).Write(_writer.Write(map));

    /// <returns>Null if nothing readable is saved: then the cave is filled anew.</returns>
    public LevelMapData? LoadMapData(string id)
    {
        var text = Bind(id).Value;
        if (string.IsNullOrWhiteSpace(text))
            return null;

        try
        {
            return DeserializeLevelMapData(text);
        }
        catch (JsonException error)
        {
            GameLog.Current.Error($"The saved rocks of {id} can't be read, so they are laid anew: {error.Message}");
            return null;
        }
    }

    /// <returns>Null for a text without any chunks.</returns>
    /// <exception cref="JsonException">The text is damaged.</exception>
    public static LevelMapData? DeserializeLevelMapData(string json)
    {
        if (TryLoadLegacyData(json, out var loaded))
            return loaded;

        // Damaged text throws here. The kind is tested before the property because TryGetProperty
        // throws on anything but an object.
        using var document = JsonDocument.Parse(json);
        return document.RootElement.ValueKind == JsonValueKind.Object && document.RootElement.TryGetProperty("c", out _)
            ? DeserializeJSON<LevelMapData>(json)
            : null;
    }

    public static bool TryLoadLegacyData(string json, out LevelMapData loaded)
    {
        // Searching for the old name first spares current saves a futile parse into the old form.
        var legacy = json.Contains("\"chunkSDs\"", StringComparison.Ordinal)
            ? DeserializeJSON<LegacyLevelMapData>(json)
            : null;
        // One incomplete chunk or rock is enough to reject the whole text as legacy; loaded is
        // then just an empty map.
        loaded = legacy is { DeserializedProperly: true } ? legacy.AsNewData() : new LevelMapData();
        return legacy is { DeserializedProperly: true };
    }

    public static T? DeserializeJSON<T>(string json) => JsonSerializer.Deserialize<T>(json, Format);

    public void Dispose()
    {
        _data = null;
        _writer.Dispose();
    }

    private CloudTextProperty Bind(string id) => _data ??= DataSaveManager.Instance.GetTextProperty(GetSaveName(id));
}
