using System.Text;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Reports keyboard, mouse and gamepads of the window to the game.</summary>
public static class DesktopInput
{
    private const int Gamepads = 4;

    /// <summary>How far from their middle worn sticks may rest. The digger must not creep away by itself.</summary>
    private const float RestOfWornSticks = 0.2f;

    private static readonly Key[] Keys = Enum.GetValues<Key>()[1..];
    private static readonly MouseButton[] MouseButtons = Enum.GetValues<MouseButton>();
    private static readonly PadButton[] PadButtons = Enum.GetValues<PadButton>()[1..];

    /// <summary>Called once before each frame of the game.</summary>
    internal static void Read(Overlays overlays, NativeClicks clicks)
    {
        var keys = overlays.ShareKeys();
        ReadKeys(keys);
        ReadText(keys);
        ReadGamepads(keys);

        var pointer = overlays.SharePointer();
        var position = ReadPosition();
        // An overlay must see the mouse come before it can take it.
        if (overlays.Open.Count > 0)
            overlays.Input.MoveMouse(position);
        pointer.MoveMouse(position);
        ReadMouse(pointer, clicks);
    }

    private static void ReadKeys(InputState input)
    {
        // The queue also has keys that were pressed and released since the last frame.
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
        {
            if (Enum.IsDefined((Key)key))
                input.Press((Key)key);
        }
        foreach (var key in Keys)
        {
            var native = (KeyboardKey)(int)key;
            if (!Raylib.IsKeyDown(native))
            {
                input.Release(key);
                continue;
            }
            input.Press(key);
            if (Raylib.IsKeyPressedRepeat(native))
                input.Repeat(key);
        }
    }

    private static void ReadText(InputState input)
    {
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
        {
            if (Rune.IsValid(letter))
                input.Type(new Rune(letter).ToString());
        }
    }

    /// <summary>
    /// The game counts in the picture's pixels. So does the mouse, except on a Mac, where it counts in points.
    /// </summary>
    private static Vector2 ReadPosition()
    {
        if (!OperatingSystem.IsMacOS())
            return Raylib.GetMousePosition();

        var size = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        return Raylib.GetMousePosition() * Display.Current.Pixels / Vector2.Max(size, Vector2.One);
    }

    private static void ReadMouse(InputState input, NativeClicks clicks)
    {
        if (!Raylib.IsCursorOnScreen())
            clicks = default;
        input.Turn(clicks.Wheel ?? Raylib.GetMouseWheelMoveV());
        foreach (var button in MouseButtons)
        {
            // Only the moment of the press counts. A press that came while the pointer was locked is still ignored
            // afterwards.
            var native = (Raylib_cs.MouseButton)(int)button;
            if (Raylib.IsMouseButtonPressed(native))
                input.Press(button);
            else if (Raylib.IsMouseButtonDown(native))
                continue;
            // The button was pressed and let go since the last frame. The game gets the press in this frame and the
            // release in the next.
            else if ((clicks.Buttons >> (int)button & 1) != 0 && !input.Mouse.IsDown(button))
                input.Press(button);
            else
                input.Release(button);
        }
    }

    /// <summary>
    /// Gamepads, unlike keys, are also reported to windows in the background while the player plays something else.
    /// </summary>
    private static bool AreGamepadsMeant => Raylib.IsWindowFocused();

    private static void ReadGamepads(InputState input)
    {
        input.MoveStick(Stick.Left, ReadStick(GamepadAxis.LeftX, GamepadAxis.LeftY));
        input.MoveStick(Stick.Right, ReadStick(GamepadAxis.RightX, GamepadAxis.RightY));
        foreach (var button in PadButtons)
        {
            if (IsDown((GamepadButton)(int)button))
                input.Press(button);
            else
                input.Release(button);
        }
    }

    /// <summary>The stick of the gamepad that moves it most.</summary>
    private static Vector2 ReadStick(GamepadAxis x, GamepadAxis y)
    {
        var longest = Vector2.Zero;
        for (var pad = 0; pad < Gamepads && AreGamepadsMeant; pad++)
        {
            if (!Raylib.IsGamepadAvailable(pad))
                continue;

            var value = new Vector2(Raylib.GetGamepadAxisMovement(pad, x), -Raylib.GetGamepadAxisMovement(pad, y));
            if (value.LengthSquared() > longest.LengthSquared())
                longest = value;
        }
        return longest.Length() switch
        {
            < RestOfWornSticks => default,
            > 1 => Vector2.Normalize(longest),
            _ => longest,
        };
    }

    private static bool IsDown(GamepadButton button)
    {
        for (var pad = 0; pad < Gamepads && AreGamepadsMeant; pad++)
        {
            if (Raylib.IsGamepadAvailable(pad) && Raylib.IsGamepadButtonDown(pad, button))
                return true;
        }
        return false;
    }
}
