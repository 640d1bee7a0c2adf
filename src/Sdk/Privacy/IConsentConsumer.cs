namespace Orlith;

/// <summary>A service that works only with the player's consent.</summary>
public interface IConsentConsumer
{
    event Action<bool>? HasConsentChanged;

    bool HasConsent { get; }

    bool HasAskedForConsent { get; }
}
