using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Asks for a screen before the window library does, which crashes without one instead of saying so.</summary>
internal static partial class NativeScreen
{
    public static bool IsThere()
    {
        if (!OperatingSystem.IsLinux())
            return true;

        try
        {
            var display = Open(0);
            if (display == 0)
                return false;

            Close(display);
            return true;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint Open(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int Close(nint display);
}
