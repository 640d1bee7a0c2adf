/*
 * Drives a CharacterController through small worlds and checks where it ends up: on floors, steps
 * and slopes, along walls, through gaps, among rigid bodies and under the pressure of other
 * colliders. A test builds a TestGame, adds scenery with AddFloor, AddBox or AddCrowd, gets a Walk
 * from Start and calls Go, which steps the game and moves the character once per frame. Positions
 * are those of the feet. Expected stops are a wall's face less the radius of 0.65 and about 0.01
 * of clearance. Random numbers come from fixed seeds, so a failure can be repeated.
 */
namespace Engine.Tests;

public sealed class CharacterControllerTests
{
    private const float Frame = 1 / 60f;

    private readonly record struct Walk(TestGame Game, CharacterController Controller)
    {
        public Vector3 At => Controller.Transform.Position;

        /// <summary>
        /// The game steps first, so each move meets the world as that step left it. A constant fall
        /// of 10 units per second is added to the velocity; it doesn't build up from frame to
        /// frame.
        /// </summary>
        public void Go(Vector3 velocity, float seconds)
        {
            // Half a frame of slack absorbs the rounding in the summed time. For seconds = Frame
            // the body runs once, and for 1 it runs 60 times.
            for (float time = 0; time < seconds - Frame / 2; time += Frame)
            {
                Game.Step(Frame);
                Controller.Move((velocity - new Vector3(0, 10, 0)) * Frame);
            }
        }
    }

    /// <summary>Starts a character of the digger's size with its feet at the given point.</summary>
    private static Walk Start(TestGame game, Vector3 at)
    {
        // Centre is at half the height, which puts the object's position at the soles of the feet.
        var controller = new CharacterController
        {
            Radius = 0.65f,
            Height = 2.6f,
            Centre = new(0, 1.3f, 0),
            StepHeight = 0.65f,
        };
        game.Add(new GameObject("Digger", at: at) { controller });
        return new Walk(game, controller);
    }

    private static void AddBox(TestGame game, Vector3 centre, Vector3 size, Vector3 turn = default) =>
        game.Add(new GameObject("Box", at: centre, turn: turn, tag: "Wall") { new BoxCollider { Size = size } });

    /// <summary>
    /// Both kinds have their top at y 0. The mesh is cut into cells of 1 by 1, so that a walk
    /// crosses many inner edges.
    /// </summary>
    private static void AddFloor(TestGame game, bool asMesh = false)
    {
        if (asMesh)
            game.Add(new MeshCollider { Mesh = Meshes.Ground(60, 60) });
        else
            AddBox(game, new(0, -1, 0), new(100, 2, 100));
    }

    /// <summary>
    /// The clerks have no Rigidbody, so they stand where a test puts them and don't give way. Their
    /// middle belongs at y 1.2, half their height.
    /// </summary>
    private static GameObject[] AddCrowd(TestGame game)
    {
        var crowd = new GameObject[6];
        for (var i = 0; i < crowd.Length; i++)
            game.Add(
                crowd[i] = new("Clerk")
                {
                    new CapsuleCollider { Radius = .6f, Height = 2.4f },
                }
            );
        return crowd;
    }

