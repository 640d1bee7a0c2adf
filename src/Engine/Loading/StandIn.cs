using SkiaSharp;

namespace Engine;

/// <summary>Stands where something is missing or broken, so that it is hard to overlook.</summary>
public sealed class StandIn : Component
{
    private const float Size = 1.5f;

    private static readonly Model Warning = new("Missing", static _ => BuildCube());

    /// <summary>The key of what should be here.</summary>
    public string Key { get; set; } = "";

    public static GameObject For(string key) =>
        new($"MISSING {key}")
        {
            new StandIn { Key = key },
            new MeshRenderer { Model = Warning },
        };

    /// <summary>The template that takes the place of any other.</summary>
    public static GameObject Template() => For("template");

    /// <summary>Paints magenta and black checks where a picture should be.</summary>
    public static void Paint(SKCanvas canvas, Vector2 size)
    {
        const int Checks = 4;
        using var paint = new SKPaint();
        for (int row = 0; row < Checks; row++)
        for (int column = 0; column < Checks; column++)
        {
            paint.Color = (row + column) % 2 == 0 ? SKColors.Magenta : SKColors.Black;
            canvas.DrawRect(column * size.X / Checks, row * size.Y / Checks, size.X / Checks, size.Y / Checks, paint);
        }
    }

    /// <returns>Null when assets of that type can't be empty.</returns>
    public static T? Asset<T>(string key)
        where T : ConfigAsset
    {
        if (typeof(T).IsAbstract || typeof(T).GetConstructor([]) == null)
            return null;
        var asset = Activator.CreateInstance<T>();
        asset.Name = $"MISSING {key}";
        return asset;
    }

    // A glowing magenta cube that stands on the ground.
    private static Mesh BuildCube()
    {
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        foreach (var axis in (Vector3[])[Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ])
        foreach (float side in (float[])[-1, 1])
            AddFace(axis * side, vertices, indices);
        return new Mesh("Missing", [.. vertices], [.. indices]);
    }

    private static void AddFace(Vector3 normal, List<Vertex> vertices, List<ushort> indices)
    {
        var right = new Vector3(normal.Y, normal.Z, normal.X);
        var up = Vector3.Cross(normal, right);
        int first = vertices.Count;
        foreach (var (x, y) in ((float, float)[])[(-1, -1), (-1, 1), (1, 1), (1, -1)])
            vertices.Add(Corner((normal + right * x + up * y + Vector3.UnitY) * (Size / 2), normal));
        foreach (int corner in (int[])[0, 1, 2, 0, 2, 3])
            indices.Add((ushort)(first + corner));
    }

    private static Vertex Corner(Vector3 position, Vector3 normal) =>
        new()
        {
            Position = position,
            Direction = normal,
            Color = 0xFFFF00FF,
        };
}
