/*
 * Checks which targets a field of view reports and what outline its mesh gets. Fox builds the
 * viewer, Wall puts obstacles on their own layer, and the tests compare the result with angles and
 * distances worked out by hand.
 */
namespace Velmora.Tests;

public sealed class FieldOfViewTests
{
    private const int Hens = 5;
    private const int Walls = 6;

    /// <summary>
    /// The fox stands on the hens' layer and has a collider, so the detector must leave it out of
    /// its own targets.
    /// </summary>
    private static FieldOfViewMeshGenerator Fox(TestGame game, float angle = 90)
    {
        var view = new FieldOfViewMeshGenerator
        {
            ViewAngle = angle,
            TargetMask = 1 << Hens,
            ObstacleMask = 1 << Walls,
        };
        // The fox looks to the east.
        game.Add(
            new GameObject("Fox", at: new(3, 1, 3), turn: new(0, 90, 0), layer: Hens)
            {
                new SphereCollider(),
                view,
                new FieldOfViewDetector(),
                new FieldOfView(),
            }
        );
        return view;
    }

    private static GameObject Wall(TestGame game, Vector3 at) =>
        game.Add(new GameObject("Wall", at: at, layer: Walls) { new BoxCollider { Size = new(1, 4, 4) } });

    /// <summary>
    /// Half of 90 degrees is 45: 4.8 aside at 5 ahead is about 43.8 degrees and seen, 5.2 is about
    /// 46.1 and not. The hen at (8, -6) is within the angle but behind the wall.
    /// </summary>
    [Theory]
    [InlineData(90, 5, 0, true)]
    [InlineData(90, 5, 4.8f, true)]
    [InlineData(90, 5, 5.2f, false)]
    [InlineData(90, -5, 0, false)]
    [InlineData(360, -5, 0, true)]
    [InlineData(90, 12, 0, false)]
    [InlineData(90, 8, -6, false)]
    public void AFoxSeesHensInFrontOfItAndBehindNoWall(float angle, float ahead, float aside, bool isSeen)
    {
        using var game = new TestGame();
        var detector = Fox(game, angle).Need<FieldOfViewDetector>();
        Wall(game, new Vector3(3 + 4, 1, 3 - 3));
        // Two colliders on one hen must still give one target.
        var hen = new GameObject("Hen", at: new(3 + ahead, 1, 3 + aside), layer: Hens)
        {
            new SphereCollider { Radius = .2f },
            new BoxCollider { Size = new(.2f) },
        };
        game.Add(hen);

        game.RunFor(.3f);

        Assert.Equal(isSeen ? [hen] : [], detector.VisibleTargets);
    }

    [Fact]
    public void TheMeshEndsAtWallsAndFindsTheirEdges()
    {
        using var game = new TestGame();
        var view = Fox(game);
        view.MeshResolution = .5f;
        var open = view.Generate();
        // 90 degrees at .5 make 45 steps, hence 46 rays; the fox's own place is the 47th vertex.
        Assert.Equal((47, 45), (open.Vertices.Length, open.TriangleCount));

        // The wall reaches from the right side of the view to a little left of the middle.
        Wall(game, new Vector3(7, 1, 1.3f));
        var outline = new List<ViewCastInfo>();
        view.FindOutline(outline);

        // The wall's left edge lies at 1.3 + 2 = 3.3 and adds two points, the last free one and
        // the first on the wall.
        Assert.Equal(46 + 2, outline.Count);
        var edge = outline.FindIndex(static cast => cast.Point.X < 6.6f);
        Assert.Equal(3.3f, outline[edge].Point.Z, .05f);
        Assert.Equal(10, Vector3.Distance(view.Transform.Position, outline[edge - 1].Point), .01f);
        view.EdgeResolveIterations = 0;
        view.FindOutline(outline);
        Assert.Equal(46, outline.Count);
    }
}
