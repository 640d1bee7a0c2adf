namespace Orlith.CrossPromo.ApiConnector;

/// <summary>A question whose answer is an object.</summary>
internal sealed class JsonApiGetRequest<T> : ApiGetRequest
{
    private readonly Dictionary<string, string> _headers = new(StringComparer.OrdinalIgnoreCase)
    {
        ["accept"] = "application/json",
    };

    /// <param name="additionalRequestHeaders">These settings take the place of its own ones.</param>
    public JsonApiGetRequest(
        string url,
        Route route,
        IReadOnlyDictionary<string, string>? additionalRequestHeaders = null
    )
        : base(url, route)
    {
        foreach (var (name, value) in additionalRequestHeaders ?? new Dictionary<string, string>())
            _headers[name] = value;
    }

    public IReadOnlyDictionary<string, string> RequestHeaders => _headers;

    /// <summary>The answer; nothing without success.</summary>
    /// <exception cref="InvalidJsonFormatException">The answer is no JSON.</exception>
    public T? Data => HasSucceeded ? Json.DeserializeFromString<T>(Answer!.Text) : default;

    protected override IReadOnlyDictionary<string, string> Headers => _headers;

    public new async Task<T?> SendAsync()
    {
        await base.SendAsync();
        return Data;
    }

    public void Send(Action<T?> callback)
    {
        ArgumentNullException.ThrowIfNull(callback);
        base.Send(_ => callback(Data));
    }
}
