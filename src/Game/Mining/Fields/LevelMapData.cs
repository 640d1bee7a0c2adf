using System.Text.Json.Serialization;

namespace Torvik.Mining;

/// <summary>
/// All rocks of a cave at one difficulty: an entry for each chunk, in the order of the cave's chunks.
/// </summary>
public sealed class LevelMapData
{
    [JsonInclude, JsonPropertyName("c")]
    internal List<ChunkSerializedData> Chunks
    {
        get;
        // Each chunk has its place in the list. If one is missing, its entry is empty.
        private set => field = value?.ConvertAll(static chunk => chunk ?? new ChunkSerializedData()) ?? [];
    } = [];

    [JsonIgnore]
    public int ChunksCount => Chunks.Count;

    public ChunkSerializedData this[int index]
    {
        get => Chunks[index];
        set => Chunks[index] = value;
    }

    public void AddChunkData(ChunkSerializedData chunk) => Chunks.Add(chunk);

    public void RemoveChunkData(ChunkSerializedData chunk) => Chunks.Remove(chunk);
}
