/*
 * Draws effect quads through one vertex buffer that is filled anew for every piece. The
 * constructor makes the vertex array, the changeable vertices and a fixed index list that all
 * pieces share. Draw sets blending, shader and atlas once, then repeats: upload a piece, draw it,
 * go on with the rest. Vertices must come in fours, one group for each quad.
 */
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Draws an effect batch, in as many pieces as its size needs.</summary>
internal sealed unsafe class EffectPainter : IDisposable
{
    private const int VertexSize = 28;
    /// <summary>
    /// The indices are 16 bits wide, which limits a piece: 8192 quads have 32768 vertices, so the
    /// highest index is 32767 and still fits.
    /// </summary>
    private const int Quads = 8192;

    private readonly ShaderLibrary _shaders;
    private readonly uint _array;
    private readonly uint _vertices;
    private readonly uint _indices;

    public EffectPainter(ShaderLibrary shaders)
    {
        _shaders = shaders;
        _array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_array);
        _vertices = Rlgl.LoadVertexBuffer(null, Quads * 4 * VertexSize, true);
        GpuMesh.DescribeVertex();
        // Replaces what DescribeVertex said about the last four bytes: two normalised 16-bit
        // numbers here, not four whole bytes. It must therefore come after that call.
        Rlgl.SetVertexAttribute(4, 2, 0x1403, true, VertexSize, 24);
        fixed (ushort* first = QuadIndices())
            _indices = Rlgl.LoadVertexBufferElement(first, Quads * 6 * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    /// <param name="grade">The grading of the effects; null when the whole picture is graded afterwards.</param>
    public void Draw(EffectBatch batch, SceneView view, uint atlas, SceneLook? grade, bool coverage)
    {
        var rest = batch.Vertices;
        if (rest.IsEmpty)
            return;

        DrawState.Blended(coverage);
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        var defines =
            grade is not null ? "GRADED"
            : coverage ? ""
            : "SOFT";
        var shader = _shaders.Get("effect.vert", "effect.frag", defines);
        shader.Use();
        if (grade is not null)
            Grading.Set(shader, grade, coverage);
        shader.Set("uViewProjection", view.EngineProjection);
        shader.SetTexture("uAtlas", 0, atlas);
        Rlgl.EnableVertexArray(_array);
        while (!rest.IsEmpty)
        {
            // With 40000 vertices the first piece has 32768 and the second 7232, which is 1808
            // quads or 10848 indices.
            var piece = rest[..Math.Min(rest.Length, Quads * 4)];
            fixed (Vertex* first = piece)
                Rlgl.UpdateVertexBuffer(_vertices, first, piece.Length * VertexSize, 0);
            Rlgl.DrawVertexArrayElements(0, piece.Length / 4 * 6, null);
            rest = rest[piece.Length..];
        }
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_vertices);
        Rlgl.UnloadVertexBuffer(_indices);
    }

    private static ushort[] QuadIndices()
    {
        var indices = new ushort[Quads * 6];
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        // Index 7 belongs to quad 1 and is its second corner: 7 / 6 * 4 + corners[1] = 5.
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (ushort)(i / 6 * 4 + corners[i % 6]);
        return indices;
    }
}
