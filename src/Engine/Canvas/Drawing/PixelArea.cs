/*
 * Holds a rectangle in whole numbers, compared by its four values.
 */
namespace Engine;

public readonly record struct PixelArea(int X, int Y, int Width, int Height);
