using System.Text.Json.Serialization;

namespace Torvik.Mining;

/// <summary>The saved rocks of one chunk, in the order in which they were placed.</summary>
public sealed class ChunkSerializedData
{
    [JsonInclude, JsonPropertyName("d")]
    internal List<RockSerializedData> Rocks
    {
        get;
        private set => field = value?.FindAll(static rock => rock != null) ?? [];
    } = [];

    [JsonIgnore]
    public int BlocksCount => Rocks.Count;

    public RockSerializedData this[int index] => Rocks[index];

    public void AddRockData(RockSerializedData rock) => Rocks.Add(rock);

    public void RemoveRockData(RockSerializedData rock) => Rocks.Remove(rock);
}
