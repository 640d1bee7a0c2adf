using Orlith.Privacy;

namespace Orlith;

/// <summary>What the player agreed to. Services that send data ask here first.</summary>
[ServiceIdentifyingType]
public interface IConsentService : ICoreService
{
    /// <summary>Raised with each kind that was answered, after all answers of a question are known.</summary>
    event Action<ConsentType>? ConsentChanged;

    /// <summary>Raised for each answer except the one about the age: its kind, the service, and the answer.</summary>
    event Action<ConsentType, string, ConsentStatus>? ConsentStatusChanged;

    /// <summary>Raised when a question was not answered, with the reason.</summary>
    event Action<string>? AskForConsentFailed;

    ConsentStatus GetConsentStatus(string serviceIdentifier);

    /// <summary>Whether the player was asked for all these kinds. He may have left without an answer.</summary>
    bool DidAskForConsent(ConsentType type);

    /// <param name="type">A single kind.</param>
    IReadOnlyCollection<Consent> GetConsents(ConsentType type);

    /// <summary>Asks for one or more kinds. Earlier answers of the player count, so he isn't asked again.</summary>
    Task<ConsentViewResult> AskForConsentAsync(ConsentType type);

    /// <summary>Lets the player change what he agreed to.</summary>
    Task<ConsentViewResult> OpenConsentManagementAsync();
}

[Flags]
public enum ConsentType
{
    None = 0,
    Legal = 1,
    AdvertisingIdentifier = 2,
    AgeCompliance = 4,
    All = Legal | AdvertisingIdentifier | AgeCompliance,
}

public enum ConsentStatus
{
    Unknown,
    Granted,
    Denied,

    /// <summary>The player isn't asked for this kind.</summary>
    Unavailable,
}

[Flags]
public enum ConsentContextFlags
{
    None = 0,

    /// <summary>The player may be old enough, but his answer leaves that open.</summary>
    NoStrictAgeSignal = 1,
}

/// <param name="ServiceIdentifier">The service for which legal consent is; otherwise empty.</param>
public sealed record Consent(
    ConsentType Type,
    string ServiceIdentifier,
    ConsentStatus Status,
    ConsentContextFlags ContextFlags = ConsentContextFlags.None
)
{
    public Consent(ConsentType type, ConsentStatus status, ConsentContextFlags flags = ConsentContextFlags.None)
        : this(type, "", status, flags) { }
}
