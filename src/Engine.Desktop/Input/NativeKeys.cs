using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Tells what is written on the user's own keys: where an English keyboard has its Q, a French one has its A. A Mac is not asked.
/// </summary>
internal static unsafe partial class NativeKeys
{
    private const string Screen = "libX11.so.6";
    private const int TheKeyboard = 0x100;
    private const int FirstOfLinux = 8;
    private const uint FromPlaceToKey = 1;

    /// <summary>From the English Q to the key beside the right Shift.</summary>
    private const int FirstPlace = 16;
    private const int LastPlace = 53;

    /// <summary>The letters of an English keyboard, and the number that the first key of each row has on every one.</summary>
    private static readonly (string Letters, int First)[] Rows =
    [
        ("QWERTYUIOP", 16),
        ("ASDFGHJKL", 30),
        ("ZXCVBNM", 44),
    ];

    public static string Read(Key key)
    {
        var usual = $"{key}";
        foreach (var (letters, first) in Rows)
        {
            var place = usual.Length == 1 ? letters.IndexOf(usual[0]) : -1;
            if (place < 0)
                continue;
            var sign = ReadLetter(first + place);
            // Keyboards of other alphabets have the English letters besides. Dvorak's have them elsewhere.
            return sign < 128 && (char.IsAsciiLetter((char)sign) || IsElsewhere(usual[0]))
                ? $"{char.ToUpperInvariant((char)sign)}"
                : usual;
        }
        return usual;
    }

    private static bool IsElsewhere(char letter)
    {
        for (var place = FirstPlace; place <= LastPlace; place++)
        {
            if (ReadLetter(place) == char.ToLowerInvariant(letter))
                return true;
        }
        return false;
    }

    private static nuint ReadLetter(int place)
    {
        if (OperatingSystem.IsWindows())
            return MapKey((uint)place, FromPlaceToKey);
        if (NativeScreen.Connection == 0)
            return 0;

        // The first byte is the language that is chosen just now.
        var state = stackalloc byte[64];
        var isKnown = GetState(NativeScreen.Connection, TheKeyboard, state) == 0;
        return GetLetter(NativeScreen.Connection, (byte)(place + FirstOfLinux), isKnown ? state[0] : 0u, 0);
    }

    [LibraryImport("user32", EntryPoint = "MapVirtualKeyW")]
    private static partial uint MapKey(uint place, uint way);

    [LibraryImport(Screen, EntryPoint = "XkbGetState")]
    private static partial int GetState(nint connection, uint device, byte* state);

    [LibraryImport(Screen, EntryPoint = "XkbKeycodeToKeysym")]
    private static partial nuint GetLetter(nint connection, byte key, uint language, uint level);
}
