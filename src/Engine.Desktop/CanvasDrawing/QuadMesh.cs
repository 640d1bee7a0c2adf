/*
 * Holds the canvas's quads in one growing vertex buffer and draws ranges of them through a fixed
 * index buffer. Upload must have run before Draw, which splits a range at block borders because
 * the 16-bit indices reach the vertices of one block only. For each block, Describe moves the
 * start of the vertex attributes, so the same indices serve again.
 */
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// The vertices of the canvas on the graphics card. Quads share one list of corners, which counts to 65,536.
/// </summary>
internal sealed unsafe class QuadMesh : IDisposable
{
    /// <summary>
    /// With 4 corners each, the highest index is 65,535, the largest that a ushort holds.
    /// </summary>
    private const int QuadsPerBlock = 16384;
    private const int Float = 0x1406;
    private const int Byte = 0x1401;
    private static readonly int QuadSize = 4 * sizeof(CanvasVertex);
    private readonly uint _layout = Rlgl.LoadVertexArray();
    private readonly uint _corners;
    private uint _vertices;
    private int _capacity;

    public QuadMesh()
    {
        ReadOnlySpan<int> twoTriangles = [0, 1, 2, 0, 2, 3];
        var corners = new ushort[QuadsPerBlock * 6];
        // Index 7, for example, belongs to quad 1: 7 / 6 * 4 + 1 = 5.
        for (var i = 0; i < corners.Length; i++)
            corners[i] = (ushort)(i / 6 * 4 + twoTriangles[i % 6]);

        Rlgl.EnableVertexArray(_layout);
        fixed (ushort* data = corners)
            _corners = Rlgl.LoadVertexBufferElement(data, corners.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    public void Upload(ReadOnlySpan<CanvasVertex> vertices)
    {
        if (vertices.Length > _capacity)
        {
            if (_vertices != 0)
                Rlgl.UnloadVertexBuffer(_vertices);
            // Reserves half as much again, so a slowly growing canvas seldom needs a new buffer:
            // 20,000 vertices reserve 30,000. The old content is not copied, since Upload writes
            // from the start.
            _capacity = Math.Max(vertices.Length * 3 / 2, 16384);
            _vertices = Rlgl.LoadVertexBuffer(null, _capacity * sizeof(CanvasVertex), true);
        }

        fixed (CanvasVertex* data = vertices)
            Rlgl.UpdateVertexBuffer(_vertices, data, vertices.Length * sizeof(CanvasVertex), 0);
    }

    /// <returns>The number of draw calls.</returns>
    public int Draw(int first, int count)
    {
        Rlgl.EnableVertexArray(_layout);
        Rlgl.EnableVertexBuffer(_vertices);
        Rlgl.EnableVertexBufferElement(_corners);
        var calls = 0;
        while (count > 0)
        {
            var block = first / QuadsPerBlock * QuadsPerBlock;
            // Stops at the end of the block: 1,000 quads from quad 16,000 on become 384 in the
            // first block and 616 in the next, in two calls.
            var quads = Math.Min(count, block + QuadsPerBlock - first);
            Describe(block * QuadSize);
            Rlgl.DrawVertexArrayElements((first - block) * 6, quads * 6, null);
            first += quads;
            count -= quads;
            calls++;
        }

        Rlgl.DisableVertexArray();
        Rlgl.DisableVertexBuffer();
        Rlgl.DisableVertexBufferElement();
        return calls;
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_layout);
        Rlgl.UnloadVertexBuffer(_corners);
        if (_vertices != 0)
            Rlgl.UnloadVertexBuffer(_vertices);
    }

    private static void Describe(int start)
    {
        // Locations and offsets match the inputs of CanvasShader: position, share, and a tint
        // whose bytes are scaled to 0 to 1.
        Rlgl.SetVertexAttribute(0, 2, Float, false, sizeof(CanvasVertex), start);
        Rlgl.SetVertexAttribute(1, 2, Float, false, sizeof(CanvasVertex), start + 8);
        Rlgl.SetVertexAttribute(2, 4, Byte, true, sizeof(CanvasVertex), start + 16);
        Rlgl.EnableVertexAttribute(0);
        Rlgl.EnableVertexAttribute(1);
        Rlgl.EnableVertexAttribute(2);
    }
}
