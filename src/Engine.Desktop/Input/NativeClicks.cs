using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// The mouse buttons that have gone down since the last question, and how far the wheel has turned. The window library
/// only knows the buttons held at that moment and the wheel's last step. So it misses clicks shorter than a frame and
/// most of a quick swipe on a touchpad. Linux and Windows report each of them; a Mac is not asked.
/// </summary>
/// <param name="Buttons">The buttons, with one bit for each.</param>
/// <param name="Wheel">
/// The turn of the wheel; null until the system has reported one. The window library reports that first one.
/// </param>
internal readonly unsafe partial record struct NativeClicks(int Buttons, Vector2? Wheel)
{
    private const string Screen = "libX11.so.6";
    private const string Devices = "libXi.so.6";
    private const int AllMasterDevices = 1;
    private const int ExtensionEvent = 35;
    private const int RawButtonPress = 15;

    /// <summary>The buttons in the order in which Linux numbers them, from 1 on.</summary>
    private static readonly MouseButton[] Known = [MouseButton.Left, MouseButton.Middle, MouseButton.Right];

    /// <summary>Linux counts the steps of the wheel as buttons behind those: up, down, left and right.</summary>
    private static readonly Vector2[] Steps = [new(0, 1), new(0, -1), new(1, 0), new(-1, 0)];

    [ProcessWide("The process has one screen, and its wheel is reported always or never.")]
    private static bool _reportsWheel;

    private static readonly bool IsListening = NativeScreen.Connection != 0 && TryListen();

    public static NativeClicks Take()
    {
        if (OperatingSystem.IsWindows())
            return WindowsClicks.Take();

        var (pressed, wheel, reportsWheel) = (0, Vector2.Zero, _reportsWheel);
        if (!IsListening)
            return default;

        ScreenEvent next;
        while (CountPending(NativeScreen.Connection) > 0)
        {
            GetNext(NativeScreen.Connection, &next);
            if (next.Type != ExtensionEvent || GetData(NativeScreen.Connection, &next) == 0)
                continue;

            var number = next.Data->Button - 1;
            if (next.Kind == RawButtonPress && number < Known.Length)
                pressed |= 1 << (int)Known[number];
            else if (next.Kind == RawButtonPress && number < Known.Length + Steps.Length)
                (wheel, _reportsWheel) = (wheel + Steps[number - Known.Length], true);
            FreeData(NativeScreen.Connection, &next);
        }
        return new NativeClicks(pressed, reportsWheel ? wheel : null);
    }

    private static bool TryListen()
    {
        try
        {
            var (major, minor) = (2, 2);
            if (QueryVersion(NativeScreen.Connection, &major, &minor) != 0)
                return false;

            var events = 1 << RawButtonPress;
            var wanted = new EventMask
            {
                Device = AllMasterDevices,
                Length = sizeof(int),
                Events = &events,
            };
            return Select(NativeScreen.Connection, GetRoot(NativeScreen.Connection), &wanted, 1) == 0;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [LibraryImport(Screen, EntryPoint = "XDefaultRootWindow")]
    private static partial nint GetRoot(nint connection);

    [LibraryImport(Screen, EntryPoint = "XPending")]
    private static partial int CountPending(nint connection);

    [LibraryImport(Screen, EntryPoint = "XNextEvent")]
    private static partial int GetNext(nint connection, ScreenEvent* next);

    [LibraryImport(Screen, EntryPoint = "XGetEventData")]
    private static partial int GetData(nint connection, ScreenEvent* of);

    [LibraryImport(Screen, EntryPoint = "XFreeEventData")]
    private static partial void FreeData(nint connection, ScreenEvent* of);

    [LibraryImport(Devices, EntryPoint = "XIQueryVersion")]
    private static partial int QueryVersion(nint connection, int* major, int* minor);

    [LibraryImport(Devices, EntryPoint = "XISelectEvents")]
    private static partial int Select(nint connection, nint window, EventMask* masks, int count);

    private struct EventMask
    {
        public int Device;
        public int Length;
        public int* Events;
    }

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct ScreenEvent
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(36)]
        public int Kind;

        [FieldOffset(48)]
        public RawEvent* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    private struct RawEvent
    {
        [FieldOffset(56)]
        public int Button;
    }
}
