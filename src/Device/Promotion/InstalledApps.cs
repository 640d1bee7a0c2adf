namespace Device;

/// <summary>Other games on this phone, by their package names; a list in a file that may be edited between starts.</summary>
public sealed class InstalledApps
{
    private readonly HashSet<string> _packages;

    internal InstalledApps(string path) => _packages = [.. SettingsFile.Load<AppList>(path).Installed];

    public bool Contains(string package) => _packages.Contains(package);

    public void Install(string package) => _packages.Add(package);

    private sealed class AppList
    {
        public IReadOnlyList<string> Installed { get; init; } = [];
    }
}
