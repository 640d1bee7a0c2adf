using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Keeps the C library from handing memory back to Linux after each frame, which costs software drawing 5 to 10 ms a frame.</summary>
internal static partial class NativeMemory
{
    private const int TrimThreshold = -1;
    private const int TopPad = -2;
    private const int MapThreshold = -3;

    public static void KeepForReuse()
    {
        if (!OperatingSystem.IsLinux())
            return;

        try
        {
            SetOption(TrimThreshold, 512 << 20);
            SetOption(TopPad, 64 << 20);
            SetOption(MapThreshold, 256 << 20);
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries than glibc have no such settings and do not need them.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
