using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Tells what is written on the user's own keys: where an English keyboard has its Q, a French one has its A. A Mac is
/// not asked.
/// </summary>
internal static unsafe partial class NativeKeys
{
    private const string Screen = "libX11.so.6";
    private const int TheKeyboard = 0x100;
    private const int FirstOfLinux = 8;
    private const uint FromPlaceToKey = 1;

    /// <summary>
    /// The signs of an English keyboard, and the number that the first key of each row has on every one.
    /// </summary>
    private static readonly (string Signs, int First)[] Rows =
    [
        ("QWERTYUIOP[]", 16),
        ("ASDFGHJKL;'", 30),
        ("ZXCVBNM,./", 44),
    ];

    public static string Read(Key key)
    {
        foreach (var (signs, first) in Rows)
        {
            var place = signs.IndexOf((char)key);
            if (place < 0)
                continue;
            var sign = ReadSign(first + place);
            // Keyboards of other alphabets have the English letters besides. Dvorak's have them elsewhere.
            if (sign < 128 && (char.IsAsciiLetter((char)sign) || IsSomewhere((char)key)))
                return $"{char.ToUpperInvariant((char)sign)}";
        }
        return $"{key}";
    }

    private static bool IsSomewhere(char sign) =>
        Array.Exists(
            Rows,
            row =>
                Enumerable
                    .Range(row.First, row.Signs.Length)
                    .Any(place => ReadSign(place) == char.ToLowerInvariant(sign))
        );

    private static nuint ReadSign(int place)
    {
        if (OperatingSystem.IsWindows())
            return MapKey((uint)place, FromPlaceToKey);
        if (NativeScreen.Connection == 0)
            return 0;

        // The first byte is the language that is chosen just now.
        var state = stackalloc byte[64];
        var isKnown = GetState(NativeScreen.Connection, TheKeyboard, state) == 0;
        return GetSign(NativeScreen.Connection, (byte)(place + FirstOfLinux), isKnown ? state[0] : 0u, 0);
    }

    [LibraryImport("user32", EntryPoint = "MapVirtualKeyW")]
    private static partial uint MapKey(uint place, uint way);

    [LibraryImport(Screen, EntryPoint = "XkbGetState")]
    private static partial int GetState(nint connection, uint device, byte* state);

    [LibraryImport(Screen, EntryPoint = "XkbKeycodeToKeysym")]
    private static partial nuint GetSign(nint connection, byte key, uint language, uint level);
}
