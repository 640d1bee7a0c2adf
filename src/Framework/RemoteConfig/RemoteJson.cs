using System.Text.Json;

namespace Velmora;

/// <summary>How remote values write records.</summary>
public static class RemoteJson
{
    internal static readonly JsonSerializerOptions Strict = new(JsonSerializerOptions.Strict)
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
    };

    /// <returns>A text from which a <see cref="JsonRemoteValue{T}"/> would read the same value.</returns>
    public static string Write<T>(T value)
        where T : class => JsonSerializer.Serialize(value, Strict);
}
