using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Decides when memory goes back to the system.</summary>
internal static partial class NativeMemory
{
    private const int TrimThreshold = -1;
    private const int TopPad = -2;
    private const int MapThreshold = -3;

    /// <summary>
    /// Keeps the C library from giving memory back after each frame. That costs software drawing 5 to 10 ms a frame.
    /// </summary>
    public static void KeepForReuse() =>
        Try(static () =>
        {
            SetOption(TrimThreshold, 512 << 20);
            SetOption(TopPad, 64 << 20);
            SetOption(MapThreshold, 256 << 20);
        });

    /// <summary>Gives back all that is free now, also what was kept for reuse.</summary>
    public static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        Try(static () => Trim(0));
    }

    private static void Try(Action order)
    {
        if (!OperatingSystem.IsLinux())
            return;

        try
        {
            order();
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries than glibc don't have this, and don't need it.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint left);
}
