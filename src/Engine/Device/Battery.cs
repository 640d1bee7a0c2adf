using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The battery of a machine that isn't plugged in.</summary>
internal static partial class Battery
{
    public const string LinuxFolder = "/sys/class/power_supply";

    private const int MostPercent = 100;

    public static float Read() => OperatingSystem.IsWindows() ? OfWindows() : OfLinux(LinuxFolder);

    /// <param name="folder">The folder with a folder of facts for each battery and each plug.</param>
    public static float OfLinux(string folder)
    {
        var level = 1f;
        foreach (var supply in Directory.Exists(folder) ? Directory.GetDirectories(folder) : [])
        {
            // Mice and headphones have batteries, too.
            if (
                Fact("type") == "Battery"
                && Fact("scope") != "Device"
                && Fact("status") == "Discharging"
                && int.TryParse(Fact("capacity"), CultureInfo.InvariantCulture, out var percent)
            )
                level = MathF.Min(level, (float)percent / MostPercent);

            string? Fact(string name) => Machine.ReadFact(Path.Combine(supply, name));
        }
        return level;
    }

    private static float OfWindows()
    {
        // The facts tell whether it is plugged in, the battery's state, its percents, and more.
        Span<byte> facts = stackalloc byte[12];
        return GetSystemPowerStatus(ref facts[0]) != 0 && facts[0] == 0 && facts[2] <= MostPercent
            ? (float)facts[2] / MostPercent
            : 1;
    }

    [LibraryImport("kernel32")]
    private static partial int GetSystemPowerStatus(ref byte facts);
}
