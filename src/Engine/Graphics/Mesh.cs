using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// One corner as the graphics card reads it: 28 bytes. Four-byte fields hold their first component lowest.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct Vertex
{
    public Vector3 Position;

    /// <summary>x, y, z as signed bytes, 127 being 1.</summary>
    public uint Normal;

    /// <summary>Red, green, blue; the fourth byte is how strongly the corner glows by itself.</summary>
    public uint Color;

    /// <summary>How much the object's tint colours it, gloss, swaying in the wind, unused.</summary>
    public uint Surface;

    /// <summary>Two joints, the weight of the first, unused.</summary>
    public uint Joints;

    /// <summary>What <see cref="Normal"/> holds.</summary>
    public Vector3 Direction
    {
        readonly get => new Vector3((sbyte)Normal, (sbyte)(Normal >> 8), (sbyte)(Normal >> 16)) / 127;
        set => Normal = Pack(value.X) | Pack(value.Y) << 8 | Pack(value.Z) << 16;
    }

    private static uint Pack(float part) => (byte)(sbyte)MathF.Round(part * 127);
}

/// <summary>Triangles ready to draw. Immutable and shared by everything that shows it.</summary>
public sealed class Mesh : ISharedData
{
    public Mesh(string name, Vertex[] vertices, ushort[] indices)
    {
        Name = name;
        Vertices = vertices;
        Indices = indices;
        (Min, Max) = Measure(vertices);
    }

    public string Name { get; }
    public Vertex[] Vertices { get; }
    public ushort[] Indices { get; }
    public Vector3 Min { get; }
    public Vector3 Max { get; }
    public Vector3 Centre => (Min + Max) / 2;
    public float Radius => (Max - Min).Length() / 2;
    public int TriangleCount => Indices.Length / 3;

    /// <summary>True if nothing shows its model any more. A renderer need not keep the mesh.</summary>
    public bool IsForgotten { get; internal set; }

    /// <summary>
    /// For meshes computed from places in a level, with vertices in the engine's left-handed space. A triangle's front
    /// is where <c>Vector3.Cross(b - a, c - a)</c> points.
    /// </summary>
    public static Mesh FromWorld(string name, Vertex[] vertices, ushort[] indices)
    {
        var mirrored = new Vertex[vertices.Length];
        for (var i = 0; i < vertices.Length; i++)
        {
            var vertex = vertices[i];
            vertex.Position.X = -vertex.Position.X;
            vertex.Normal = vertex.Normal & 0xffffff00 | (byte)-(sbyte)(vertex.Normal & 255);
            mirrored[i] = vertex;
        }

        // In a mirror every triangle runs the other way round.
        var turned = new ushort[indices.Length];
        for (var i = 0; i < indices.Length; i += 3)
            (turned[i], turned[i + 1], turned[i + 2]) = (indices[i], indices[i + 2], indices[i + 1]);
        return new Mesh(name, mirrored, turned);
    }

    private static (Vector3 Min, Vector3 Max) Measure(Vertex[] vertices)
    {
        if (vertices.Length == 0)
            return default;

        var min = vertices[0].Position;
        var max = min;
        foreach (var vertex in vertices)
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        return (min, max);
    }
}
