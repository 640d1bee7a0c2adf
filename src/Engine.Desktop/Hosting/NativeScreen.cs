using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Asks for a screen before the window library does, which crashes without one instead of saying so.</summary>
internal static partial class NativeScreen
{
    // Never closed: a virtual screen starts anew when its last program leaves, and a window that opens meanwhile fails.
    private static readonly nint Connection = Connect();

    public static bool IsThere => !OperatingSystem.IsLinux() || Connection != 0;

    private static nint Connect()
    {
        if (!OperatingSystem.IsLinux())
            return 0;

        try
        {
            return Open(0);
        }
        catch (DllNotFoundException)
        {
            return 0;
        }
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint Open(nint name);
}
