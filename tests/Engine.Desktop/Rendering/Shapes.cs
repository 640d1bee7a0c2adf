namespace Engine.Desktop.Tests;

/// <summary>Simple models whose place in a picture is easy to tell.</summary>
public static class Shapes
{
    /// <summary>A box of half-size 1 that glows in its own colour, so that light and shade don't matter.</summary>
    public static Model Box(uint rgb) => new($"Box {rgb:X6}", _ => Build(rgb, new(-1), new(1)));

    /// <summary>An arm that reaches from its object to the side where characters have their right hand.</summary>
    public static Model RightArm(uint rgb) =>
        new($"Arm {rgb:X6}", _ => Build(rgb, new(-3, -.5f, -.5f), new(0, .5f, .5f)));

    private static Mesh Build(uint rgb, Vector3 least, Vector3 most)
    {
        var color = rgb >> 16 & 255 | rgb & 0xff00 | (rgb & 255) << 16 | 0xff000000;
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        foreach (
            var normal in (ReadOnlySpan<Vector3>)
                [new(1, 0, 0), new(-1, 0, 0), new(0, 1, 0), new(0, -1, 0), new(0, 0, 1), new(0, 0, -1)]
        )
        {
            var side = new Vector3(normal.Y, normal.Z, normal.X);
            var up = Vector3.Cross(normal, side);
            var first = vertices.Count;
            foreach (var corner in (ReadOnlySpan<Vector3>)[-side - up, side - up, side + up, -side + up])
            {
                var place = (normal + corner + Vector3.One) / 2;
                vertices.Add(
                    new()
                    {
                        Position = least + (most - least) * place,
                        Normal = Pack(normal),
                        Color = color,
                    }
                );
            }
            foreach (var corner in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
                indices.Add((ushort)(first + corner));
        }
        return new Mesh("Box", [.. vertices], [.. indices]);
    }

    private static uint Pack(Vector3 normal) =>
        (byte)(sbyte)(normal.X * 127)
        | (uint)(byte)(sbyte)(normal.Y * 127) << 8
        | (uint)(byte)(sbyte)(normal.Z * 127) << 16;
}
