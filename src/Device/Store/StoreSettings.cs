namespace Device;

/// <summary>How the store of this machine behaves, and how it fails. All times are seconds.</summary>
public sealed record StoreSettings
{
    public const string FileName = "store.json";

    public string About { get; init; } =
        "How the store on this machine behaves. Requests: connect, catalogue, receipts, purchase, finish.";

    /// <summary>
    /// The company whose store this one plays: google, apple, samsung, xiaomi, epic or amazon; null for the machine's
    /// usual one.
    /// </summary>
    public StoreBrand? Brand { get; init; }

    /// <summary>The country in two letters; empty for the machine's own.</summary>
    public string Country { get; init; } = "";

    /// <summary>The requests that are never answered.</summary>
    public IReadOnlyList<StoreRequest> Silent { get; init; } = [];

    /// <summary>The requests that are refused.</summary>
    public IReadOnlyList<StoreRequest> Failing { get; init; } = [];

    /// <summary>The time that each answer takes.</summary>
    public float Delay { get; init; }

    /// <summary>Whether each answer comes twice.</summary>
    public bool Doubled { get; init; }

    /// <summary>Whether the bank refuses every payment.</summary>
    public bool Declined { get; init; }

    /// <summary>The time until the money arrives, maybe only after the next start; 0 for at once.</summary>
    public float Pending { get; init; }

    /// <summary>The products whose purchases were refunded.</summary>
    public IReadOnlyList<string> Refunded { get; init; } = [];

    /// <summary>The time for which a subscription is paid for at once.</summary>
    public float Month { get; init; } = 30 * 24 * 60 * 60;

    /// <summary>The subscriptions that are no longer paid for.</summary>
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

    /// <summary>The program consumes or acknowledges a purchase.</summary>
    Finish,
}
