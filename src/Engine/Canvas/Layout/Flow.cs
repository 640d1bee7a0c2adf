/*
 * Selects how Group places children; Column runs Row's arithmetic with X and Y swapped.
 */
namespace Engine;

public enum Flow
{
    Row,
    Column,
    Grid,
}
