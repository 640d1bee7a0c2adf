using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The computer that the game runs on.</summary>
public static class Machine
{
    private const string ModelFile = "/sys/devices/virtual/dmi/id/product_name";

    private static readonly PerGame<UserLocale> LocaleOfGame = new(UserLocale.OfSystem);
    private static readonly PerGame<GraphicsFacts> GraphicsOfGame = new(() => GraphicsFacts.None);
    private static readonly PerGame<Action> MemoryReturnOfGame = new(() => static () => { });
    private static readonly PerGame<string> IdOfGame = new(ReadId);

    /// <summary>"Linux", "Windows" or "macOS".</summary>
    public static string Platform =>
        OperatingSystem.IsWindows() ? "Windows"
        : OperatingSystem.IsMacOS() ? "macOS"
        : "Linux";

    /// <summary>The system's name with its version, as the system itself writes it.</summary>
    public static string OperatingSystemName => RuntimeInformation.OSDescription;

    /// <summary>The name that the user or the network gives the machine.</summary>
    public static string Name => Environment.MachineName;

    public static string Model => ReadFact(ModelFile) ?? $"{Platform} {RuntimeInformation.OSArchitecture}";

    /// <summary>The user's language and country. Set it to try another country.</summary>
    public static UserLocale Locale
    {
        get => LocaleOfGame.Value;
        set => LocaleOfGame.Value = value;
    }

    /// <summary>What draws the picture. The window sets it.</summary>
    public static GraphicsFacts Graphics
    {
        get => GraphicsOfGame.Value;
        set => GraphicsOfGame.Value = value;
    }

    /// <summary>The memory in megabytes.</summary>
    public static int Memory => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>
    /// What is left in the battery, from 0 to 1. It is 1 for a machine that is plugged in or has no battery.
    /// </summary>
    public static float BatteryLevel => Battery.Read();

    /// <summary>A random text, made at the first start and kept, so it tells nothing about the user.</summary>
    public static string Id => IdOfGame.Value;

    /// <summary>
    /// Gives memory back to the system. The window sets it: without one, many games may share the process.
    /// </summary>
    public static Action MemoryReturn
    {
        set => MemoryReturnOfGame.Value = value;
    }

    /// <summary>
    /// Gives the memory that loading took, and that the game no longer needs, back to the system. The game stands still
    /// for some frames meanwhile, so this is for moments with a still picture.
    /// </summary>
    public static void GiveBackMemory() => MemoryReturnOfGame.Value();

    internal static string? ReadFact(string file)
    {
        try
        {
            return File.Exists(file) ? File.ReadAllText(file).Trim() : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>The id has a file of its own, so it stays when all preferences are deleted.</summary>
    private static string ReadId()
    {
        var file = Path.Combine(Application.Folders.Persistent, "machine-id");
        if (SafeFile.Read(file).Bytes is { } known)
            return new Guid(known).ToString("N");

        var id = Guid.NewGuid();
        try
        {
            SafeFile.Write(file, id.ToByteArray());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            GameLog.Current.Warning($"The machine's id is for this run only, as it can't be written: {error.Message}");
        }
        return id.ToString("N");
    }
}
