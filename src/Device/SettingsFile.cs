using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Device;

/// <summary>
/// Keeps the settings of a stand-in in a file that players and developers may edit while the game runs.
/// </summary>
internal static class SettingsFile
{
    private static readonly JsonSerializerOptions Format = new()
    {
        WriteIndented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        Converters = { new JsonStringEnumConverter(JsonNamingPolicy.CamelCase) },
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        RespectNullableAnnotations = true,
    };

    /// <summary>
    /// Reads the settings. If the file is missing, it is made, so that it can be edited. If it can't be read, the usual
    /// settings count.
    /// </summary>
    public static T Load<T>(string path)
        where T : new()
    {
        try
        {
            if (File.Exists(path))
                return JsonSerializer.Deserialize<T>(File.ReadAllText(path), Format) ?? new T();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            GameLog.Current.Warning($"{path} can't be used: {error.Message}");
            return new T();
        }
        var usual = new T();
        Save(path, usual);
        return usual;
    }

    public static void Save<T>(string path, T settings)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, JsonSerializer.Serialize(settings, Format));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            GameLog.Current.Warning($"{path} can't be written: {error.Message}");
        }
    }
}
