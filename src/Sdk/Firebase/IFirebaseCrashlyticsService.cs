namespace Orlith.Firebase;

/// <summary>Reports errors, with the state of the game when they happened.</summary>
[ServiceIdentifyingType]
public interface IFirebaseCrashlyticsService : ICoreService
{
    /// <summary>Adds a value to every later report.</summary>
    /// <param name="value">A text, a number or a truth value.</param>
    void SetCustomKey(string key, IConvertible value);

    void SetUserId(string identifier);

    /// <summary>Adds a line that later reports show as part of what led to them.</summary>
    void LogMessage(string message);

    void LogException(string exceptionMessage);

    /// <summary>True to report what the player allows; false to report nothing.</summary>
    void SetCrashlyticsCollectionEnabled(bool isEnabled);
}
