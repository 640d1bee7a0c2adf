namespace Engine;

/// <summary>Where the game keeps its files. A folder is made when it is asked for.</summary>
public sealed class ApplicationFolders(string persistent, string cache, string temporary)
{
    /// <summary>The folder for what must last: progress and settings.</summary>
    public string Persistent => Made(persistent);

    /// <summary>The folder for what can be loaded or made again, such as downloads.</summary>
    public string Cache => Made(cache);

    /// <summary>The folder for what is useless after this run.</summary>
    public string Temporary => Made(temporary);

    /// <summary>Above 1 for a copy of the game that was started beside others, and has progress of its own.</summary>
    public int Number { get; private init; } = 1;

    /// <summary>True if a running game keeps its files here.</summary>
    public bool IsInUse => FolderClaim.IsHeld(this);

    /// <summary>All folders below one.</summary>
    public static ApplicationFolders Under(string root)
    {
        var full = Path.GetFullPath(root);
        return new(Path.Combine(full, "data"), Path.Combine(full, "cache"), Path.Combine(full, "temporary"));
    }

    /// <summary>The user's own folders, or those below the folder that the variable PRODUCT_DATA names.</summary>
    public static ApplicationFolders OfUser(string company, string product)
    {
        if (Environment.GetEnvironmentVariable($"{product.ToUpperInvariant()}_DATA") is { Length: > 0 } root)
            return Under(root);

        var own = company == product ? product : Path.Combine(company, product);
        var temporary = Path.Combine(Path.GetTempPath(), own);
        var data = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.DoNotVerify
        );
        // Accounts without a home, as those of services, have no such folder.
        if (data.Length == 0)
            return Under(temporary);

        return new(Path.Combine(data, own), Path.Combine(CacheRoot(data), own), temporary);
    }

    internal ApplicationFolders Numbered(int number) =>
        new($"{persistent}-{number}", $"{cache}-{number}", $"{temporary}-{number}") { Number = number };

    private static string CacheRoot(string data)
    {
        if (OperatingSystem.IsWindows())
            return Path.Combine(data, "Cache");

        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        if (OperatingSystem.IsMacOS())
            return Path.Combine(home, "Library", "Caches");
        return Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } cache
            ? cache
            : Path.Combine(home, ".cache");
    }

    private static string Made(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Code that writes into the folder gets an error then, and the game goes on without it.
        }
        return folder;
    }
}
