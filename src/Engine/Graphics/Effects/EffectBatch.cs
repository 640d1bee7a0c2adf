namespace Engine;

/// <summary>
/// Collects the quads of all effects of one picture: puffs, sparks, trails, lines and decals, light and paint alike.
/// </summary>
public sealed class EffectBatch
{
    private const uint Left = 0x81;
    private const uint Right = 0x7f;
    private const uint Middle = 0;

    /// <summary>
    /// The most that a puff is drawn nearer, in world units. A larger glow would shine through walls.
    /// </summary>
    private const float MostNearer = 1.2f;

    private readonly List<ShardPlace> _shards = [];
    private Vertex[] _vertices = new Vertex[4096];
    private int _count;

    /// <summary>
    /// Finds a picture's place in the atlas (left, top, right, bottom; 0 to 1); null while there is none.
    /// </summary>
    internal Func<Sprite, Vector4>? Pictures { get; set; }
    internal List<ShardPlace> Shards => _shards;

    /// <summary>Where the picture is seen from; set before anything is added.</summary>
    public Vector3 Eye { get; private set; }
    public Vector3 EyeRight { get; private set; }
    public Vector3 EyeUp { get; private set; }
    public ReadOnlySpan<Vertex> Vertices => _vertices.AsSpan(0, _count);

    public void Begin(Vector3 eye, Quaternion turn)
    {
        _count = 0;
        _shards.Clear();
        Eye = eye;
        EyeRight = Vector3.Transform(Vector3.UnitX, turn);
        EyeUp = Vector3.Transform(Vector3.UnitY, turn);
    }

    /// <summary>
    /// A disc that faces the eye. It is drawn nearer than its place by its radius, and smaller to look the same. So the
    /// floor under a cloud of dust does not cut it off.
    /// </summary>
    /// <param name="added">1 adds light, 0 covers like paint.</param>
    /// <param name="hardness">0 fades from the middle on, 1 has an edge.</param>
    public void Puff(Vector3 at, float radius, Color color, float added, float hardness = 0)
    {
        var way = Eye - at;
        var nearer = Math.Min(Math.Min(radius, MostNearer) / (way.Length() + 1e-3f), .5f);
        at += way * nearer;
        var x = EyeRight * (radius * (1 - nearer));
        var y = EyeUp * (radius * (1 - nearer));
        Quad(at - x - y, at + x - y, at + x + y, at - x + y, color, added, hardness);
    }

    /// <summary>A drawn-out spark or a beam between two points, soft at its ends.</summary>
    public void Streak(Vector3 from, Vector3 to, float radius, Color color, float added = 1, float hardness = .2f)
    {
        var side = SideOf(from, to) * radius;
        Quad(from - side, from + side, to + side, to - side, color, added, hardness);
    }

    /// <summary>A disc that lies on the floor.</summary>
    public void FloorDisc(Vector3 at, float radius, Color color, float added = 0, float hardness = .1f)
    {
        var x = Vector3.UnitX * radius;
        var z = Vector3.UnitZ * radius;
        Quad(at - x - z, at + x - z, at + x + z, at - x + z, color, added, hardness);
    }

    /// <param name="hole">0 is a full disc, .9 a thin ring.</param>
    public void Quad(
        Vector3 a,
        Vector3 b,
        Vector3 c,
        Vector3 d,
        Color color,
        float added,
        float hardness,
        float hole = 0
    )
    {
        var rgba = color.ToRgba32();
        var shape = Shape(added, hardness, false) | (uint)(Math.Clamp(hole, 0, 1) * 255) << 24;
        Add(a, Left | Left << 8, rgba, shape, 0);
        Add(b, Right | Left << 8, rgba, shape, 0);
        Add(c, Right | Right << 8, rgba, shape, 0);
        Add(d, Left | Right << 8, rgba, shape, 0);
    }

    /// <summary>A piece of a band. Only its long sides are soft, so that pieces join without a seam.</summary>
    public void Band(
        Vector3 fromLeft,
        Vector3 fromRight,
        Vector3 toRight,
        Vector3 toLeft,
        Color from,
        Color to,
        float added
    )
    {
        var shape = Shape(added, 0, false);
        Add(fromLeft, Middle | Left << 8, from.ToRgba32(), shape, 0);
        Add(fromRight, Middle | Right << 8, from.ToRgba32(), shape, 0);
        Add(toRight, Middle | Right << 8, to.ToRgba32(), shape, 0);
        Add(toLeft, Middle | Left << 8, to.ToRgba32(), shape, 0);
    }

    /// <summary>A plain four-sided area with sharp edges.</summary>
    public void Area(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color, float added)
    {
        var rgba = color.ToRgba32();
        var shape = Shape(added, 1, false);
        Add(a, Middle, rgba, shape, 0);
        Add(b, Middle, rgba, shape, 0);
        Add(c, Middle, rgba, shape, 0);
        Add(d, Middle, rgba, shape, 0);
    }

    /// <summary>A drawn picture; its corners are given from the lower left one on, against the clock.</summary>
    public void Picture(Sprite sprite, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color, float added = 0)
    {
        if (Pictures is null)
            return;

        var area = Pictures(sprite);
        var rgba = color.ToRgba32();
        var shape = Shape(added, 0, true);
        Add(a, 0, rgba, shape, Place(area.X, area.W));
        Add(b, 0, rgba, shape, Place(area.Z, area.W));
        Add(c, 0, rgba, shape, Place(area.Z, area.Y));
        Add(d, 0, rgba, shape, Place(area.X, area.Y));
    }

    /// <summary>A copy of a model, lit like the scene.</summary>
    public void Shard(Model model, in Matrix4x4 place, Color tint, float glow) =>
        _shards.Add(new(model, place, tint, glow));

    /// <summary>The direction across a line, as the eye sees it, with length 1.</summary>
    public Vector3 SideOf(Vector3 from, Vector3 to)
    {
        var side = Vector3.Cross(to - from, Eye - from);
        var length = side.Length();
        return length < 1e-6f ? EyeRight : side / length;
    }

    private void Add(Vector3 position, uint corner, uint color, uint shape, uint picture)
    {
        if (_count == _vertices.Length)
            Array.Resize(ref _vertices, _count * 2);
        _vertices[_count++] = new()
        {
            Position = position,
            Normal = corner,
            Color = color,
            Surface = shape,
            Joints = picture,
        };
    }

    private static uint Shape(float added, float hardness, bool isPicture) =>
        (uint)(Math.Clamp(added, 0, 1) * 255)
        | (uint)(Math.Clamp(hardness, 0, 1) * 255) << 8
        | (isPicture ? 0xff0000u : 0);

    private static uint Place(float x, float y) => (uint)(x * 65535) | (uint)(y * 65535) << 16;
}

/// <summary>A model that an effect shows for one picture.</summary>
internal readonly record struct ShardPlace(Model Model, Matrix4x4 Place, Color Tint, float Glow);
