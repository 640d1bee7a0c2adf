using Torvik.DevTools;

namespace Torvik.Analytics;

/// <summary>Marks the player of this device, so that reports of developers can be told from those of players.</summary>
public sealed class AnalyticsDebugUser : Component
{
    public const string StatusPreference = "analytics_player_status";

    public static PlayerStatus Status => (PlayerStatus)Preferences.GetInt(StatusPreference, -1);

    /// <summary>A lower status than the present one changes nothing.</summary>
    public static void SetStatus(PlayerStatus status)
    {
        if (Status >= status)
            return;
        Player.SetUserData("Status", status.ToString());
        Preferences.SetInt(StatusPreference, (int)status);
    }

    protected override void OnCreate()
    {
        DebugLocker.Unlocked += OnUnlocked;
        DebugWindow.ChangedProperty += OnCheated;
    }

    protected override void OnStart() => SetStatus(PlayerStatus.Production);

    protected override void OnDestroy()
    {
        DebugLocker.Unlocked -= OnUnlocked;
        DebugWindow.ChangedProperty -= OnCheated;
    }

    private static void OnUnlocked() => SetStatus(PlayerStatus.DeveloperNoDebug);

    private static void OnCheated() => SetStatus(PlayerStatus.DeveloperDebug);
}
