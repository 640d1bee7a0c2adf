using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>One request to a server.</summary>
public sealed record WebCall(string Address)
{
    public HttpMethod Method { get; init; } = HttpMethod.Get;
    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();
    public byte[]? Body { get; init; }
    public string BodyType { get; init; } = "application/octet-stream";

    /// <summary>Switch it off to see to which address a server redirects.</summary>
    public bool FollowsRedirects { get; init; } = true;

    /// <summary>
    /// Real seconds for the whole answer. For a download they count anew with each piece that arrives.
    /// </summary>
    public float PatienceSeconds { get; init; } = 100;

    public static WebCall PostJson(string address, string json) =>
        new(address)
        {
            Method = HttpMethod.Post,
            Body = Encoding.UTF8.GetBytes(json),
            BodyType = "application/json",
        };

    public static WebCall PostJson<T>(string address, T value, JsonSerializerOptions? options = null) =>
        PostJson(address, JsonSerializer.Serialize(value, options));
}
