/*
 * Turns a LevelMapData into compact JSON text, with one Write method each for map, chunk and rock.
 * They share one JSON writer over one byte buffer, so a call must finish before the next begins.
 * The finished bytes are copied into a reused character array, and the caller gets a view of it.
 */
using System.Buffers;
using System.Text;
using System.Text.Json;

namespace Torvik.Mining;

/// <summary>
/// Writes the rocks of a cave every few seconds while the player digs. It always uses the same memory.
/// </summary>
internal sealed class LevelMapWriter : IDisposable
{
    /// <summary>
    /// These names must equal the JsonPropertyName values of the data classes, or the saved rocks
    /// can't be read back. They are encoded once here instead of for each rock.
    /// </summary>
    private static readonly JsonEncodedText Chunks = JsonEncodedText.Encode("c");
    private static readonly JsonEncodedText Rocks = JsonEncodedText.Encode("d");
    private static readonly JsonEncodedText Health = JsonEncodedText.Encode("h");
    private static readonly JsonEncodedText Parts = JsonEncodedText.Encode("p");
    private static readonly JsonEncodedText Template = JsonEncodedText.Encode("o");
    private static readonly JsonEncodedText Place = JsonEncodedText.Encode("t");
    private static readonly JsonEncodedText X = JsonEncodedText.Encode("x");
    private static readonly JsonEncodedText Y = JsonEncodedText.Encode("y");
    private static readonly JsonEncodedText Z = JsonEncodedText.Encode("z");

    private readonly ArrayBufferWriter<byte> _bytes = new();
    private readonly Utf8JsonWriter _json;
    private char[] _text = [];

    public LevelMapWriter() => _json = new Utf8JsonWriter(_bytes);

    /// <returns>The text, which is valid until the next call.</returns>
    public ReadOnlySpan<char> Write(LevelMapData map)
    {
        _bytes.ResetWrittenCount();
        // Without a reset, Utf8JsonWriter refuses to begin a second root object.
        _json.Reset();
        _json.WriteStartObject();
        _json.WriteStartArray(Chunks);
        for (var i = 0; i < map.ChunksCount; i++)
            Write(map[i]);
        _json.WriteEndArray();
        _json.WriteEndObject();
        // Until the flush, the end of the text is missing from _bytes and from its WrittenCount.
        _json.Flush();

        // The text is plain ASCII: one character for each byte.
        if (_text.Length < _bytes.WrittenCount)
            _text = new char[_bytes.Capacity];
        return _text.AsSpan(0, Encoding.ASCII.GetChars(_bytes.WrittenSpan, _text));
    }

    public void Dispose() => _json.Dispose();

    private void Write(ChunkSerializedData chunk)
    {
        _json.WriteStartObject();
        _json.WriteStartArray(Rocks);
        for (var i = 0; i < chunk.BlocksCount; i++)
            Write(chunk[i]);
        _json.WriteEndArray();
        _json.WriteEndObject();
    }

    private void Write(RockSerializedData rock)
    {
        _json.WriteStartObject();
        _json.WriteNumber(Health, rock.BlockHealth);
        _json.WriteNumber(Parts, rock.UnbrokenPartsCount);
        _json.WriteNumber(Template, rock.PrefabIndex);
        // A rock at X 2 and Z 3 of its chunk, turned by 90 degrees, is written as x 2, y 3, z 90.
        _json.WriteStartObject(Place);
        _json.WriteNumber(X, rock.Place.X);
        _json.WriteNumber(Y, rock.Place.Y);
        _json.WriteNumber(Z, rock.Place.Z);
        _json.WriteEndObject();
        _json.WriteEndObject();
    }
}
