/*
 * Checks that several skinned models are merged into one mesh. The pieces are models of a single
 * vertex and a single triangle, so every number in the result can be traced to its piece. The
 * tests cover plain merging, the options of a SkinnedMeshInstance, and the overload that hands the
 * result to a renderer.
 */
namespace Engine.Tests;

public sealed class SkinnedMeshCombinerTests
{
    /// <summary>
    /// The shift binds before the or: 6 in the low bits, 255 in bits 16 to 23. Both pieces carry
    /// the same value, so any change to it shows.
    /// </summary>
    private const uint Hand = 6 | 255 << 16;

    private static readonly Model Glove = ModelOf(new Vector3(1, 2, 3), Vector3.UnitX, tintable: 255);
    private static readonly Model Ring = ModelOf(new Vector3(4, 0, 0), Vector3.UnitY, tintable: 0);

    [Fact]
    public void PiecesBecomeOneMeshAndKeepTheirJoints()
    {
        var mesh = SkinnedMeshCombiner.CombineMeshes(Glove, Ring).Get(Detail.High);

        // The indices of the second piece are moved by the vertex count of the first, here 1.
        // Without that both triangles would use the glove's vertex.
        Assert.Equal([0, 0, 0, 1, 1, 1], mesh.Indices.Select(static index => (int)index));
        Assert.Equal([new(1, 2, 3), new(4, 0, 0)], mesh.Vertices.Select(static vertex => vertex.Position));
        Assert.All(mesh.Vertices, static vertex => Assert.Equal(Hand, vertex.Joints));
    }

    [Fact]
    public void APieceCanBeDyedTurnedAndStiff()
    {
        var turn = Matrix4x4.CreateFromQuaternion(Angles.ToRotation(new(0, 90, 0)));
        turn.Translation = new Vector3(5, 0, 0);
        var dyed = new SkinnedMeshInstance(Glove)
        {
            Material = new(1, 0, 0),
            Transform = turn,
            IsSkinned = false,
        };

        var vertex = SkinnedMeshCombiner
            .CombineMeshes(dyed, new(Ring) { Material = new(1, 0, 0) })
            .Get(Detail.High)
            .Vertices;

        // The direction to the right becomes the one to the back. The place stays the same.
        Assert.Equal(0, Vector3.Distance(new(-3, 2, 1), vertex[0].Position), .001f);
        Assert.Equal(0, Vector3.Distance(Vector3.UnitZ, vertex[0].Direction), .01f);
        // The red is now part of the vertex colour and Surface drops from 255 to 0, so a later
        // tint doesn't apply again. IsSkinned = false clears the joints.
        Assert.Equal((0xff0000ffu, 0u, 0u), (vertex[0].Color, vertex[0].Surface, vertex[0].Joints));
        // A part that can't be tinted keeps its colour.
        Assert.Equal((0xffffffffu, Hand), (vertex[1].Color, vertex[1].Joints));
    }

    [Fact]
    public void WhatIsShownIsShownInOne()
    {
        using var game = new TestGame();
        var shown = new SkinnedRenderer { Tint = Color.Black };
        game.Add(new GameObject("Twin") { shown });

        // Each model converts to an instance with default options.
        SkinnedMeshCombiner.CombineMeshes(
            [.. new[] { Glove, Ring }.Select(static piece => (SkinnedMeshInstance)piece)],
            shown
        );

        // One triangle from each piece. The black tint set above is replaced by white, which
        // leaves the merged colours as they are.
        Assert.Equal((2, Color.White), (shown.Model!.Get(Detail.High).TriangleCount, shown.Tint));
    }

    /// <summary>
    /// The same mesh for every detail. All three corners of its triangle are the one vertex.
    /// </summary>
    private static Model ModelOf(Vector3 place, Vector3 normal, uint tintable) =>
        new(
            "Piece",
            _ => new Mesh(
                "Piece",
                [
                    new()
                    {
                        Position = place,
                        Direction = normal,
                        Color = uint.MaxValue,
                        Surface = tintable,
                        Joints = Hand,
                    },
                ],
                [0, 0, 0]
            )
        );
}
