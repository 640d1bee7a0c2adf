using System.Text.Json;

namespace Engine;

/// <summary>What came of a request.</summary>
public sealed class WebAnswer(WebOutcome outcome, string error = "")
{
    private static readonly Dictionary<string, string> None = [];

    public WebOutcome Outcome => outcome;

    /// <summary>The server's number for the result, as 200 or 404; 0 without an answer.</summary>
    public int Status { get; init; }

    /// <summary>
    /// The headers of the answer. Their names are found in any case. Several values of one name are joined by commas.
    /// </summary>
    public IReadOnlyDictionary<string, string> Headers { get; init; } = None;

    /// <summary>The bytes of the answer; empty for downloads.</summary>
    public byte[] Body { get; init; } = [];

    /// <summary>False for a redirect that was not followed: what was asked for hasn't come.</summary>
    public bool IsSuccess => outcome == WebOutcome.Answered && Status < 300;

    /// <summary>The answer as text in UTF-8, unless a mark at its beginning names another encoding.</summary>
    public string Text => new StreamReader(new MemoryStream(Body)).ReadToEnd();

    /// <summary>What went wrong, for the log; empty if it is a success.</summary>
    public string Error =>
        IsSuccess ? ""
        : outcome == WebOutcome.Answered ? $"The server answered {Status}."
        : error;

    /// <exception cref="JsonException">The text is no such value.</exception>
    public T? ReadJson<T>(JsonSerializerOptions? options = null) => JsonSerializer.Deserialize<T>(Text, options);
}
