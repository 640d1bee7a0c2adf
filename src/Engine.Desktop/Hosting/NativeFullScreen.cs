using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Asks Linux's window manager for the full screen. The window library only makes the window as large as the screen.
/// The desktop's bars may then lie over it, and some managers never let it become small again.
/// </summary>
internal sealed unsafe partial class NativeFullScreen
{
    private const string Screen = "libX11.so.6";
    private const string AllWindows = "_NET_CLIENT_LIST";
    private const string States = "_NET_WM_STATE";
    private const string FullScreen = "_NET_WM_STATE_FULLSCREEN";
    private const int ClientMessage = 33;
    private const int ToManager = 1 << 19 | 1 << 20;
    private const int MostNumbers = 4096;

    private nint _window;

    /// <summary>Whether there is a window manager to ask. Other systems and bare virtual screens have none.</summary>
    public static bool HasManager =>
        Connection != 0
        && Read(GetRoot(Connection), "_NET_SUPPORTED") is var abilities
        && abilities.Contains(Name(AllWindows))
        && abilities.Contains(Name(FullScreen));

    /// <summary>What the manager has made of the program's window, even if this program did not ask for it.</summary>
    public bool IsFull =>
        FindOwnWindow() is var window and not 0
        && NativeScreen.IgnoringErrors(() => Read(window, States).Contains(Name(FullScreen)));

    private static nint Connection => NativeScreen.Connection;

    /// <returns>False as long as the manager doesn't know of the program's window.</returns>
    public bool TryAsk(bool isFull)
    {
        var window = FindOwnWindow();
        if (window == 0)
            return false;

        var message = new Message
        {
            Type = ClientMessage,
            Window = window,
            Subject = Name(States),
            Bits = 32,
            Adds = isFull ? 1 : 0,
            State = Name(FullScreen),
        };
        Send(Connection, GetRoot(Connection), 0, ToManager, &message);
        Flush(Connection);
        return true;
    }

    /// <summary>
    /// The window library doesn't tell the number of its window. Other programs' windows may close while they are
    /// looked at.
    /// </summary>
    private nint FindOwnWindow() =>
        _window = NativeScreen.IgnoringErrors(() =>
            _window != 0 && IsOwn(_window) ? _window : Array.Find(Read(GetRoot(Connection), AllWindows), IsOwn)
        );

    private static bool IsOwn(nint window) =>
        Read(window, "_NET_WM_PID") is [var process] && process == Environment.ProcessId;

    private static nint[] Read(nint window, string property)
    {
        nint type,
            count,
            rest;
        int bits;
        nint* numbers = null;
        GetProperty(Connection, window, Name(property), 0, MostNumbers, 0, 0, &type, &bits, &count, &rest, &numbers);
        if (numbers == null)
            return [];

        var read = bits == 32 ? new Span<nint>(numbers, (int)count).ToArray() : [];
        Free(numbers);
        return read;
    }

    private static nint Name(string word) => GetName(Connection, word, 0);

    [LibraryImport(Screen, EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint GetName(nint connection, string word, int onlyIfKnown);

    [LibraryImport(Screen, EntryPoint = "XDefaultRootWindow")]
    private static partial nint GetRoot(nint connection);

    [LibraryImport(Screen, EntryPoint = "XGetWindowProperty")]
    private static partial int GetProperty(
        nint connection,
        nint window,
        nint property,
        nint from,
        nint most,
        int deletes,
        nint wantedType,
        nint* type,
        int* bits,
        nint* count,
        nint* rest,
        nint** numbers
    );

    [LibraryImport(Screen, EntryPoint = "XSendEvent")]
    private static partial int Send(nint connection, nint window, int passesOn, nint hearers, Message* message);

    [LibraryImport(Screen, EntryPoint = "XFlush")]
    private static partial int Flush(nint connection);

    [LibraryImport(Screen, EntryPoint = "XFree")]
    private static partial int Free(void* memory);

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Message
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(32)]
        public nint Window;

        [FieldOffset(40)]
        public nint Subject;

        [FieldOffset(48)]
        public int Bits;

        [FieldOffset(56)]
        public nint Adds;

        [FieldOffset(64)]
        public nint State;
    }
}
