namespace Orlith.Firebase;

/// <summary>Analytics: events, properties of the user and his identifier.</summary>
[ServiceIdentifyingType]
public interface IFirebaseService : ICoreService, IConsentConsumer
{
    string AppInstanceId { get; set; }

    void LogEvent(string eventName);

    /// <param name="parameters">Texts, numbers and booleans; anything else is left out.</param>
    void LogEvent(string eventName, IReadOnlyDictionary<string, object?> parameters);

    /// <summary>Logs the event unless it was ever logged on this device.</summary>
    void LogEventOnce(string eventName);

    void SetConsent(bool hasConsent);

    void SetUserId(string userId);

    /// <param name="propertyString">Cut after 36 characters; null clears the property.</param>
    void SetUserPropertyString(string name, string? propertyString);
}
