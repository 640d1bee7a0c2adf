namespace Orlith.Firebase;

/// <summary>Reports of errors, with what was known of the game when they happened.</summary>
[ServiceIdentifyingType]
public interface IFirebaseCrashlyticsService : ICoreService
{
    /// <summary>Goes with every later report.</summary>
    /// <param name="value">A text, a number or a truth value.</param>
    void SetCustomKey(string key, IConvertible value);

    void SetUserId(string identifier);

    /// <summary>A line that later reports show as part of what led to them.</summary>
    void LogMessage(string message);

    void LogException(string exceptionMessage);

    /// <summary>Whether to report what the player allows, or nothing.</summary>
    void SetCrashlyticsCollectionEnabled(bool isEnabled);
}
