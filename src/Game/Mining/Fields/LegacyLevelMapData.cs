/*
 * Mirrors the older JSON of a saved cave as nested records for map, chunk, rock and part, and
 * converts them into the current data classes. Check DeserializedProperly before calling
 * AsNewData: the conversion passes over missing arrays but would fail on a null chunk or rock.
 */
using System.Text.Json.Serialization;

namespace Torvik.Mining;

/// <summary>The form in which the first versions saved a cave. It is still read, but never written.</summary>
public sealed record LegacyLevelMapData([property: JsonPropertyName("chunkSDs")] LegacyChunkSerializedData[]? Chunks)
{
    /// <summary>True if the text has this old form.</summary>
    public bool DeserializedProperly =>
        Chunks != null && Array.TrueForAll(Chunks, chunk => chunk is { DeserializedProperly: true });

    /// <summary>
    /// Keeps the order of the chunks, because RocksGenerator finds the record of a chunk by its
    /// index.
    /// </summary>
    public LevelMapData AsNewData()
    {
        var map = new LevelMapData();
        foreach (var chunk in Chunks ?? [])
            map.AddChunkData(chunk.AsNewData());
        return map;
    }
}

public sealed record LegacyChunkSerializedData(
    [property: JsonPropertyName("blockSDs")] LegacyRockSerializedData[]? Rocks
)
{
    /// <summary>
    /// An empty array passes too; RocksGenerator then fills that chunk anew.
    /// </summary>
    public bool DeserializedProperly =>
        Rocks != null && Array.TrueForAll(Rocks, rock => rock is { DeserializedProperly: true });

    public ChunkSerializedData AsNewData()
    {
        var chunk = new ChunkSerializedData();
        foreach (var rock in Rocks ?? [])
            chunk.AddRockData(rock.AsNewData());
        return chunk;
    }
}

public sealed record LegacyRockSerializedData(
    [property: JsonPropertyName("prefabIndex")] int PrefabIndex,
    [property: JsonPropertyName("localPos")] LegacyVector LocalPosition,
    [property: JsonPropertyName("localAngles")] LegacyVector LocalAngles,
    [property: JsonPropertyName("blockHardness")] int Health,
    [property: JsonPropertyName("blockPartDatas")] BlockPartSerializedData[]? Parts,
    [property: JsonPropertyName("isDestroyed")] bool IsDestroyed
)
{
    public bool DeserializedProperly => Parts is { Length: > 0 };

    /// <summary>
    /// Five parts of which two are destroyed give 3; a destroyed rock gives 0, whatever its parts
    /// say.
    /// </summary>
    public int CountPartsLeft() => IsDestroyed ? 0 : Parts?.Count(part => !part.IsDestroyed) ?? 0;

    /// <summary>
    /// Destroyed rocks are converted as well, with 0 parts, so that a fully mined chunk isn't
    /// mistaken for one without records.
    /// </summary>
    public RockSerializedData AsNewData() =>
        new(new(LocalPosition.X, 0, LocalPosition.Z), LocalAngles.Y, CountPartsLeft(), PrefabIndex, Health);
}

public readonly record struct BlockPartSerializedData([property: JsonPropertyName("isDestroyed")] bool IsDestroyed);

public readonly record struct LegacyVector(
    [property: JsonPropertyName("x")] float X,
    [property: JsonPropertyName("y")] float Y,
    [property: JsonPropertyName("z")] float Z
);
