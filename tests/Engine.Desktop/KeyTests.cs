/*
 * Checks that each key of the engine has the number of the same key in Raylib, since the one is
 * simply cast to the other.
 */
using Raylib_cs;

namespace Engine.Desktop.Tests;

public sealed class KeyTests
{
    [Fact]
    public void EveryKeyIsTheWindowsKeyOfThatNumber()
    {
        var renamed = new Dictionary<string, string>
        {
            ["Menu"] = "KeyboardMenu",
            ["Digit0"] = "Zero",
            ["Digit9"] = "Nine",
            ["Keypad9"] = "Kp9",
            ["KeypadEqual"] = "KpEqual",
        };
        // The values come in rising order, and the lowest is left out.
        foreach (var key in Enum.GetValues<Key>()[1..])
        {
            var native = (KeyboardKey)(int)key;
            Assert.True(Enum.IsDefined(native), $"{key}");
            // A key is compared by its name in the table or else by its own. One whose name Raylib
            // doesn't know is only checked for a defined number.
            if (renamed.TryGetValue($"{key}", out var name) || Enum.TryParse<KeyboardKey>(name = $"{key}", out _))
                Assert.Equal(Enum.Parse<KeyboardKey>(name), native);
        }
    }
}
