/*
 * Keeps the highest level reached in the device's preferences and passes levels and user
 * properties on to the analytics services. SaveLevel guards the stored level, which can only rise
 * through it; GameLoader calls it at loading, so progress from another device is stored without
 * being reported as a level-up. All SetUserData overloads end in the private one, which feeds
 * DevToDev and, where it is present, Firebase.
 */
using System.Globalization;
using Device;
using Orlith;
using Orlith.Firebase;
using Orlith.Partners;

namespace Torvik.Analytics;

/// <summary>Everything that analytics know of the player.</summary>
public static class Player
{
    private const string LevelPreference = "analytics_player_level";

    public static string ID => Machine.Id;

    /// <summary>The highest cave that the player has unlocked.</summary>
    public static int Level => Preferences.GetInt(LevelPreference, 1);

    /// <returns>False if the player had already reached the level; then nothing has changed.</returns>
    public static bool SaveLevel(int level)
    {
        // A device without a stored level counts as level 1, so SaveLevel(1) returns false there
        // and 2 is the first level that is new.
        if (level <= Level)
            return false;
        Preferences.SetInt(LevelPreference, level);
        return true;
    }

    /// <returns>Whether the level was new, and was reported.</returns>
    public static bool LevelUp(int level)
    {
        if (!SaveLevel(level))
            return false;
        DevToDev.LevelUp(level);
        EventSender.Track("level_up", level);
        Core.GetService<ITikTokAppEventsService>()?.TrackStandardEvent(TikTokStandardEventName.ACHIEVE_LEVEL);
        return true;
    }

    /// <summary>
    /// Reports to DevToDev even if the level is not new, since the result of SaveLevel is not used.
    /// It does store a new level, so a later LevelUp(level) for the same one returns false and
    /// reports nothing.
    /// </summary>
    public static void LevelUp(int level, IReadOnlyDictionary<string, long> resources)
    {
        SaveLevel(level);
        DevToDev.LevelUp(level, resources);
    }

    public static void SetUserData(string key, string value) => SetUserData(key, value, value);

    public static void SetUserData(string key, int value) =>
        SetUserData(key, value, value.ToString(CultureInfo.InvariantCulture));

    public static void SetUserData(string key, float value) =>
        SetUserData(key, value, value.ToString(CultureInfo.InvariantCulture));

    public static void SetUserData(string key, bool value) => SetUserData(key, value, value ? "True" : "False");

    public static void RemoveUserDataKey(string key) => DevToDev.SetUserData(key, null);

    public static void ClearUserData() => DevToDev.ClearUserData();

    /// <summary>
    /// DevToDev gets the value with its own type, Firebase only the text. The number overloads
    /// write that text in the invariant culture, so 0.5 is "0.5" on every device.
    /// </summary>
    private static void SetUserData(string key, object value, string text)
    {
        DevToDev.SetUserData(key, value);
        Core.GetService<IFirebaseService>()?.SetUserPropertyString(key, text);
    }
}
