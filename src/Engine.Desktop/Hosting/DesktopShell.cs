using System.ComponentModel;
using System.Diagnostics;

namespace Engine.Desktop;

internal sealed class DesktopShell : IShell
{
    public bool Open(string target)
    {
        try
        {
            using var process = Process.Start(new ProcessStartInfo(target) { UseShellExecute = true });
            return true;
        }
        catch (Win32Exception)
        {
            // No program is chosen for it, as on a machine without a browser.
            return false;
        }
    }
}
