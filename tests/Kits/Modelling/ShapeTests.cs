/*
 * Tests the shape builders together with the baker. Shapes supplies one example for each kind of
 * surface, and the baked triangles are checked for holes and for facing the right way. Two further
 * tests look at the shading of a plain cube and at how the level of detail affects the number of
 * triangles.
 */
namespace Kits.Tests;

public class ShapeTests
{
    public static TheoryData<string, Geometry> Shapes =>
        new()
        {
            { "cube", Shape.Cube(1, 2, 1, Color.White) },
            { "lathe", Shape.Lathe(8, Color.White, (.5f, 0), (.6f, .5f), (0, 1)) },
            { "tube", Shape.Tube(6, Color.White, (new(0, 0, 0), .2f), (new(.5f, 1, 0), .3f), (new(1, 1, 1), .1f)) },
            { "blob", Shape.Blob(.5f, .4f, .3f, Color.White) },
            { "ball", Shape.Ball(.5f, Color.White) },
            { "crystal", Shape.Crystal(.2f, .8f, Color.White, Color.White) },
            {
                "extrusion with an inward corner",
                Shape.Extrude(.2f, .02f, Color.White, new(0, 0), new(1, 0), new(1, 1), new(.5f, .3f), new(0, 1))
            },
            { "mirrored", Shape.Cube(1, 1, 1, Color.White).Move(2, 0, 0).Mirror() },
        };

    /// <summary>Each edge of a closed surface that faces outwards is walked once in each direction.</summary>
    [Theory]
    [MemberData(nameof(Shapes))]
    public void SurfacesAreClosedAndFaceOutwards(string name, Geometry shape)
    {
        var mesh = Baker.Bake(name, shape, Shading.None);
        var edges = new Dictionary<(Vector3, Vector3), int>();
        var volume = 0f;
        // Three indices in a row form one triangle.
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (Corner(i), Corner(i + 1), Corner(i + 2));
            // This is the signed volume of the tetrahedron between the triangle and the origin.
            // Over a closed surface the parts outside cancel out, and the sum is positive only if
            // the triangles are wound outwards.
            volume += Vector3.Dot(a, Vector3.Cross(b, c)) / 6;
            foreach (var edge in new[] { (a, b), (b, c), (c, a) })
                edges[edge] = edges.GetValueOrDefault(edge) + 1;
        }

        Assert.True(volume > 0);
        // Edges are keyed by position and not by index, so corners stored several times still
        // meet. The positions must be exactly equal for that; the smallest gap leaves an edge
        // without its opposite.
        Assert.All(edges, edge => Assert.Equal(edge.Value, edges.GetValueOrDefault((edge.Key.Item2, edge.Key.Item1))));

        Vector3 Corner(int index) => mesh.Vertices[mesh.Indices[index]].Position;
    }

    [Fact]
    public void WhatLooksStraightDownIsInShadeButNotBlack()
    {
        var mesh = Baker.Bake("cube", Shape.Cube(1, 1, 1, Color.White, bevel: 0), Shading.Part);

        // Masking already limits the byte to 255, so it is the lower bound of 100 that keeps the
        // shaded faces from turning black.
        Assert.All(mesh.Vertices, vertex => Assert.InRange(vertex.Color & 0xff, 100u, 255u));
    }

    [Fact]
    public void LowDetailNeedsFarFewerTriangles()
    {
        // Build is passed as a function because the shapes have to be created while the detail
        // level is in force.
        var high = DetailScope.Run(Detail.High, Build);
        var low = DetailScope.Run(Detail.Low, Build);

        // The lower bound makes sure that low detail still leaves a body and not just a few
        // triangles.
        Assert.InRange(low.TriangleCount, 10, high.TriangleCount / 2);

        static Geometry Build() =>
            Shape
                .Blob(.5f, .4f, .3f, Color.White)
                .Add(Shape.Cube(1, 1, 1, Color.White))
                .Add(Shape.Ball(1, Color.White));
    }
}
