/*
 * Tells the forms of a Convex apart, for example when ConvexCollider picks a physics shape.
 */
namespace Engine;

internal enum ConvexKind
{
    Ball,
    Capsule,
    Box,
    Triangle,
    Hull,
}