    /// <param name="side">The side from which they come, as parts of half a turn.</param>
    private static void Press(GameObject[] crowd, Vector3 on, Random random, Between side)
    {
        foreach (var one in crowd)
        {
            // Cosine goes to x and sine to z, so parts from 1 to 1.5 mean the quarter between -X
            // and -Z.
            var (sine, cosine) = MathF.SinCos(MathF.PI * side.At(random.NextSingle()));
            // Gives 0.9 to 1.4 from the given point. The radii add up to 0.65 + 0.6 = 1.25, so a
            // clerk nearer than that overlaps the character.
            var away = .9f + .5f * random.NextSingle();
            one.Transform.Position = on + new Vector3(cosine * away, 1.2f, sine * away);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ItWalksEvenlyOnFlatGround(bool asMesh)
    {
        using var game = new TestGame();
        AddFloor(game, asMesh);
        var walk = Start(game, new(-9, 0.5f, 0.3f));
        walk.Go(default, 0.5f);
        Assert.True(walk.Controller.IsGrounded);
        Assert.Equal(0, walk.At.Y, 0.02f);

        // A frame at 7.5 per second covers 0.125. Checking each frame rather than the sum shows
        // even a single snag on an edge of the mesh.
        float last = walk.At.X;
        for (int i = 0; i < 120; i++)
        {
            walk.Go(new(7.5f, 0, 0), Frame);
            Assert.Equal(7.5f * Frame, walk.At.X - last, 0.002f);
            Assert.Equal(0, walk.At.Y, 0.02f);
            Assert.True(walk.Controller.IsGrounded);
            last = walk.At.X;
        }
    }

    [Fact]
    public void ItSlidesAlongWallsAndStopsInCorners()
    {
        using var game = new TestGame();
        AddFloor(game);
        // The ten boxes form one wall with its face at x 2 and a seam at odd z, where a slide
        // could catch.
        for (int i = 0; i < 10; i++)
            AddBox(game, new(3, 1, i * 2), new(2, 4, 2));
        AddBox(game, new(0, 1, 12), new(4, 4, 2));
        var walk = Start(game, default);
        var touched = new List<string>();
        walk.Controller.Touched += hit => touched.Add(hit.Tag);
        walk.Go(new(5, 0, 5), 1);
        // The wall stops x at 2 - 0.65 less the clearance, while z still covers its full 5 units.
        Assert.Equal(1.34f, walk.At.X, 0.03f);
        Assert.Equal(5, walk.At.Z, 0.15f);
        Assert.Contains("Wall", touched);

        walk.Go(new(5, 0, 5), 2);
        var corner = walk.At;
        // The end wall's face is at z 11, which gives 11 - 0.65 less the clearance. Pushing on
        // into the corner may then neither creep nor shake.
        Assert.Equal(10.34f, corner.Z, 0.03f);
        walk.Go(new(5, 0, 5), 0.5f);
        Assert.Equal(corner.X, walk.At.X, 0.001f);
        Assert.Equal(corner.Z, walk.At.Z, 0.001f);
    }

    [Fact]
    public void ItSqueezesSmoothlyThroughAGapBetweenRocks()
    {
        using var game = new TestGame();
        AddFloor(game);
        // A lane one rock wide in a field of uneven rocks on a grid of 2. It has a bend.
        var random = new Random(3);
        for (int x = -5; x <= 5; x++)
        for (int z = -5; z <= 5; z++)
        {
            // The lane comes up x = 0 to the middle and leaves along z = 0 towards +X. Rocks on
            // opposite sides have centres 4 apart and radii below 1.2, so at least 1.6 stays open
            // for a character 1.3 wide.
            bool isLane = x == 0 && z <= 0 || z == 0 && x >= 0;
            if (isLane)
                continue;
            var rock = new SphereCollider { Radius = 0.9f + 0.3f * random.NextSingle() };
            game.Add(new GameObject("Rock", at: new(x * 2, 0.4f, z * 2)) { rock });
        }
        var walk = Start(game, new(0.3f, 0, -12));
        float worstTurn = 0;
        var last = walk.At;
        var lastStep = Vector3.Zero;
        for (int i = 0; i < 240; i++)
        {
            // The sideways 1.5 makes it rub along the rocks instead of keeping to the middle. A
            // free frame covers about 0.124, so the limit of 0.16 below leaves little room for a
            // jump.
            var wish = walk.At.Z < -0.2f ? new Vector3(1.5f, 0, 7.3f) : new Vector3(7.3f, 0, 1.5f);
            walk.Go(wish, Frame);
            var step = walk.At - last;
            Assert.True(step.Length() < 0.16f, $"jumped by {step} at {walk.At}");
            Assert.Equal(0, walk.At.Y, 0.03f);
            // If the character trembled, a step would go against the last one.
            worstTurn = MathF.Min(worstTurn, Vector3.Dot(step, lastStep));
            (last, lastStep) = (walk.At, step);
        }
        Assert.True(worstTurn > -1e-4f, $"it trembles: {worstTurn}");
        Assert.True(walk.At.X > 10, $"it got stuck at {walk.At}");
    }

    /// <summary>
    /// StepHeight is 0.65, so 0.6 is climbed and 0.8 acts as a wall. The box spans x 3 to 7: a
    /// climber is on top at x 5 after one second and back on the floor at x 10 after two, while one
    /// that is held stops near 2.35.
    /// </summary>
    [Theory]
    [InlineData(0.3f, true)]
    [InlineData(0.6f, true)]
    [InlineData(0.8f, false)]
    public void ItClimbsLowStepsOnly(float height, bool climbs)
    {
        using var game = new TestGame();
        AddFloor(game);
        AddBox(game, new(5, height / 2, 0), new(4, height, 4));
        var walk = Start(game, default);
        walk.Go(default, 0.1f);
        walk.Go(new(5, 0, 0), 1);
        Assert.Equal(climbs ? height : 0, walk.At.Y, 0.03f);
        Assert.Equal(climbs, walk.At.X > 4);
        Assert.True(walk.Controller.IsGrounded);

        walk.Go(new(5, 0, 0), 1);
        Assert.Equal(climbs, walk.At.X > 9);
        Assert.Equal(0, walk.At.Y, 0.03f);
    }

    [Theory]
    [InlineData(30, true)]
    [InlineData(45, true)]
    [InlineData(60, false)]
    public void ItWalksUpSlopesButSlidesOffSteepOnes(float degrees, bool walks)
    {
        using var game = new TestGame();
        AddFloor(game);
        var turn = new Vector3(0, 0, degrees);
        var along = Vector3.Transform(Vector3.UnitX, Angles.ToRotation(turn));
        var up = Vector3.Transform(Vector3.UnitY, Angles.ToRotation(turn));
        // Makes the top face begin at (3, 0, 0): from there, 10 along and 1 down lead to the
        // centre of a box 20 long and 2 high.
        AddBox(game, new Vector3(3, 0, 0) + along * 10 - up, new(20, 2, 6), turn);
        var walk = Start(game, default);
        walk.Go(default, 0.1f);
        walk.Go(new(5, 0, 0), 2);
        Assert.Equal(walks, walk.At.Y > 3);
        // On the steep slope this holds as well, because the character is left standing on the
        // floor at its foot.
        Assert.True(walk.Controller.IsGrounded);
        if (walks)
        {
            // Downhill the character stays on the ground.
            for (int i = 0; i < 30; i++)
            {
                walk.Go(new(-5, 0, 0), Frame);
                Assert.True(walk.Controller.IsGrounded);
            }
            return;
        }
        // Puts it 1 above the steep face, near (9, 11.4). Three seconds of falling at 10 per
        // second reach the floor only if the slope keeps letting it slide.
        walk.Controller.Transform.Position = new Vector3(3, 1, 0) + along * 12;
        walk.Go(default, 3);
        Assert.Equal(0, walk.At.Y, 0.05f);
    }

    [Fact]
    public void ARockThatAppearsAroundItPushesItOutGently()
    {
        using var game = new TestGame();
        AddFloor(game);
        var walk = Start(game, default);
        walk.Go(default, 0.1f);
        // The rock's centre is 0.4 towards +X, so the way out is -X. The sphere touches the
        // capsule's lower cap at 1 + 0.65 = 1.65 between centres, which leaves the character near
        // x -1.24. At less than 0.2 a frame, that takes several frames.
        game.Add(new GameObject("Rock", at: new(0.4f, 0.5f, 0)) { new SphereCollider { Radius = 1 } });
        for (int i = 0; i < 60; i++)
        {
            var before = walk.At;
            walk.Go(default, Frame);
            Assert.True(Vector3.Distance(before, walk.At) < 0.2f);
        }
        Assert.Equal(-1.2f, walk.At.X, 0.1f);
        Assert.Equal(0, walk.At.Y, 0.03f);
    }

    [Fact]
    public void ItKicksLightThingsAsideAndStopsAtHeavyOnes()
    {
        using var game = new TestGame();
        AddFloor(game);
        var stones = new List<Rigidbody>();
        for (int i = 0; i < 12; i++)
        {
            var stone = new Rigidbody { Mass = 0.5f };
            game.Add(
                new GameObject("Stone", at: new(2 + i * 0.6f, 0.3f, 0.1f))
                {
                    stone,
                    new BoxCollider { Size = new(0.5f) },
                }
            );
            stones.Add(stone);
        }
        game.Add(
            new GameObject("Safe", at: new(14, 1, 0))
            {
                new Rigidbody { Mass = 500 },
                new BoxCollider { Size = new(2) },
            }
        );
        var walk = Start(game, default);
        // Lets the stones drop and fall asleep, so the walk also has to wake them.
        game.RunFor(2);
        Assert.All(stones, stone => Assert.True(stone.IsSleeping));
        for (int i = 0; i < 80; i++)
        {
            float before = walk.At.X;
            walk.Go(new(7.5f, 0, 0), Frame);
            // Light stones may not slow it: 80 frames of 0.125 make 10 units, past the last stone
            // at x 8.6.
            Assert.Equal(0.125f, walk.At.X - before, 0.002f);
            Assert.Equal(0, walk.At.Y, 0.03f);
        }
        walk.Go(new(7.5f, 0, 0), 1);
        // The safe's near face is at x 13, so the stop is 13 - 0.65 less the clearance, though the
        // wish leads to 17.5.
        Assert.Equal(12.34f, walk.At.X, 0.1f);
        game.RunFor(3);
        Assert.All(stones, stone => Assert.InRange(stone.Transform.Position.Y, 0.1f, 1.2f));
        Assert.True(stones.Count(stone => MathF.Abs(stone.Transform.Position.Z) > 0.6f) > 5);
    }

    /// <summary>The corner has less room than the character needs.</summary>
    [Fact]
    public void ACrowdThatPressesItIntoACornerThrowsItNowhere()
    {
        using var game = new TestGame();
        AddFloor(game);
        // The inner faces are at z 0.9 and x 0.9. That leaves 0.25 of play towards each wall,
        // while the crowd closes in from -X and -Z.
        AddBox(game, new(0, 2, 1.4f), new(20, 4, 1));
        AddBox(game, new(1.4f, 2, 0), new(1, 4, 20));
        var walk = Start(game, default);
        var random = new Random(2);
        var crowd = AddCrowd(game);
        for (var i = 0; i < 3000; i++)
        {
            Press(crowd, walk.At, random, (1, 1.5f));
            var before = walk.At;
            walk.Go(new(random.NextSingle() * 8 - 4, 0, random.NextSingle() * 8 - 4), Frame);
            // Its own wish moves it less than 0.1 sideways in a frame and the fall 0.17 down; the
            // rest of the 0.5 is room for being pushed out of the clerks.
            Assert.True(Vector3.Distance(before, walk.At) < .5f, $"{i} thrown from {before} to {walk.At}");
        }
    }

    /// <summary>From behind such a gap the player could not get out again.</summary>
    [Theory]
    [InlineData(1.25f)]
    [InlineData(1.1f)]
    [InlineData(.9f)]
    public void ACrowdPressesItIntoNoGapThatIsTooNarrow(float gap)
    {
        using var game = new TestGame();
        AddFloor(game);
        // The inner faces lie gap / 2 to either side of x 0 and the front faces at z 1.5. The
        // character is 1.3 wide, so it fits none of the three gaps.
        AddBox(game, new(-5 - gap / 2, 2, 2.5f), new(10, 4, 2));
        AddBox(game, new(5 + gap / 2, 2, 2.5f), new(10, 4, 2));
        var walk = Start(game, default);
        var random = new Random(2);
        var crowd = AddCrowd(game);
        for (var i = 0; i < 1500; i++)
        {
            // The sine is negative for these parts, so the crowd stands on the -Z side and presses
            // towards the gap. The wish leans the same way, with z from -2 to 6.
            Press(crowd, walk.At, random, (1.1f, 1.9f));
            walk.Go(new(random.NextSingle() * 8 - 4, 0, random.NextSingle() * 8 - 2), Frame);
        }
        Assert.True(walk.At.Z < 1.5f, $"pressed to {walk.At}");
        foreach (var other in crowd)
            other.Destroy();
        // With the crowd gone, a second at speed 4 must bring it well back; a character wedged
        // between the boxes would stay.
        walk.Go(new(0, 0, -4), 1);
        Assert.True(walk.At.Z < -2, $"stuck at {walk.At}");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(7)]
    public void ABossWhoStandsOnItPressesItThroughNoWall(float lean)
    {
        using var game = new TestGame();
        AddFloor(game);
        AddBox(game, new(0, 2, 1.2f), new(20, 4, 1));
        var walk = Start(game, default);
        var boss = new GameObject("Boss")
        {
            new CapsuleCollider { Radius = 2, Height = 6 },
        };
        game.Add(boss);
        // The boss touches the character at 2 + 0.65 = 2.65 and comes on to about 1, with the
        // wall's face at z 0.7 behind it. No free place is left between them, so the wall has to
        // win over the boss.
        for (var away = 3f; away > 1; away -= .1f)
        {
            boss.Transform.Position = new(0, 3, -away);
            walk.Go(new(0, 0, lean), Frame);
        }
        walk.Go(new(0, 0, lean), 2);
        Assert.Equal(0, walk.At.Z, .05f);
        // The boss still overlaps it here, and this must not hold it back along the wall.
        walk.Go(new(-7, 0, 0), 1);
        Assert.True(walk.At.X < -4, $"held at {walk.At}");
    }

    /// <summary>Before, the player was held there as long as the others stood.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void ItCanWalkOutOfACornerPastThoseWhoPressIt(int others)
    {
        using var game = new TestGame();
        AddFloor(game);
        AddBox(game, new(0, 2, 1.2f), new(20, 4, 1));
        AddBox(game, new(1.2f, 2, 0), new(1, 4, 20));
        var walk = Start(game, default);
        // The chosen clerks stand 0.99 away where 1.25 is needed, right on the diagonal that leads
        // out. The walls have their faces at 0.7.
        foreach (var clerk in AddCrowd(game)[..others])
            clerk.Transform.Position = new(-.7f, 1.2f, -.7f);
        walk.Go(new(0, 0, 0), .5f);
        Assert.Equal(0, walk.At.Length(), .1f);
        walk.Go(new(-5, 0, -5), 1);
        Assert.True(walk.At is { X: < -2, Z: < -2 }, $"held at {walk.At}");
    }

    /// <summary>Before, the player stood inside a boss until he walked.</summary>
    [Fact]
    public void ItComesFreeFromACrowdOnceThereIsRoom()
    {
        using var game = new TestGame();
        AddFloor(game);
        var walk = Start(game, default);
        var crowd = AddCrowd(game);
        foreach (var clerk in crowd)
            clerk.Transform.Position = new(0, 1.2f, -.4f);
        // The others overlap it from behind, and this one, 1.2 in front, bars the way out, so the
        // character stays put. Once it is gone, the character comes free at -0.4 + 1.25 = 0.85
        // plus the clearance.
        crowd[0].Transform.Position = new(0, 1.2f, 1.2f);
        walk.Go(default, .5f);
        Assert.Equal(0, walk.At.Length(), .1f);
        crowd[0].Destroy();
        walk.Go(default, .5f);
        Assert.Equal(.86f, walk.At.Z, .03f);
    }

    /// <summary>Miss Tangle comes down right where the player stands.</summary>
    [Fact]
    public void ItComesOutOfTheVeryMiddleOfABossToo()
    {
        using var game = new TestGame();
        AddFloor(game);
        var walk = Start(game, default);
        // Both upright axes coincide, so their offset gives no direction for the way out and the
        // controller has to settle on one by itself.
        game.Add(
            new GameObject("Boss", at: walk.At.Flat())
            {
                new CapsuleCollider
                {
                    Radius = 1.5f,
                    Height = 4,
                    Centre = new(0, 2, 0),
                },
            }
        );
        walk.Go(default, .5f);
        Assert.True(walk.At.Length() > 1.5f, $"stands at {walk.At}");
    }

    [Fact]
    public void AFastMovePassesThroughNothingThin()
    {
        using var game = new TestGame();
        AddFloor(game);
        AddBox(game, new(6, 1, 0), new(0.1f, 4, 8));
        var walk = Start(game, default);
        // One call covers 14 units and the wall is 0.1 thick, so a check of the end point alone
        // would miss it. The stop is at 5.95 - 0.65 = 5.3.
        walk.Controller.Move(new(14, 0, 0));
        Assert.InRange(walk.At.X, 5, 5.4f);

        walk.Controller.Transform.Position = new(0, 20, 0);
        walk.Controller.Move(new(0, -30, 0));
        Assert.Equal(0, walk.At.Y, 0.03f);
    }

    [Fact]
    public void WritesToTheTransformStayAndOwnPartsAreNotInTheWay()
    {
        using var game = new TestGame();
        AddFloor(game);
        var walk = Start(game, default);
        walk.Controller.Enabled = false;
        walk.Controller.Transform.Position = new(8, 3, 0);
        walk.Controller.GameObject.Add(new Rigidbody { Kinematic = true });
        // The shield reaches into the capsule but hangs under the same object. If it counted as an
        // obstacle, it would push the character away once the controller is enabled.
        walk.Controller.GameObject.Add(new GameObject("Shield", at: new(0, 1, 0.8f)) { new BoxCollider() });
        // A disabled controller must ignore this, which the exact comparison below shows.
        walk.Controller.Move(Vector3.UnitX);
        game.Step();
        Assert.Equal(new(8, 3, 0), walk.At);
        walk.Controller.Enabled = true;
        walk.Go(default, 1);
        Assert.Equal(8, walk.At.X, 0.001f);
        Assert.Equal(0, walk.At.Y, 0.03f);
    }

    private sealed class Door : Component
    {
        /// <summary>
        /// Enters minus exits, so a second enter without an exit would show as 2.
        /// </summary>
        public int Inside;

        protected override void OnTriggerEnter(Collider other) => Inside++;

        protected override void OnTriggerExit(Collider other) => Inside--;
    }

    [Fact]
    public void ItSetsOffTriggersAndLeavesNoGarbage()
    {
        using var game = new TestGame();
        AddFloor(game, asMesh: true);
        var door = new Door();
        game.Add(
            new GameObject("Door", at: new(4, 0, 0))
            {
                new BoxCollider { IsTrigger = true, Size = new(2) },
                door,
            }
        );
        var walk = Start(game, default);
        // Four units lead to the middle of the trigger, which spans x 3 to 5. The last walk goes
        // on to 6.5, where the character's back at 5.85 is clear of it.
        walk.Go(new(5, 0, 0), 0.8f);
        Assert.Equal(1, door.Inside);
        // The moves go to and fro by 0.1, so it stays in the trigger. Move is called directly,
        // which keeps the game's own step out of the count.
        long garbage = Garbage.Of(() =>
        {
            for (int i = 0; i < 10; i++)
                walk.Controller.Move(new(i % 2 == 0 ? 0.1f : -0.1f, -0.1f, 0));
        });
        Assert.Equal(0, garbage);
        walk.Go(new(5, 0, 0), 0.5f);
        Assert.Equal(0, door.Inside);
    }
}
