using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// Does what systems don't do for players with a gamepad. It keeps the screen from going dark, since no key or mouse is
/// used, and hides the mouse's arrow.
/// </summary>
internal sealed partial class PadPlay
{
    /// <summary>Seconds between two signs to the system. No system lets its screen go dark sooner.</summary>
    private const double BetweenSigns = 20;

    private const uint KeepsSystem = 1;
    private const uint KeepsScreen = 2;
    private const uint Utf8 = 0x08000100;

    private double _nextSign;
    private uint _activity;

    /// <summary>Called once a frame.</summary>
    public void Follow(InputState input)
    {
        if (Raylib.GetMouseDelta() != default)
            ShowArrow(true);
        else if (input.IsPadUsed)
            ShowArrow(false);

        if (!input.IsPadUsed || Time.RealNow < _nextSign)
            return;
        _nextSign = Time.RealNow + BetweenSigns;
        GiveSign();
    }

    private static void ShowArrow(bool isShown)
    {
        if (isShown != Raylib.IsCursorHidden())
            return;
        if (isShown)
            Raylib.ShowCursor();
        else
            Raylib.HideCursor();
    }

    /// <summary>Gives the system a sign, as a touch of the keyboard would.</summary>
    private void GiveSign()
    {
        if (OperatingSystem.IsWindows())
        {
            _ = KeepAwake(KeepsSystem | KeepsScreen);
        }
        else if (OperatingSystem.IsMacOS())
        {
            var name = CreateString(0, "Gamepad", Utf8);
            _ = DeclareActivity(name, 0, ref _activity);
            Release(name);
        }
        else if (NativeScreen.Connection is var screen and not 0)
        {
            _ = ResetScreenSaver(screen);
            _ = Flush(screen);
        }
    }

    [LibraryImport("kernel32", EntryPoint = "SetThreadExecutionState")]
    private static partial uint KeepAwake(uint what);

    [LibraryImport("libX11.so.6", EntryPoint = "XResetScreenSaver")]
    private static partial int ResetScreenSaver(nint connection);

    [LibraryImport("libX11.so.6", EntryPoint = "XFlush")]
    private static partial int Flush(nint connection);

    [LibraryImport("/System/Library/Frameworks/IOKit.framework/IOKit", EntryPoint = "IOPMAssertionDeclareUserActivity")]
    private static partial int DeclareActivity(nint name, int isRemote, ref uint activity);

    [LibraryImport(
        "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation",
        EntryPoint = "CFStringCreateWithCString",
        StringMarshalling = StringMarshalling.Utf8
    )]
    private static partial nint CreateString(nint allocator, string text, uint encoding);

    [LibraryImport("/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation", EntryPoint = "CFRelease")]
    private static partial void Release(nint thing);
}
