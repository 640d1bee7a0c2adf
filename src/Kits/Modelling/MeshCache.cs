using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Kits;

/// <summary>
/// Keeps baked meshes on disk. Their names are hashes of everything that went into them, so a changed model never gets
/// an old mesh. A mesh that is missing or damaged is baked again. When a program bakes its first new mesh, those that
/// were not used for longest are deleted to make room.
/// </summary>
public sealed class MeshCache(string folder, long limit = MeshCache.UsualLimit)
{
    /// <summary>In bytes. This is several times what a whole game needs.</summary>
    private const long UsualLimit = 128 << 20;

    /// <summary>Raise this number when the baker works differently.</summary>
    private const int BakerVersion = 2;

    private const int ChecksumSize = 32;

    private bool _isTidied;

    /// <summary>The cache in the user's cache folder, under the program's name.</summary>
    public static readonly MeshCache Default = new(DefaultFolder());

    public Mesh GetOrBake(string name, Geometry shape, Shading shading)
    {
        var path = Path.Combine(folder, KeyOf(shape, shading) + ".mesh");
        if (Read(name, path) is { } known)
        {
            CacheFile.MarkUsed(path);
            return known;
        }
        if (!Interlocked.Exchange(ref _isTidied, true))
            CacheFile.Trim(folder, limit);
        var mesh = Baker.Bake(name, shape, shading);
        Write(path, mesh);
        return mesh;
    }

    private static string DefaultFolder()
    {
        var data = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData);
        var program = Path.GetFileNameWithoutExtension(Environment.ProcessPath) ?? "game";
        return Path.Combine(data == "" ? Path.GetTempPath() : data, program, "cache", "meshes");
    }

    private static string KeyOf(Geometry shape, Shading shading)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(
            Bytes<float>([
                BakerVersion,
                shading.Strength,
                shading.Reach,
                shading.OnGround ? 1 : 0,
                WorldScale.UnitsPerMetre,
            ])
        );
        hash.AppendData(Bytes<Vector3>(CollectionsMarshal.AsSpan(shape.Points)));
        foreach (var face in shape.Faces)
        {
            hash.AppendData(Bytes<int>(face.Points));
            hash.AppendData(Bytes<Color>(face.Colors));
            hash.AppendData(
                Bytes<float>([
                    face.Glow,
                    face.Tint,
                    face.Gloss,
                    face.Sway,
                    face.SmoothCosine,
                    face.FirstJoint,
                    face.SecondJoint,
                ])
            );
            hash.AppendData(Bytes<float>(face.Weights ?? []));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 16));
    }

    private static ReadOnlySpan<byte> Bytes<T>(ReadOnlySpan<T> values)
        where T : struct => MemoryMarshal.AsBytes(values);

    private static Mesh? Read(string name, string path)
    {
        try
        {
            if (!File.Exists(path))
                return null;
            var file = File.ReadAllBytes(path).AsSpan();
            var content = file[ChecksumSize..];
            if (!SHA256.HashData(content).AsSpan().SequenceEqual(file[..ChecksumSize]))
                return null;
            var vertexBytes = BitConverter.ToInt32(content) * Marshal.SizeOf<Vertex>();
            return new(
                name,
                MemoryMarshal.Cast<byte, Vertex>(content.Slice(4, vertexBytes)).ToArray(),
                MemoryMarshal.Cast<byte, ushort>(content[(4 + vertexBytes)..]).ToArray()
            );
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return null;
        }
    }

    private static void Write(string path, Mesh mesh)
    {
        byte[] content =
        [
            .. BitConverter.GetBytes(mesh.Vertices.Length),
            .. Bytes<Vertex>(mesh.Vertices),
            .. Bytes<ushort>(mesh.Indices),
        ];
        CacheFile.Write(path, SHA256.HashData(content), content);
    }
}
