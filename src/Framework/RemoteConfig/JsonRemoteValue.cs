using System.Text.Json;

namespace Velmora;

/// <summary>
/// A remote value that is a record, written as JSON. The text has to fit the record in every part: half a price table
/// is worse than the default one.
/// </summary>
public class JsonRemoteValue<T>(string remoteConfigKey, T defaultValue) : RemoteValue<T>(remoteConfigKey, defaultValue)
    where T : class
{
    protected override bool TryParse(string text, out T value)
    {
        value = null!;
        try
        {
            value = JsonSerializer.Deserialize<T>(text, RemoteJson.Strict)!;
        }
        catch (JsonException)
        {
            // The default stays, and the base class reports that.
        }
        return value != null;
    }
}
