/*
 * Gathers presses and wheel turns in a Windows hook between two calls of Take. The hook is set up
 * when the static fields are initialised and is bound to the thread that does this, so the first
 * use has to come from the window's thread. Windows then calls Hear as that thread fetches its
 * mouse messages, and Hear adds to the two shared fields. Take hands both out and empties them.
 */
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Looks at each message of the mouse that Windows gives to the thread of the window. A finger's tap on the screen
/// presses and lets go in one moment, so the window library never sees it.
/// </summary>
internal static unsafe partial class WindowsClicks
{
    private const int MouseMessages = 7;
    private const int IsTaken = 0;
    private const int LeftPress = 0x201;
    private const int RightPress = 0x204;
    private const int MiddlePress = 0x207;
    private const int Wheel = 0x20A;
    private const int SidewaysWheel = 0x20E;
    private const float StepOfWheel = 120;

    [ProcessWide("The process has one mouse.")]
    private static int _pressed;

    [ProcessWide("The process has one mouse.")]
    private static Vector2 _turned;

    private static readonly bool IsListening = Listen(MouseMessages, &Hear, 0, GetThread()) != 0;

    public static NativeClicks Take()
    {
        // Without the hook the wheel is null, not zero, so that DesktopInput asks the window
        // library instead.
        var clicks = new NativeClicks(_pressed, IsListening ? _turned : null);
        (_pressed, _turned) = (0, Vector2.Zero);
        return clicks;
    }

    [UnmanagedCallersOnly]
    private static nint Hear(int code, nint message, MouseMessage* mouse)
    {
        // Other codes mark messages that were only peeked at and will come again. Counting those
        // too would double a turn.
        if (code == IsTaken)
        {
            // The upper half is a signed number: 0xFF880000 gives -120 and so -1 step, while 60
            // from a fine wheel gives 0.5.
            var turn = (short)(mouse->Data >> 16) / StepOfWheel;
            _pressed |= message switch
            {
                LeftPress => 1 << (int)MouseButton.Left,
                RightPress => 1 << (int)MouseButton.Right,
                MiddlePress => 1 << (int)MouseButton.Middle,
                _ => 0,
            };
            // Windows counts a turn to the right as positive; the sign is flipped to match
            // NativeClicks, where left is positive.
            _turned += message switch
            {
                Wheel => new Vector2(0, turn),
                SidewaysWheel => new Vector2(-turn, 0),
                _ => Vector2.Zero,
            };
        }
        return PassOn(0, code, message, mouse);
    }

    [LibraryImport("user32", EntryPoint = "SetWindowsHookExW")]
    private static partial nint Listen(
        int what,
        delegate* unmanaged<int, nint, MouseMessage*, nint> hear,
        nint module,
        uint thread
    );

    [LibraryImport("user32", EntryPoint = "CallNextHookEx")]
    private static partial nint PassOn(nint unused, int code, nint message, MouseMessage* mouse);

    [LibraryImport("kernel32", EntryPoint = "GetCurrentThreadId")]
    private static partial uint GetThread();

    [StructLayout(LayoutKind.Explicit)]
    private struct MouseMessage
    {
        [FieldOffset(32)]
        public int Data;
    }
}
