using System.Text.Json;
using System.Text.Json.Serialization;

namespace Torvik.Mining;

/// <summary>
/// Reads every form of a number, such as 6.0 or 6e0. A number that is too large is cut to the width of its field.
/// </summary>
internal sealed class LooseNumbers<T>(Func<long, T> cut) : JsonConverter<T>
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        cut(reader.TryGetInt64(out var whole) ? whole : (long)reader.GetDouble());

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
        throw new NotSupportedException("Caves are written by their LevelMapWriter.");
}
