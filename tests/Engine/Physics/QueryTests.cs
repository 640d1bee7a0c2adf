/*
 * Checks the physics queries (rays, lines, casts and overlaps) against colliders of different
 * forms, along with the layer masks that filter them. Tests add colliders to a TestGame and ask
 * its Physics right away, without stepping the game, so they also show that queries see additions,
 * moves and switches at once. Make gives forms of equal height, which lets one set of expected
 * numbers serve for each of them.
 */
namespace Engine.Tests;

public sealed class QueryTests
{
    private static readonly Vector3 Down = -Vector3.UnitY;

    /// <summary>
    /// The forms are 2 high, also the lying capsule, whose height of 6 runs along x. A name that
    /// isn't listed, such as "hull", gives the convex mesh.
    /// </summary>
    private static Collider Make(string form) =>
        form switch
        {
            "sphere" => new SphereCollider { Radius = 1 },
            "box" => new BoxCollider { Size = new(2) },
            "capsule" => new CapsuleCollider { Radius = 0.5f, Height = 2 },
            "lying capsule" => new CapsuleCollider
            {
                Radius = 1,
                Height = 6,
                Axis = Axis.X,
            },
            "mesh" => new MeshCollider { Mesh = Meshes.Box(new(2)) },
            _ => new MeshCollider { Mesh = Meshes.Box(new(2)), Convex = true },
        };

    [Theory]
    [InlineData("sphere")]
    [InlineData("box")]
    [InlineData("capsule")]
    [InlineData("lying capsule")]
    [InlineData("mesh")]
    [InlineData("hull")]
    public void EveryFormAnswersAlike(string form)
    {
        using var game = new TestGame();
        var physics = game.Game.Physics;
        var collider = Make(form);
        collider.Centre = new(0, 1, 0);
        var parent = new GameObject("Parent", at: new(10, 0, 0), turn: new(0, 90, 0), size: new(2));
        parent.Add(new GameObject("Form", layer: 6, tag: "Ore") { collider });
        game.Add(parent);

        // All forms are 2 high, so twice that under the scale, with the top at 4.
        var hit = physics.Ray(new(10, 9, 0), Down * 3);
        Assert.NotNull(hit);
        Assert.Equal(5, hit.Value.Distance, 0.001f);
        Assert.Equal(4, hit.Value.Point.Y, 0.001f);
        Assert.Equal(1, hit.Value.Normal.Y, 0.001f);
        Assert.Equal("Ore", hit.Value.Tag);
        Assert.Equal(4, collider.Bounds.Max.Y, 0.001f);
        Assert.Equal(4, collider.ClosestPoint(new(10, 20, 0)).Y, 0.001f);

        // Three near misses: the range ends 0.1 short of the top, the mask leaves out the form's
        // layer 6, and the line is still at y 7 when it passes over x 10.
        Assert.Null(physics.Ray(new(10, 9, 0), Down, 4.9f));
        Assert.Null(physics.Ray(new(10, 9, 0), Down, mask: ~(1u << 6)));
        Assert.Null(physics.Line(new(0, 9, 0), new(20, 5, 0)));
        Assert.Same(collider, physics.Line(new(0, 2, 0), new(20, 2, 0))?.Collider);

        // The distance is how far the ball's centre travels, 9 - 4 - 0.5 = 4.5, while the point is
        // where it touches, at y 4.
        var ball = physics.SphereCast(new(10, 9, 0), 0.5f, Down);
        Assert.NotNull(ball);
        Assert.Equal(4.5f, ball.Value.Distance, 0.01f);
        Assert.Equal(4, ball.Value.Point.Y, 0.01f);
        Assert.Equal(1, ball.Value.Normal.Y, 0.01f);

        var found = new List<Collider>();
        // The ball reaches down to 3.9 and touches the top at 4; from 4.6 it reaches only 4.1.
        Assert.Equal(1, physics.Overlap(new(10, 4.4f, 0), 0.5f, found));
        Assert.Equal(0, physics.Overlap(new(10, 4.6f, 0), 0.5f, found));
        // The size is the full one, not half: 2.1 reaches down to 5 - 1.05 = 3.95 and touches, 1.9
        // only to 4.05.
        Assert.Equal(1, physics.OverlapBox(new(10, 5, 0), new(1, 2.1f, 1), Quaternion.Identity, found));
        Assert.Equal(0, physics.OverlapBox(new(10, 5, 0), new(1, 1.9f, 1), Quaternion.Identity, found));
        Assert.Equal(1, physics.OverlapCapsule(new(10, 6, 0), new(10, 4.4f, 0), 0.5f, found));
        Assert.Equal(0, physics.OverlapCapsule(new(10, 6, 0), new(10, 4.6f, 0), 0.5f, found));

        // Moving the parent has to carry the child's collider along before the next query, though
        // no step runs in between.
        parent.Transform.Position = default;
        Assert.Null(physics.Ray(new(10, 9, 0), Down));
        Assert.NotNull(physics.Ray(new(0, 9, 0), Down));
        collider.Enabled = false;
        Assert.Null(physics.Ray(new(0, 9, 0), Down));
    }

