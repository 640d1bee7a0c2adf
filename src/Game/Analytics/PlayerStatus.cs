namespace Torvik.Analytics;

/// <summary>The kinds of people who play on a device. The kind only ever rises.</summary>
public enum PlayerStatus
{
    Production,
    DeveloperNoDebug,
    DeveloperDebug,
}
