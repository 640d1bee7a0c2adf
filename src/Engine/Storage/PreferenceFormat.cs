using System.Buffers;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>Preferences as JSON, one object for each type of value, so that a 1 and a 1.0 stay apart.</summary>
internal static class PreferenceFormat
{
    private static readonly JsonWriterOptions Readable = new()
    {
        Indented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static byte[] Write(IReadOnlyDictionary<string, object> values)
    {
        var buffer = new ArrayBufferWriter<byte>();
        using (var json = new Utf8JsonWriter(buffer, Readable))
        {
            json.WriteStartObject();
            WriteGroup<int>(json, "int", values, (key, value) => json.WriteNumber(key, value));
            // As text, because JSON has no word for "not a number" and infinity.
            WriteGroup<float>(json, "float", values, (key, value) => json.WriteString(key, Text(value)));
            WriteGroup<string>(json, "string", values, json.WriteString);
            json.WriteEndObject();
        }
        return buffer.WrittenSpan.ToArray();
    }

    public static Dictionary<string, object> Read(byte[] content)
    {
        var values = new Dictionary<string, object>();
        using var json = JsonDocument.Parse(content);
        foreach (var property in json.RootElement.GetProperty("int").EnumerateObject())
            values[property.Name] = property.Value.GetInt32();
        foreach (var property in json.RootElement.GetProperty("float").EnumerateObject())
            values[property.Name] = float.Parse(property.Value.GetString()!, CultureInfo.InvariantCulture);
        foreach (var property in json.RootElement.GetProperty("string").EnumerateObject())
            values[property.Name] = property.Value.GetString()!;
        return values;
    }

    private static string Text(float value) => value.ToString(CultureInfo.InvariantCulture);

    private static void WriteGroup<T>(
        Utf8JsonWriter json,
        string name,
        IReadOnlyDictionary<string, object> values,
        Action<string, T> write
    )
    {
        json.WriteStartObject(name);
        foreach (var (key, value) in values)
        {
            if (value is T typed)
                write(key, typed);
        }
        json.WriteEndObject();
    }
}
