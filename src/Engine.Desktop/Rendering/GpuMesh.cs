/*
 * Keeps one mesh in buffers on the graphics card and draws it at many places with one call. The
 * constructor uploads vertices and indices, which stay as they are, while the buffer of places is
 * rewritten by each Draw and replaced by a larger one when it is too small. The vertex array
 * remembers which buffer feeds which attribute, so it has to be bound whenever a buffer is
 * described. Outline directions are added only when PrepareOutline is first called. The lists
 * Seen, Faded and Shadows are filled and read by others.
 */
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A mesh in the graphics card's memory, with room for the places where it is drawn.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    /// <summary>
    /// Must match the offsets in DescribeVertex: 12 bytes for three floats, then four groups of 4
    /// bytes.
    /// </summary>
    private const int VertexSize = 28;
    private const int InstanceSize = 64;
    /// <summary>
    /// A matrix takes four attributes, one for each row: 5 to 8. The outline therefore starts at 9.
    /// </summary>
    private const uint FirstInstanceAttribute = 5;
    private const uint OutlineAttribute = 9;

    private readonly uint _array;
    private readonly uint _vertices;
    private readonly uint _indices;
    private uint _instances;
    private uint _outline;
    private int _capacity;

    public GpuMesh(Mesh mesh)
    {
        Mesh = mesh;
        Centre = Mirror.Point(mesh.Centre);
        Radius = mesh.Radius;
        // With a radius of 10, a mesh less than 1.2 high counts as ground.
        IsGround = mesh.Max.Y - mesh.Min.Y < .12f * mesh.Radius;
        _array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_array);
        fixed (Vertex* first = mesh.Vertices)
            _vertices = Rlgl.LoadVertexBuffer(first, mesh.Vertices.Length * VertexSize, false);
        DescribeVertex();
        fixed (ushort* first = mesh.Indices)
            _indices = Rlgl.LoadVertexBufferElement(first, mesh.Indices.Length * sizeof(ushort), false);
        MakeRoom(16);
        Rlgl.DisableVertexArray();
    }

    public Mesh Mesh { get; }

    /// <summary>True if it is flat and wide. It is then drawn last, because most of it lies behind something.</summary>
    public bool IsGround { get; }

    /// <summary>The middle of the mesh in the engine's space.</summary>
    public Vector3 Centre { get; }
    public float Radius { get; }
    public int UsedFrame { get; set; }
    public bool IsDisposed { get; private set; }

    public InstanceList Seen { get; } = new();
    public InstanceList Faded { get; } = new();
    public InstanceList Shadows { get; } = new();

    /// <summary>
    /// Describes the vertex buffer that is bound at the moment, into the vertex array that is
    /// bound. EffectPainter calls it for its own buffer too.
    /// </summary>
    public static void DescribeVertex()
    {
        const int Float = 0x1406;
        const int SignedByte = 0x1400;
        const int UnsignedByte = 0x1401;
        Describe(0, 3, Float, false, 0);
        Describe(1, 4, SignedByte, true, 12);
        Describe(2, 4, UnsignedByte, true, 16);
        Describe(3, 4, UnsignedByte, true, 20);
        Describe(4, 4, UnsignedByte, false, 24);
    }

    public void Draw(ReadOnlySpan<Matrix4x4> places)
    {
        if (places.IsEmpty)
            return;

        Rlgl.EnableVertexArray(_array);
        // The array is bound first because MakeRoom describes the new buffer in it. Room for twice
        // the number keeps a slowly growing crowd from needing a new buffer each time: 17 places
        // make room for 34.
        if (places.Length > _capacity)
            MakeRoom(places.Length * 2);
        fixed (Matrix4x4* first = places)
            Rlgl.UpdateVertexBuffer(_instances, first, places.Length * InstanceSize, 0);
        Rlgl.DrawVertexArrayElementsInstanced(0, Mesh.Indices.Length, null, places.Length);
    }

    /// <summary>To be called before it is drawn larger, as its outline.</summary>
    public void PrepareOutline()
    {
        if (_outline != 0)
            return;

        Rlgl.EnableVertexArray(_array);
        fixed (Vector3* first = FindGrowth(Mesh.Vertices))
            _outline = Rlgl.LoadVertexBuffer(first, Mesh.Vertices.Length * sizeof(Vector3), false);
        Rlgl.SetVertexAttribute(OutlineAttribute, 3, 0x1406, false, sizeof(Vector3), 0);
        Rlgl.EnableVertexAttribute(OutlineAttribute);
    }

    public void Dispose()
    {
        // A renderer may still hold this mesh. MeshStore looks at this flag before it gives a
        // remembered one out again.
        IsDisposed = true;
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_vertices);
        Rlgl.UnloadVertexBuffer(_indices);
        Rlgl.UnloadVertexBuffer(_instances);
        if (_outline != 0)
            Rlgl.UnloadVertexBuffer(_outline);
    }

    /// <summary>
    /// The directions in which corners move out. Where hard edges meet, corners have several normals: they move out
    /// together, or the outline would tear there.
    /// </summary>
    private static Vector3[] FindGrowth(Vertex[] vertices)
    {
        // Adds up the normals of all vertices at exactly the same position. At a cube's corner
        // (1,0,0), (0,1,0) and (0,0,1) give about (.58,.58,.58). Opposite normals cancel out and
        // have no direction left, so each such vertex keeps its own.
        var sums = new Dictionary<Vector3, Vector3>();
        foreach (var vertex in vertices)
            sums[vertex.Position] = sums.GetValueOrDefault(vertex.Position) + vertex.Direction;
        return Array.ConvertAll(
            vertices,
            vertex => sums[vertex.Position] is var sum && sum.Length() > .1f ? Vector3.Normalize(sum) : vertex.Direction
        );
    }

    private static void Describe(uint index, int count, int type, bool normalised, int offset)
    {
        Rlgl.SetVertexAttribute(index, count, type, normalised, VertexSize, offset);
        Rlgl.EnableVertexAttribute(index);
    }

    /// <summary>
    /// Drops the old places without copying them, which is enough because Draw writes its places
    /// afterwards. The vertex array must be bound.
    /// </summary>
    private void MakeRoom(int count)
    {
        if (_instances != 0)
            Rlgl.UnloadVertexBuffer(_instances);
        _capacity = count;
        _instances = Rlgl.LoadVertexBuffer(null, count * InstanceSize, true);
        for (var row = 0; row < 4; row++)
        {
            var attribute = FirstInstanceAttribute + (uint)row;
            Rlgl.SetVertexAttribute(attribute, 4, 0x1406, false, InstanceSize, row * 16);
            Rlgl.EnableVertexAttribute(attribute);
            // Moves on once for each copy instead of once for each vertex, so all vertices of a
            // copy get the same matrix.
            Rlgl.SetVertexAttributeDivisor(attribute, 1);
        }
    }
}
