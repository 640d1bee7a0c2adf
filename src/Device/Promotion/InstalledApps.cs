namespace Device;

/// <summary>
/// The other games on this phone, by their package names. The list is in a file that may be edited between starts.
/// </summary>
public sealed class InstalledApps
{
    private readonly string _file;
    private readonly ReportLog _log;
    private readonly HashSet<string> _packages;

    internal InstalledApps(string file, ReportLog log)
    {
        (_file, _log) = (file, log);
        _packages = [.. SettingsFile.Load<AppList>(file).Installed];
    }

    public bool Contains(string package) => _packages.Contains(package);

    /// <summary>Puts a game on the phone, or removes it, as if the player had done it.</summary>
    public void Set(string package, bool isInstalled)
    {
        if (isInstalled ? _packages.Add(package) : _packages.Remove(package))
            SettingsFile.Save(_file, new AppList { Installed = [.. _packages.Order()] });
    }

    /// <summary>Starts another game. None of them exists, so this is only noted.</summary>
    /// <returns>True if the game is on the phone.</returns>
    public bool Open(string package)
    {
        if (!Contains(package))
            return false;
        _log.Write($"opened {package}");
        return true;
    }

    private sealed class AppList
    {
        public IReadOnlyList<string> Installed { get; init; } = [];
    }
}
