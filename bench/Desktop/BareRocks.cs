/*
 * Draws one mesh many times with a single instanced call, a low mark to hold the full renderer
 * against. The constructor ties corners, indices and one matrix per copy to a vertex array, so it
 * needs an open window with its graphics context. Draw then only uploads the matrices and issues
 * the call.
 */
using Engine.Desktop;
using Raylib_cs;
using Mesh = Engine.Mesh;

namespace Bench.Desktop;

/// <summary>Draws many rocks in the plainest way, to compare with: places in a buffer, one call, no light.</summary>
internal sealed unsafe class BareRocks : IDrawLayer, IDisposable
{
    private const string VertexCode = """
        #version 330
        layout(location = 0) in vec3 corner;
        layout(location = 1) in mat4 place;
        void main() { gl_Position = place * vec4(corner, 1.0); }
        """;

    private const string PixelCode = """
        #version 330
        out vec4 color;
        void main() { color = vec4(1.0); }
        """;

    private readonly Matrix4x4[] _places;
    private readonly int _indices;
    private readonly uint _shader = Raylib.LoadShaderFromMemory(VertexCode, PixelCode).Id;
    private readonly uint _array = Rlgl.LoadVertexArray();
    private readonly uint _buffer;

    public BareRocks(Mesh mesh, int count)
    {
        _indices = mesh.Indices.Length;
        _places = new Matrix4x4[count];
        // All copies lie on the same spot, shrunk to two thousandths, so they cover hardly any
        // pixels.
        Array.Fill(_places, Matrix4x4.CreateScale(.002f));
        Rlgl.EnableVertexArray(_array);
        fixed (Vertex* first = mesh.Vertices)
            Rlgl.LoadVertexBuffer(first, mesh.Vertices.Length * sizeof(Vertex), false);
        Rlgl.SetVertexAttribute(0, 3, 0x1406, false, sizeof(Vertex), 0);
        Rlgl.EnableVertexAttribute(0);
        // The vertex array is enabled here and remembers this index buffer, so Draw need not bind
        // it again.
        fixed (ushort* first = mesh.Indices)
            Rlgl.LoadVertexBufferElement(first, _indices * sizeof(ushort), false);
        _buffer = Rlgl.LoadVertexBuffer(null, count * sizeof(Matrix4x4), true);
        // A mat4 input takes four slots: rows 0 to 3 go to slots 1 to 4, at bytes 0, 16, 32 and
        // 48. The divisor of 1 moves on once per copy instead of once per corner.
        for (var row = 0; row < 4; row++)
        {
            Rlgl.SetVertexAttribute((uint)row + 1, 4, 0x1406, false, sizeof(Matrix4x4), row * 16);
            Rlgl.EnableVertexAttribute((uint)row + 1);
            Rlgl.SetVertexAttributeDivisor((uint)row + 1, 1);
        }
        Rlgl.DisableVertexArray();
    }

    public int Order => 0;

    public void Draw(Vector2 pixels)
    {
        Rlgl.EnableShader(_shader);
        Rlgl.EnableVertexArray(_array);
        // The matrices are sent in each frame although they never change. For 2,025 copies of 64
        // bytes that is 129,600 bytes.
        fixed (Matrix4x4* first = _places)
            Rlgl.UpdateVertexBuffer(_buffer, first, _places.Length * sizeof(Matrix4x4), 0);
        Rlgl.DrawVertexArrayElementsInstanced(0, _indices, null, _places.Length);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }

    public void Dispose() => Rlgl.UnloadVertexArray(_array);
}
