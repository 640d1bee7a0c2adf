/*
 * Says whether a motion is locked, kept within limits or free.
 */
namespace Engine;

public enum JointMotion
{
    Locked,
    Limited,
    Free,
}
