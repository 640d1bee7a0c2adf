/*
 * Turns the cached values into the bytes of one saved game and back. The configuration picks one
 * of two forms, and with it the name of the saved game: uncompressed UTF-16 JSON, or the binary
 * serializer's output packed with Deflate. Damage that is noticed here is reported as
 * InvalidDataException, which the cloud save service catches.
 */
using System.IO.Compression;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Orlith.Serialization;

namespace Orlith.CloudSave;

/// <summary>How all values of the cloud become the one saved game that the platform keeps.</summary>
public static class CloudSaveUtility
{
    public static string SaveProfile => IsLikeOlderGames ? "cloudsave" : "FennickCloudCache";

    private static bool IsLikeOlderGames => Core.Config.GetConfigNode<CloudSaveConfigNode>().UseQXSDKAndroidProfile;

    public static byte[] CompressCloudCache(Dictionary<string, object> cache)
    {
        if (IsLikeOlderGames)
            return Encoding.Unicode.GetBytes(WriteText(cache));
        var result = new MemoryStream();
        // The stream must be closed before ToArray, since Deflate writes its last bytes only then.
        using (var compressed = new DeflateStream(result, CompressionLevel.Optimal))
        {
            if (cache.Count > 0)
                compressed.Write(BinarySerializer.Serialize(cache));
        }
        return result.ToArray();
    }

    /// <exception cref="InvalidDataException">The data is damaged.</exception>
    public static Dictionary<string, object> ParseCompressedCloudData(byte[] data)
    {
        // Empty data must be kept out by the caller: this form would call it damaged, while the
        // other reads it as no values.
        if (IsLikeOlderGames)
            return ReadText(data);
        var bytes = new MemoryStream();
        using (var compressed = new DeflateStream(new MemoryStream(data), CompressionMode.Decompress))
            compressed.CopyTo(bytes);
        if (bytes.Length > 0)
            return BinarySerializer.Deserialize<Dictionary<string, object>>(bytes.ToArray())!;
        // An empty saved game has two bytes at most. What is left of one that was cut off is no saved game either.
        return data.Length <= 2 ? [] : throw new InvalidDataException("The saved game was cut off.");
    }

    private static string WriteText(Dictionary<string, object> cache)
    {
        var tree = new JsonObject();
        // Byte arrays become arrays of numbers, such as [1,255]. The last case is a cast, so a
        // value of a fifth type throws.
        foreach (var (key, value) in cache)
            tree[key] = value switch
            {
                byte[] bytes => new JsonArray([.. bytes.Select(static one => (JsonNode)one)]),
                int number => number,
                float number => number,
                _ => (string)value,
            };
        return tree.ToJsonString();
    }

    private static Dictionary<string, object> ReadText(byte[] data)
    {
        try
        {
            // UTF-16 takes two bytes for each unit, so an odd length means a cut-off text.
            // ToDictionary converts the values inside the try, so a bad one counts as damage too.
            if (data.Length % 2 == 0 && JsonNode.Parse(Encoding.Unicode.GetString(data)) is JsonObject tree)
                return tree.Where(static pair => pair.Value != null)
                    .ToDictionary(static pair => pair.Key, static pair => ReadValue(pair.Value!));
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
        {
            throw new InvalidDataException("The saved game is damaged.", error);
        }
        throw new InvalidDataException("The saved game is damaged.");
    }

    /// <summary>
    /// Whole numbers are tried first: 7 becomes an int, while 1.5 and 3000000000 don't fit one and
    /// become floats. A bool or an object throws, which ReadText reports as damage.
    /// </summary>
    private static object ReadValue(JsonNode value) =>
        value.GetValueKind() switch
        {
            JsonValueKind.Array => value.AsArray().Select(static one => one!.GetValue<byte>()).ToArray(),
            JsonValueKind.String => value.GetValue<string>(),
            _ when value.AsValue().TryGetValue(out int number) => number,
            _ => value.GetValue<float>(),
        };
}