    [Theory]
    [InlineData("sphere")]
    [InlineData("box")]
    [InlineData("capsule")]
    [InlineData("hull")]
    public void ARayFromInsidePassesThrough(string form)
    {
        using var game = new TestGame();
        game.Add(Make(form));
        var floor = new BoxCollider { Size = new(9, 1, 9), Centre = new(0, -5, 0) };
        game.Add(floor);

        // The start lies inside the form, which must not count as a hit. The floor's top is at
        // -4.5, so the distance is 0.1 + 4.5 = 4.6.
        var hit = game.Game.Physics.Ray(new(0.1f, 0.1f, 0), Down);

        Assert.Same(floor, hit?.Collider);
        Assert.Equal(4.6f, hit!.Value.Distance, 0.001f);
    }

    [Fact]
    public void NoRayFallsThroughTheEdgesOfAMesh()
    {
        using var game = new TestGame();
        game.Add(new GameObject("Ground", at: new(3, 0, 7)) { new MeshCollider { Mesh = Meshes.Ground(40, 80) } });
        int missed = 0;
        // Cells are 0.5 wide and rays 0.25 apart, so each ray meets a corner, a side or the middle
        // of a diagonal, where two triangles could both disown it.
        for (int x = -30; x <= 30; x++)
        for (int z = -30; z <= 30; z++)
            if (game.Game.Physics.Ray(new(3 + x * 0.25f, 5, 7 + z * 0.25f), Down) is not { Distance: > 4.999f })
                missed++;

        Assert.Equal(0, missed);
    }

    [Fact]
    public void AllHitsComeInOrderAndTriggersOnlyWhenAskedFor()
    {
        using var game = new TestGame();
        var random = new Random(1);
        // Gives 2, 5, 8 up to 89, of which the 15 even ones become triggers. Shuffling them makes
        // sure the order of the hits can't come from the order of adding.
        var places = Enumerable.Range(0, 30).Select(i => i * 3 + 2).ToArray();
        random.Shuffle(places);
        foreach (int place in places)
            game.Add(
                new GameObject($"{place}", at: new(place, 0, 0)) { new SphereCollider { IsTrigger = place % 2 == 0 } }
            );
        var hits = new List<RayHit>();

        Assert.Equal(15, game.Game.Physics.RayAll(default, Vector3.UnitX, hits));
        Assert.Equal(30, game.Game.Physics.RayAll(default, Vector3.UnitX, hits, triggers: true));
        // The list still held the 15 hits of the first call, so this also shows that RayAll
        // replaces its contents. Sorted places mean nearest first.
        Assert.Equal(places.Order().Select(place => $"{place}"), hits.Select(hit => hit.GameObject.Name));
        Assert.Equal("2", game.Game.Physics.Ray(default, Vector3.UnitX, triggers: true)?.GameObject.Name);
        Assert.Equal("5", game.Game.Physics.Ray(default, Vector3.UnitX)?.GameObject.Name);
    }

    [Fact]
    public void LayersAreFoundByName()
    {
        var layers = new Layers { [6] = "Rocks", [22] = "Player" };

        Assert.Equal(6, layers.Find("Rocks"));
        Assert.Equal(-1, layers.Find("Moon"));
        // Each layer is one bit, at the position of its number. An unknown name gives -1 from Find
        // but an exception from Mask.
        Assert.Equal(1u << 6 | 1u << 22, layers.Mask("Rocks", "Player"));
        Assert.Throws<ArgumentException>(() => layers.Mask("Moon"));
        layers.TouchOnly(8, Layers.Mask(22));
        // The pair is asked for the other way round than it was set, so the rule must hold in both
        // directions.
        Assert.True(layers.Touch(22, 8));
        Assert.False(layers.Touch(6, 8));
    }

    [Fact]
    public void QuestionsLeaveNoGarbage()
    {
        using var game = new TestGame();
        var physics = game.Game.Physics;
        game.Add(new MeshCollider { Mesh = Meshes.Ground(40, 20) });
        for (int i = 0; i < 100; i++)
            game.Add(new GameObject("Rock", at: new(i % 10 * 2 - 9, 0, i / 10 * 2 - 9)) { new SphereCollider() });
        var found = new List<Collider>();
        var hits = new List<RayHit>();
        void Ask()
        {
            for (int i = 0; i < 50; i++)
            {
                physics.Ray(new(i * 0.1f, 9, 1), Down);
                physics.RayAll(new(-20, 0.2f, 1), Vector3.UnitX, hits);
                physics.SphereCast(new(-20, 0.2f, 1), 0.3f, Vector3.UnitX);
                physics.Overlap(new(i * 0.1f, 0, 0), 4, found);
                physics.OverlapBox(new(i * 0.1f, 0, 0), new(3), Quaternion.Identity, found);
            }
        }
        // A first round lets the lists grow to their full size and one-time setup happen, so the
        // measured round shows only what each query allocates.
        Ask();

        Assert.Equal(0, Garbage.Of(Ask));
    }

    [Fact]
    public void RaysFindTheirWayOutOfAThousandThingsInOnePlace()
    {
        using var game = new TestGame();
        // A thousand boxes from 0.01 to 10 wide share one centre, so no split by position can
        // separate them, and the ray starts inside each one. It has to pass through them to the
        // wall's face at 20 - 0.5 = 19.5.
        for (int i = 1; i <= 1000; i++)
            game.Add(new BoxCollider { Size = new(i * 0.01f) });
        game.Add(new GameObject("Wall", at: new(20, 0, 0)) { new BoxCollider() });

        var hit = game.Game.Physics.Ray(Vector3.Zero, Vector3.UnitX);

        Assert.Equal(19.5f, hit!.Value.Distance, 0.01f);
    }
}
