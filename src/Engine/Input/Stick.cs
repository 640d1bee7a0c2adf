/*
 * Says which gamepad stick is meant, as when VirtualStick moves one.
 */
namespace Engine;

public enum Stick
{
    Left,
    Right,
}
