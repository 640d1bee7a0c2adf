/*
 * Tells mouse buttons apart; without a None, the default is Left.
 */
namespace Engine;

public enum MouseButton
{
    Left,
    Right,
    Middle,
    Side,
    Extra,
    Forward,
    Back,
}
