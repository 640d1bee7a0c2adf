using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// A Mac's menu and Dock. They lie over a window that is as large as the screen, unless the program asks them to come
/// only when the mouse touches their edge.
/// </summary>
internal static partial class MacBars
{
    private const string Objects = "/usr/lib/libobjc.A.dylib";
    private const nint HidesDock = 1 << 0;
    private const nint HidesMenu = 1 << 2;

    /// <summary>The player has used the window's own button, and the system looks after the bars.</summary>
    private const nint HasScreenOfItsOwn = 1 << 10;

    public static void Show(bool areShown)
    {
        if (!OperatingSystem.IsMacOS())
            return;

        var program = Ask(FindClass("NSApplication"), Name("sharedApplication"));
        if ((Ask(program, Name("presentationOptions")) & HasScreenOfItsOwn) == 0)
            Tell(program, Name("setPresentationOptions:"), areShown ? 0 : HidesDock | HidesMenu);
    }

    [LibraryImport(Objects, EntryPoint = "objc_getClass", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindClass(string name);

    [LibraryImport(Objects, EntryPoint = "sel_registerName", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Name(string message);

    [LibraryImport(Objects, EntryPoint = "objc_msgSend")]
    private static partial nint Ask(nint whom, nint message);

    [LibraryImport(Objects, EntryPoint = "objc_msgSend")]
    private static partial void Tell(nint whom, nint message, nint options);
}
