using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A corner as the graphics card reads it: pixels, share of the texture, premultiplied red, green, blue, alpha.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct CanvasVertex(float x, float y, float u, float v, uint color)
{
    public float X = x;
    public float Y = y;
    public float U = u;
    public float V = v;
    public uint Color = color;

    public static CanvasVertex Mix(in CanvasVertex a, in CanvasVertex b, float t) =>
        new(
            a.X + (b.X - a.X) * t,
            a.Y + (b.Y - a.Y) * t,
            a.U + (b.U - a.U) * t,
            a.V + (b.V - a.V) * t,
            t < 0.5f ? a.Color : b.Color
        );
}
