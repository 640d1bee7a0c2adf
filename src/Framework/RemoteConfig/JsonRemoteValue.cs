using Orlith;

namespace Velmora;

/// <summary>A remote value that is a record, written as JSON.</summary>
public class JsonRemoteValue<T>(string remoteConfigKey, T defaultValue) : RemoteValue<T>(remoteConfigKey, defaultValue)
    where T : class
{
    protected override bool TryParse(string text, out T value)
    {
        value = null!;
        try
        {
            value = Json.DeserializeFromString<T>(text)!;
        }
        catch (InvalidJsonFormatException)
        {
            // The default stays, and the base says so.
        }
        return value != null;
    }
}
