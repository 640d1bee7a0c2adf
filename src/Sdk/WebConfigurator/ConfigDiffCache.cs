using System.Text;

namespace Orlith.WebConfigurator;

/// <summary>
/// Keeps the last downloaded change for starts without the service. It counts only for the version that it was made
/// for.
/// </summary>
internal static class ConfigDiffCache
{
    private const string VersionPreference = "WebConfiguratorDiffCacheVersion";

    private static string FilePath => Path.Combine(Application.Folders.Persistent, "WebConfiguratorDiffCache");

    /// <returns>Null if there is none for this version.</returns>
    public static string? Read()
    {
        if (Preferences.GetString(VersionPreference) != Application.Version)
            return null;
        var (content, problem) = SafeFile.Read(FilePath);
        if (problem != null)
            Log.Warning(problem);
        return content == null ? null : Encoding.UTF8.GetString(content);
    }

    public static void Save(string diff)
    {
        try
        {
            SafeFile.Write(FilePath, Encoding.UTF8.GetBytes(diff));
            Preferences.SetString(VersionPreference, Application.Version);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.WarningFormat("The downloaded configuration can't be kept: {0}", error.Message);
        }
    }
}
