/*
 * Turns a dictionary of preferences into indented JSON bytes and back. Write goes through the
 * values once for each of the groups "int", "float" and "string", and the group's name later tells
 * Read how to parse each entry. TryRead wraps Read and turns the exceptions of malformed content
 * into false. No state is kept, so the caller must see to it that the dictionary doesn't change
 * during Write.
 */
using System.Buffers;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>Preferences as JSON, one object for each type of value, so that a 1 and a 1.0 stay apart.</summary>
internal static class PreferenceFormat
{
    private const int Piece = 4096;

    private static readonly JsonWriterOptions Readable = new()
    {
        Indented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static void Write(Dictionary<string, object> values, ArrayBufferWriter<byte> into)
    {
        // Disposal flushes the last bytes, so the buffer is complete only after the return. Output
        // is appended to what the buffer already holds.
        using var json = new Utf8JsonWriter(into, Readable);
        json.WriteStartObject();
        WriteGroup<int>(json, "int", values, static (json, key, value) => json.WriteNumber(key, value));
        // They are written as text, because JSON has no word for "not a number" and infinity.
        WriteGroup<float>(json, "float", values, static (json, key, value) => json.WriteString(key, Text(value)));
        json.WriteStartObject("string");
        foreach (var (key, value) in values)
        {
            // Both kinds of text look alike in the file, so a LongText comes back as a plain
            // string.
            if (value is string text)
                WriteText(json, key, text);
            else if (value is LongText longText)
                WriteText(json, key, longText.Characters);
        }
        json.WriteEndObject();
        json.WriteEndObject();
    }

    /// <returns>False, without any values, for a file that this class hasn't written.</returns>
    public static bool TryRead(byte[] content, out Dictionary<string, object> values)
    {
        try
        {
            // A missing group, a value of the wrong kind, a null text or an int out of range all
            // end in the catch. Values read before the failure are dropped with Read's own
            // dictionary.
            values = Read(content);
            return true;
        }
        catch (Exception error)
            when (error is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            values = [];
            return false;
        }
    }

    private static Dictionary<string, object> Read(byte[] content)
    {
        var values = new Dictionary<string, object>();
        using var json = JsonDocument.Parse(content);
        foreach (var property in json.RootElement.GetProperty("int").EnumerateObject())
            values[property.Name] = property.Value.GetInt32();
        // Invariant culture on both sides lets a file written under a decimal comma be read under
        // a decimal point.
        foreach (var property in json.RootElement.GetProperty("float").EnumerateObject())
            values[property.Name] = float.Parse(TextOf(property), CultureInfo.InvariantCulture);
        foreach (var property in json.RootElement.GetProperty("string").EnumerateObject())
            values[property.Name] = TextOf(property);
        return values;
    }

    private static string TextOf(JsonProperty property) =>
        property.Value.GetString() ?? throw new FormatException($"'{property.Name}' has no text.");

    /// <summary>
    /// The text is written in pieces, because the writer borrows memory of twelve times their length.
    /// </summary>
    private static void WriteText(Utf8JsonWriter json, string key, ReadOnlySpan<char> text)
    {
        json.WritePropertyName(key);
        // 10000 characters go out as 4096, 4096 and a final 1808. The final segment is written
        // even for an empty text, because it closes the value.
        for (; text.Length > Piece; text = text[Piece..])
            json.WriteStringValueSegment(text[..Piece], isFinalSegment: false);
        json.WriteStringValueSegment(text, isFinalSegment: true);
    }

    private static string Text(float value) => value.ToString(CultureInfo.InvariantCulture);

    private static void WriteGroup<T>(
        Utf8JsonWriter json,
        string name,
        Dictionary<string, object> values,
        Action<Utf8JsonWriter, string, T> write
    )
    {
        json.WriteStartObject(name);
        foreach (var (key, value) in values)
        {
            // A boxed value matches only its exact type, so an int never slips into the float
            // group.
            if (value is T typed)
                write(json, key, typed);
        }
        json.WriteEndObject();
    }
}
