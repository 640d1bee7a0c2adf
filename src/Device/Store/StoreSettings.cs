using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Device;

/// <summary>How the store of this machine behaves, and misbehaves. All times are seconds.</summary>
public sealed record StoreSettings
{
    public const string FileName = "store.json";

    private static readonly JsonSerializerOptions Format = new()
    {
        WriteIndented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        Converters = { new JsonStringEnumConverter(JsonNamingPolicy.CamelCase) },
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
    };

    public string About { get; init; } =
        "How the store on this machine behaves. Requests: connect, catalogue, receipts, purchase, finish.";

    /// <summary>Two letters; empty for the machine's own.</summary>
    public string Country { get; init; } = "";

    /// <summary>Requests that are never answered.</summary>
    public IReadOnlyList<StoreRequest> Silent { get; init; } = [];

    /// <summary>Requests that are refused.</summary>
    public IReadOnlyList<StoreRequest> Failing { get; init; } = [];

    /// <summary>What every answer takes.</summary>
    public float Delay { get; init; }

    /// <summary>Every answer comes twice.</summary>
    public bool Doubled { get; init; }

    /// <summary>The bank refuses every payment.</summary>
    public bool Declined { get; init; }

    /// <summary>The money arrives so much later, in this session or another one; 0 for at once.</summary>
    public float Pending { get; init; }

    /// <summary>Products whose purchases were given back.</summary>
    public IReadOnlyList<string> Refunded { get; init; } = [];

    /// <summary>What a subscription is paid for at a time.</summary>
    public float Month { get; init; } = 30 * 24 * 60 * 60;

    /// <summary>Subscriptions that are no longer paid for.</summary>
    public IReadOnlyList<string> Lapsed { get; init; } = [];

    /// <summary>Makes the file if there is none, so that it can be edited.</summary>
    internal static StoreSettings Load(string folder)
    {
        var path = Path.Combine(folder, FileName);
        try
        {
            if (File.Exists(path))
                return JsonSerializer.Deserialize<StoreSettings>(File.ReadAllText(path), Format) ?? new();
            Directory.CreateDirectory(folder);
            File.WriteAllText(path, JsonSerializer.Serialize(new StoreSettings(), Format));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            GameLog.Current.Warning($"{path} can't be used: {error.Message}");
        }
        return new StoreSettings();
    }
}

public enum StoreRequest
{
    Connect,
    Catalogue,
    Receipts,
    Purchase,

    /// <summary>To consume or acknowledge a purchase.</summary>
    Finish,
}
