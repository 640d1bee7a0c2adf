/*
 * Picks which of its own axes a capsule's length follows.
 */
namespace Engine;

public enum Axis
{
    X,
    Y,
    Z,
}
