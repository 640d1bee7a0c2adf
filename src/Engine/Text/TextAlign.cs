/*
 * Chooses where lines sit; RichLayout maps it to the library's alignment.
 */
namespace Engine;

public enum TextAlign
{
    Left,
    Center,
    Right,
}
