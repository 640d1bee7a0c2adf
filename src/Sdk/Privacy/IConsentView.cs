namespace Orlith.Privacy;

/// <summary>Asks the player, or his platform, for one kind of consent. Each question has a view of its own.</summary>
public interface IConsentView
{
    ConsentType SupportedConsentTypes { get; }

    /// <summary>Called before the question if the player's age is known.</summary>
    void SetUserUnderChildProtection(bool isUnderChildProtection);

    Task<ConsentViewResult> Show();

    /// <summary>Lets the player change his answers. Only the legal view can.</summary>
    Task<ConsentViewResult> ShowLegalConsentManagement();
}

/// <param name="Consents">The answers; null if there are none.</param>
/// <param name="Error">Empty after a success.</param>
/// <param name="ConsentErrors">The errors by kinds of consent.</param>
public sealed record ConsentViewResult(
    IReadOnlyList<Consent>? Consents,
    string Error = "",
    IReadOnlyDictionary<ConsentType, string>? ConsentErrors = null
)
{
    public ConsentViewResult(Consent consent)
        : this([consent]) { }

    public ConsentViewResult(string error)
        : this(null, error) { }
}
