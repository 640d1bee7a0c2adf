namespace Torvik.Analytics;

/// <summary>Who plays on this device; it only ever rises.</summary>
public enum PlayerStatus
{
    Production,
    DeveloperNoDebug,
    DeveloperDebug,
}
