using System.IO.Compression;
using Orlith.Serialization;

namespace Orlith.CloudSave;

/// <summary>How all values of the cloud become the one saved game that the platform keeps.</summary>
public static class CloudSaveUtility
{
    public const string SaveProfile = "FennickCloudCache";

    public static byte[] CompressCloudCache(Dictionary<string, object> cache)
    {
        var result = new MemoryStream();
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
        var bytes = new MemoryStream();
        using (var compressed = new DeflateStream(new MemoryStream(data), CompressionMode.Decompress))
            compressed.CopyTo(bytes);
        return bytes.Length == 0 ? [] : BinarySerializer.Deserialize<Dictionary<string, object>>(bytes.ToArray())!;
    }
}
