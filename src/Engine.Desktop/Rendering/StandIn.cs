/*
 * Builds the fallback mesh once, when the type is initialised: eight triangles round a belt of
 * four points, four rising to a tip at height 2.2 and four falling to the origin.
 */
namespace Engine.Desktop;

/// <summary>
/// What is shown where a model failed: a glowing crystal in magenta and black that is hard to overlook.
/// </summary>
internal static class StandIn
{
    public static readonly Mesh Mesh = Build();

    private static Mesh Build()
    {
        Vector3[] belt = [new(.8f, 1, 0), new(0, 1, -.8f), new(-.8f, 1, 0), new(0, 1, .8f)];
        var vertices = new List<Vertex>();
        for (var i = 0; i < 4; i++)
        {
            var next = belt[(i + 1) % 4];
            AddFace(vertices, belt[i], next, new(0, 2.2f, 0), i % 2 == 0);
            // The belt points are swapped so that the lower normals face outwards too, and the
            // brightness is reversed so that faces sharing a belt edge differ.
            AddFace(vertices, next, belt[i], new(0, 0, 0), i % 2 != 0);
        }
        // Corners are not shared, because each face has its own normal and colour, so the indices
        // just count from 0 to 23.
        return new Mesh("stand-in", [.. vertices], [.. Enumerable.Range(0, vertices.Count).Select(i => (ushort)i)]);
    }

    private static void AddFace(List<Vertex> vertices, Vector3 a, Vector3 b, Vector3 c, bool bright)
    {
        var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        foreach (var corner in (ReadOnlySpan<Vector3>)[a, b, c])
            vertices.Add(
                new()
                {
                    Position = corner,
                    Direction = normal,
                    Color = bright ? 0xc0ff00ff : 0xff100010,
                }
            );
    }
}
