namespace Orlith;

/// <summary>What the player agreed to. Services that send data ask here first.</summary>
[ServiceIdentifyingType]
public interface IConsentService : ICoreService
{
    /// <summary>Raised with the types that changed, after the change.</summary>
    event Action<ConsentType>? ConsentChanged;

    /// <summary>A question could not be shown; the argument says why.</summary>
    event Action<string>? AskForConsentFailed;

    ConsentStatus GetConsentStatus(string serviceIdentifier);

    bool DidAskForConsent(ConsentType type);

    IReadOnlyCollection<Consent> GetConsents(ConsentType type);
}

[Flags]
public enum ConsentType
{
    Legal = 1,
    AdvertisingIdentifier = 2,
    AgeCompliance = 4,
}

public enum ConsentStatus
{
    Unknown,
    Granted,
    Denied,
    Unavailable,
}

[Flags]
public enum ConsentContextFlags
{
    None = 0,
    NoStrictAgeSignal = 1,
}

public sealed record Consent(
    ConsentType Type,
    string ServiceIdentifier,
    ConsentStatus Status,
    ConsentContextFlags ContextFlags = ConsentContextFlags.None
);
