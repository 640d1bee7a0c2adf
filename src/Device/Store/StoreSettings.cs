namespace Device;

/// <summary>How the store of this machine behaves, and misbehaves. All times are seconds.</summary>
public sealed record StoreSettings
{
    public const string FileName = "store.json";

    public string About { get; init; } =
        "How the store on this machine behaves. Requests: connect, catalogue, receipts, purchase, finish.";

    /// <summary>Whose store it plays: google, apple, samsung, xiaomi, epic or amazon; null for the machine's usual one.</summary>
    public StoreBrand? Brand { get; init; }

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

    /// <summary>Seconds until the money arrives, in this session or another one; 0 for at once.</summary>
    public float Pending { get; init; }

    /// <summary>Products whose purchases were given back.</summary>
    public IReadOnlyList<string> Refunded { get; init; } = [];

    /// <summary>What a subscription is paid for at a time.</summary>
    public float Month { get; init; } = 30 * 24 * 60 * 60;

    /// <summary>Subscriptions that are no longer paid for.</summary>
    public IReadOnlyList<string> Lapsed { get; init; } = [];

    internal static StoreSettings Load(string folder) =>
        SettingsFile.Load<StoreSettings>(Path.Combine(folder, FileName));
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
