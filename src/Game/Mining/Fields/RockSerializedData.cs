using System.Text.Json.Serialization;

namespace Torvik.Mining;

/// <summary>One saved rock. Its live rock shares it and changes it while it is mined.</summary>
public sealed class RockSerializedData
{
    public RockSerializedData() { }

    /// <param name="localPosition">
    /// The place seen from the chunk. Rocks are on its ground, so the height is not saved.
    /// </param>
    /// <param name="roll">The rotation about the chunk's up axis, in degrees.</param>
    public RockSerializedData(Vector3 localPosition, float roll, int partsLeft, int prefabIndex, int health)
    {
        Place = new StoredPlace(localPosition.X, localPosition.Z, roll);
        UnbrokenPartsCount = unchecked((byte)partsLeft);
        PrefabIndex = unchecked((byte)prefabIndex);
        BlockHealth = unchecked((ushort)health);
    }

    [JsonPropertyName("h")]
    public ushort BlockHealth { get; set; }

    [JsonPropertyName("p")]
    public byte UnbrokenPartsCount { get; set; }

    /// <summary>The index of its rock template.</summary>
    [JsonPropertyName("o")]
    public byte PrefabIndex { get; set; }

    [JsonInclude, JsonPropertyName("t")]
    internal StoredPlace Place { get; private set; }

    [JsonIgnore]
    public bool IsDestroyed => UnbrokenPartsCount == 0;

    [JsonIgnore]
    public Vector3 ChunkRelativePosition
    {
        get => new(Place.X, 0, Place.Y);
        set => Place = Place with { X = value.X, Y = value.Z };
    }

    [JsonIgnore]
    public float LocalRoll
    {
        get => Place.Z;
        set => Place = Place with { Z = value };
    }

    internal readonly record struct StoredPlace(
        [property: JsonPropertyName("x")] float X,
        [property: JsonPropertyName("y")] float Y,
        [property: JsonPropertyName("z")] float Z
    );
}
