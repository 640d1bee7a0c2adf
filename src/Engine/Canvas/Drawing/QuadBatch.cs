/*
 * Collects quads of four vertices and groups neighbours that share a texture into runs. A frame
 * goes from Begin over Quad and Polygon calls to End; Begin swaps two sets of buffers, so that End
 * can compare the new frame with the last. Upright rectangles are cut to the clip by arithmetic,
 * while turned ones go through Polygon, which cuts them edge by edge. Both get their vertices from
 * Take, which begins a new run when the texture changes.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The quads of one frame, in drawing order. It clips them itself, so masks and lists cost no draw call, and keeps the
/// last frame's to tell whether anything changed.
/// </summary>
public sealed class QuadBatch
{
    /// <summary>
    /// Room for 1024 quads at first; Take doubles it when it is full.
    /// </summary>
    private CanvasVertex[] _vertices = new CanvasVertex[4096];
    private CanvasVertex[] _before = new CanvasVertex[4096];
    private List<CanvasRun> _runs = [];
    private List<CanvasRun> _runsBefore = [];
    private int _quads;
    private int _quadsBefore;
    private ITexture? _texture;
    private int _runStart;
    private Area _clip;

    /// <summary>
    /// In pixels. It applies when a quad is added, so a change leaves earlier quads as they are.
    /// </summary>
    public Area Clip
    {
        get => _clip;
        set => _clip = value;
    }

    public int Quads => _quads;

    /// <summary>
    /// Holds closed runs; the run still being filled joins them in End.
    /// </summary>
    public ReadOnlySpan<CanvasRun> Runs => CollectionsMarshal.AsSpan(_runs);

    /// <summary>
    /// Get it anew after adding quads or after Begin, since the array behind it may be another one
    /// by then.
    /// </summary>
    public ReadOnlySpan<CanvasVertex> Vertices => _vertices.AsSpan(0, _quads * 4);

    /// <summary>False when the finished frame equals the one before.</summary>
    public bool HasChanged { get; private set; }

    public void Begin(Vector2 screen)
    {
        (_vertices, _before) = (_before, _vertices);
        (_runs, _runsBefore) = (_runsBefore, _runs);
        // Must come before Restart, which sets the count to zero.
        _quadsBefore = _quads;
        Clip = new Area(0, 0, screen.X, screen.Y);
        Restart();
    }

    /// <summary>Forgets the quads of this frame and starts it again.</summary>
    public void Restart()
    {
        _runs.Clear();
        _quads = 0;
        _runStart = 0;
        _texture = null;
    }

    public void End()
    {
        // The last run has no change of texture after it to close it, so it is closed here, before
        // the runs are compared.
        CloseRun();
        // The cheap count goes first. Runs are compared too, because equal vertices may belong to
        // other textures. A new Version of a texture does not count as a change here.
        HasChanged =
            _quads != _quadsBefore
            || !MemoryMarshal
                .AsBytes(Vertices)
                .SequenceEqual(MemoryMarshal.AsBytes(_before.AsSpan(0, _quadsBefore * 4)))
            || !CollectionsMarshal.AsSpan(_runs).SequenceEqual(CollectionsMarshal.AsSpan(_runsBefore));
    }

    /// <summary>A rectangle of local units under any matrix; one colour above, one below.</summary>
    public void Quad(ITexture? texture, in Matrix3x2 matrix, in Area at, in Area uv, uint above, uint below)
    {
        // Without turning, skewing or mirroring, the rectangle stays a rectangle with left below
        // right, so the cheaper path will do. With a scale of 2 and a shift of 5, 0 to 10 becomes
        // 5 to 25.
        if (matrix is { M12: 0, M21: 0, M11: > 0, M22: > 0 })
        {
            var upright = new Area(
                at.Left * matrix.M11 + matrix.M31,
                at.Top * matrix.M22 + matrix.M32,
                at.Right * matrix.M11 + matrix.M31,
                at.Bottom * matrix.M22 + matrix.M32
            );
            Quad(texture, upright, uv, above, below);
            return;
        }

        // Upper left, lower left, lower right, upper right: the same order as in the upright path.
        Span<CanvasVertex> corners =
        [
            Vertex(matrix, at.Left, at.Top, uv.Left, uv.Top, above),
            Vertex(matrix, at.Left, at.Bottom, uv.Left, uv.Bottom, below),
            Vertex(matrix, at.Right, at.Bottom, uv.Right, uv.Bottom, below),
            Vertex(matrix, at.Right, at.Top, uv.Right, uv.Top, above),
        ];
        Polygon(texture, corners);
    }

    /// <summary>An upright rectangle in pixels.</summary>
    public void Quad(ITexture? texture, in Area at, in Area uv, uint above, uint below)
    {
        float left = at.Left,
            top = at.Top,
            right = at.Right,
            bottom = at.Bottom,
            u0 = uv.Left,
            v0 = uv.Top,
            u1 = uv.Right,
            v1 = uv.Bottom;
        if (right <= _clip.Left || left >= _clip.Right || bottom <= _clip.Top || top >= _clip.Bottom)
            return;
        // Besides dropping empty rectangles, this keeps the divisions below from dividing by zero.
        if (right <= left || bottom <= top)
            return;
        // Areas that only take the pointer are invisible, but drawing them would cost as much as if they were seen.
        if ((above | below) == 0)
            return;

        if (left < _clip.Left)
        {
            // The texture edge moves by the share cut off, so the picture is cropped, not
            // squeezed. From 0 to 100 with the clip at 25, u0 goes from 0 to 0.25. It must come
            // before left changes, as it needs the old width.
            u0 += (u1 - u0) * (_clip.Left - left) / (right - left);
            left = _clip.Left;
        }

        if (right > _clip.Right)
        {
            // Works on what the left cut has kept: from 25 to 100 with u from 0.25 to 1 and the
            // clip ending at 75, u1 loses 0.75 * 25 / 75 and becomes 0.75.
            u1 -= (u1 - u0) * (right - _clip.Right) / (right - left);
            right = _clip.Right;
        }

        if (top < _clip.Top)
        {
            v0 += (v1 - v0) * (_clip.Top - top) / (bottom - top);
            top = _clip.Top;
        }

        if (bottom > _clip.Bottom)
        {
            v1 -= (v1 - v0) * (bottom - _clip.Bottom) / (bottom - top);
            bottom = _clip.Bottom;
        }

        var quad = Take(texture);
        quad[0] = new CanvasVertex(left, top, u0, v0, above);
        quad[1] = new CanvasVertex(left, bottom, u0, v1, below);
        quad[2] = new CanvasVertex(right, bottom, u1, v1, below);
        quad[3] = new CanvasVertex(right, top, u1, v0, above);
    }

    public static CanvasVertex Vertex(in Matrix3x2 matrix, float x, float y, float u, float v, uint color) =>
        new(x * matrix.M11 + y * matrix.M21 + matrix.M31, x * matrix.M12 + y * matrix.M22 + matrix.M32, u, v, color);

    /// <summary>A convex shape of at most twelve corners in pixels.</summary>
    public void Polygon(ITexture? texture, ReadOnlySpan<CanvasVertex> corners)
    {
        // Each of the four cuts adds at most one corner to a convex shape, so twelve corners
        // become sixteen at most.
        Span<CanvasVertex> shape = stackalloc CanvasVertex[16];
        Span<CanvasVertex> cut = stackalloc CanvasVertex[16];
        corners.CopyTo(shape);
        var count = corners.Length;
        if (!IsInside(corners))
            for (var edge = 0; edge < 4 && count > 0; edge++)
            {
                // The result goes back into shape, because the next edge cuts what this one has
                // left. A count of zero means nothing is visible and ends the loop.
                count = CutAt(edge, shape[..count], cut);
                cut[..count].CopyTo(shape);
            }

        // A fan around the first corner, two triangles per quad: six corners give 0 1 2 3 and 0 3
        // 4 5. Fewer than three corners give nothing.
        for (var i = 1; i + 1 < count; i += 2)
        {
            var quad = Take(texture);
            quad[0] = shape[0];
            quad[1] = shape[i];
            quad[2] = shape[i + 1];
            // An odd number of corners leaves a single triangle, so its last corner is doubled:
            // five corners end with 0 3 4 4.
            quad[3] = i + 2 < count ? shape[i + 2] : shape[i + 1];
        }
    }

    /// <summary>How many pixels of the atlas are seen, each counted once.</summary>
    internal long CountPictured(int atlasSize)
    {
        // Lets the run still being filled take part in the count.
        CloseRun();
        HashSet<(float, float, float, float)> pictures = [];
        var share = 0.0;
        foreach (var run in Runs)
        {
            if (run.Texture is not null)
                continue;
            for (var i = run.First * 4; i < (run.First + run.Count) * 4; i += 4)
            {
                // Corners 0 and 2 lie opposite each other and so span the rectangle in the
                // texture.
                var (from, to) = (_vertices[i], _vertices[i + 2]);
                if (pictures.Add((from.U, from.V, to.U, to.V)))
                    share += Math.Abs((to.U - from.U) * (to.V - from.V));
            }
        }
        // A quarter of the width by a quarter of the height in an atlas of 2048 gives 262144
        // pixels.
        return (long)(share * atlasSize * atlasSize);
    }

    /// <summary>Moves the quads from <paramref name="first"/> on, for canvases that stand in the world.</summary>
    internal Span<CanvasVertex> From(int first) => _vertices.AsSpan(first * 4, (_quads - first) * 4);

    /// <summary>
    /// Fill the returned four vertices before the next call, which may move the batch to a larger
    /// array.
    /// </summary>
    private Span<CanvasVertex> Take(ITexture? texture)
    {
        if (!ReferenceEquals(texture, _texture))
        {
            // Closes before the texture changes, since the run is recorded with the old one.
            CloseRun();
            _texture = texture;
        }

        if (_quads * 4 == _vertices.Length)
            Array.Resize(ref _vertices, _vertices.Length * 2);
        return _vertices.AsSpan(_quads++ * 4, 4);
    }

    private void CloseRun()
    {
        // An empty run is left out, as when the first quad of a frame has a texture of its own.
        if (_quads > _runStart)
            _runs.Add(new CanvasRun(_texture, _runStart, _quads - _runStart));
        _runStart = _quads;
    }

    private bool IsInside(ReadOnlySpan<CanvasVertex> corners)
    {
        foreach (ref readonly var corner in corners)
            for (var edge = 0; edge < 4; edge++)
                if (Distance(corner, edge) < 0)
                    return false;
        return true;
    }

    /// <summary>
    /// Walks around the shape, keeps corners on the inner side of one clip edge and adds a point
    /// wherever a side crosses it. Returns the number of corners written to cut.
    /// </summary>
    private int CutAt(int edge, ReadOnlySpan<CanvasVertex> shape, Span<CanvasVertex> cut)
    {
        var count = 0;
        for (var i = 0; i < shape.Length; i++)
        {
            ref readonly var from = ref shape[i];
            ref readonly var to = ref shape[(i + 1) % shape.Length];
            float here = Distance(from, edge),
                there = Distance(to, edge);
            if (here >= 0)
                cut[count++] = from;
            // One distance is negative and the other is not, so the divisor is never zero. With 30
            // here and -10 there, the crossing lies at 30 / 40 = 0.75 of the way.
            if (here >= 0 != there >= 0)
                cut[count++] = CanvasVertex.Mix(from, to, here / (here - there));
        }

        return count;
    }

    /// <summary>
    /// Pixels from a clip edge, negative outside; a corner right on the edge counts as inside.
    /// </summary>
    private float Distance(in CanvasVertex corner, int edge) =>
        edge switch
        {
            0 => corner.X - _clip.Left,
            1 => _clip.Right - corner.X,
            2 => corner.Y - _clip.Top,
            _ => _clip.Bottom - corner.Y,
        };
}
