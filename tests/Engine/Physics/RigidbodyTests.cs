/*
 * Checks rigid bodies by running a small game in simulated time and comparing poses, velocities
 * and collision reports with what mechanics predicts. A test creates its own TestGame, adds bodies
 * through Drop and, where something must stop them, a Floor, then advances with RunFor, Step or
 * WaitFor before it asserts. Pushes and settings have to be in place before the step that is meant
 * to use them. The worked numbers in the comments take gravity as 9.81 downwards. Near supplies
 * the tolerance for whole positions, and Ear records the collision callbacks.
 */
namespace Engine.Tests;

public sealed class RigidbodyTests
{
    /// <summary>
    /// The box is 2 high and centred at y = -1, so its top lies at y = 0. A unit box or a sphere of
    /// radius 0.5 therefore rests with its centre at 0.5, the height many tests look for.
    /// </summary>
    private static GameObject Floor(PhysicsMaterial? material = null) =>
        new("Floor")
        {
            new BoxCollider
            {
                Size = new(60, 2, 60),
                Centre = new(0, -1, 0),
                Material = material ?? PhysicsMaterial.Default,
            },
        };

    /// <summary>
    /// Puts the body and its collider into one object before the game gets it, so both are there
    /// from the first step. Without a body or form it uses a default Rigidbody or a BoxCollider.
    /// The returned body is the one passed in, so callers can configure it inline and still steer
    /// it later.
    /// </summary>
    private static Rigidbody Drop(TestGame game, Vector3 at, Rigidbody? body = null, Collider? form = null)
    {
        body ??= new Rigidbody();
        game.Add(new GameObject("Body", at: at) { body, form ?? new BoxCollider() });
        return body;
    }

    [Fact]
    public void ABodyFallsRestsAndSleepsUntilItsFloorGoes()
    {
        using var game = new TestGame();
        var floor = Floor();
        game.Add(floor);
        var body = Drop(game, new(0, 4, 0));

        // A fall of 0.4 s covers 0.5 * 9.81 * 0.16 = 0.78, which puts the body near 3.2; the range
        // leaves room for the error of stepping.
        game.RunFor(0.4f);
        Assert.InRange(body.Transform.Position.Y, 3.0f, 3.4f);
        game.WaitFor(() => body.IsSleeping, 6);
        Assert.Equal(0.5f, body.Transform.Position.Y, 0.03f);

        // The body must be asleep by now, because the point is that losing its support wakes it.
        // If it slept on, it would hang at 0.5; a free fall of 1 s takes it to about -4.4.
        floor.Destroy();
        game.RunFor(1);
        Assert.True(body.Transform.Position.Y < -2);
    }

    [Fact]
    public void RockPartsFlyApartAndComeToRest()
    {
        using var game = new TestGame();
        game.Add(Floor());
        var parts = new List<Rigidbody>();
        // The index is read as a three-digit number in base 3 to fill a 3 x 3 x 3 block. For i =
        // 14 the digits give (1, 1, 0), so the centre is (0.5, 0.5, 0). Boxes of 0.45 at a spacing
        // of 0.5 leave gaps of 0.05, so the parts do not start inside each other.
        for (int i = 0; i < 27; i++)
        {
            // The parts of a cut model have their pivot in the model's middle.
            var centre = new Vector3(i % 3 - 1, i / 3 % 3, i / 9 - 1) * 0.5f;
            var part = new Rigidbody { Mass = 0.5f };
            game.Add(
                new GameObject($"Part {i}", at: new(0, 0.4f, 0))
                {
                    part,
                    new MeshCollider { Mesh = Meshes.Box(new(0.45f), centre) },
                }
            );
            parts.Add(part);
        }
        // The blast comes after all parts are in place. Their transforms share one point, so a
        // push worked out from the pivot would be the same for all 27 and they would not spread;
        // it has to start from each centre of mass.
        foreach (var part in parts)
            part.Explosion(3, new(0, 0.2f, 0), 4, 1);

        game.RunFor(0.3f);
        // Before the blast the centres average 0.4 + 0.5 = 0.9 in height, so an average above 1
        // means the pile has risen.
        Assert.True(parts.Average(part => part.CentreOfMass.Y) > 1);
        Assert.Contains(parts, part => part.AngularVelocity.Length() > 2);

        game.WaitFor(() => parts.TrueForAll(part => part.IsSleeping), 6);
        // A part lying flat has its centre at 0.225, so one below 0.1 would have sunk into the
        // floor. The length in the next check includes height: at 0.225 a part must lie about 1.48
        // out sideways to pass 1.5.
        Assert.All(parts, part => Assert.InRange(part.CentreOfMass.Y, 0.1f, 1.5f));
        Assert.True(parts.Max(part => part.CentreOfMass.Length()) > 1.5f);
    }

    [Fact]
    public void PushesActOnMassAndSpin()
    {
        using var game = new TestGame();
        // Without gravity the velocities come from the pushes alone. The bodies stand 5 apart so
        // that they do not touch.
        game.Game.Physics.Gravity = default;
        var light = Drop(game, default, new Rigidbody { Mass = 2 });
        var heavy = Drop(game, new(5, 0, 0), new Rigidbody { Mass = 20 });
        var hitBeside = Drop(game, new(10, 0, 0));
        var turned = Drop(game, new(15, 0, 0));
        var forced = Drop(game, new(20, 0, 0), new Rigidbody { Mass = 2 });
        light.Impulse(new(0, 0, 10));
        heavy.Impulse(new(0, 0, 10));
        hitBeside.ImpulseAt(new(0, 0, 1), new(10.5f, 0, 0));
        turned.TorqueImpulse(new(0, 1, 0));
        // Force is given anew before each step. Fifty steps of 0.02 s make 1 s, so a force of 4 on
        // a mass of 2 ends at a speed of 2.
        for (int i = 0; i < 50; i++)
        {
            forced.Force(new(0, 0, 4));
            game.Step(0.02f);
        }

        // An impulse changes velocity by impulse / mass: 10 / 2 = 5 and 10 / 20 = 0.5.
        Assert.Equal(5, light.Velocity.Z, 0.01f);
        Assert.Equal(0.5f, heavy.Velocity.Z, 0.01f);
        Assert.Equal(1, hitBeside.Velocity.Z, 0.01f);
        // The hit lands 0.5 beside the centre, so its turning impulse is (0.5, 0, 0) x (0, 0, 1) =
        // (0, -0.5, 0). A unit cube of mass 1 has an inertia of 1/6, which gives a spin of about
        // -3 around Y.
        Assert.True(hitBeside.AngularVelocity.Y < -1);
        // With the same inertia of 1/6 a turning impulse of 1 gives a spin of 6; the lower bound
        // leaves room for some slowing during the second that has passed.
        Assert.InRange(turned.AngularVelocity.Y, 5, 6.1f);
        Assert.Equal(0, turned.Velocity.Length(), 0.001f);
        Assert.Equal(2, forced.Velocity.Z, 0.05f);
    }

    /// <summary>
    /// All four bodies get the same velocity of 1 along X, so the differences after a second come
    /// from their settings. The rail body keeps its gravity, but its mask leaves MoveX as the one
    /// free axis, so it slides from 5 to 6 without falling.
    /// </summary>
    [Fact]
    public void SettingsHoldBackABody()
    {
        using var game = new TestGame();
        var floating = Drop(game, default, new Rigidbody { Gravity = false });
        var onRail = Drop(game, new(5, 0, 0), new Rigidbody { Frozen = BodyAxes.All & ~BodyAxes.MoveX });
        var dragged = Drop(game, new(10, 0, 0), new Rigidbody { Gravity = false, Drag = 2 });
        var kinematic = Drop(game, new(15, 0, 0), new Rigidbody { Kinematic = true });
        foreach (var body in new[] { floating, onRail, dragged, kinematic })
            body.Velocity = new(1, 0, 0);
        game.RunFor(1);

        Assert.Equal(new Vector3(1, 0, 0), floating.Transform.Position, Near);
        Assert.Equal(new Vector3(6, 0, 0), onRail.Transform.Position, Near);
        // Drag of 2 lets speed decay roughly as e^(-2t), which leaves 0.135 of it after 1 s.
        Assert.InRange(dragged.Velocity.X, 0.1f, 0.16f);
        Assert.Equal(new Vector3(15, 0, 0), kinematic.Transform.Position, Near);

        // Once it is no longer kinematic the body must obey gravity again: 0.5 s of falling is
        // about 1.2.
        kinematic.Kinematic = false;
        game.RunFor(0.5f);
        Assert.True(kinematic.Transform.Position.Y < -0.5f);
    }

    /// <summary>
    /// Compares the distance between whole vectors, not each axis. A NaN coordinate makes the
    /// comparison false, so a broken pose fails the test.
    /// </summary>
    private static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.03f;

    /// <summary>
    /// The ram is moved through its transform, 60 times 0.05, and must end at exactly that sum of
    /// 3. Its front is then at 3.5, so the crate's centre belongs at 4; 3.9 tolerates a slight
    /// overlap.
    /// </summary>
    [Fact]
    public void AMovedKinematicBodyPushesOthers()
    {
        using var game = new TestGame();
        game.Add(Floor());
        var crate = Drop(game, new(2, 0.5f, 0));
        var ram = Drop(game, new(0, 0.5f, 0), new Rigidbody { Kinematic = true });
        for (int i = 0; i < 60; i++)
        {
            ram.Transform.Position += new Vector3(0.05f, 0, 0);
            game.Step();
        }

        Assert.Equal(3, ram.Transform.Position.X, 0.001f);
        Assert.True(crate.Transform.Position.X > 3.9f);
    }

    /// <summary>
    /// Frames of 1/144 s do not line up with the physics steps. If the transform showed the raw
    /// physics pose, some frames would show no motion and others a whole step, while at a speed of
    /// 6 each frame should advance 6 / 144 = 0.042.
    /// </summary>
    [Fact]
    public void DrawnPosesMoveEvenlyAtAnyFrameRate()
    {
        using var game = new TestGame();
        var smooth = Drop(game, default, new Rigidbody { Gravity = false, Velocity = new(6, 0, 0) });
        game.RunFor(0.2f);
        float last = smooth.Transform.Position.X;
        for (int i = 0; i < 100; i++)
        {
            game.Step(1 / 144f);
            Assert.Equal(6 / 144f, smooth.Transform.Position.X - last, 0.001f);
            last = smooth.Transform.Position.X;
        }

        // A pose set from outside must be a jump. Blending from the old pose would show a value
        // far below 100; the 0.2 above it allows for the velocity, which still carries the body
        // along.
        smooth.Transform.Position = new(100, 0, 0);
        game.Step(1 / 144f);
        Assert.InRange(smooth.Transform.Position.X, 100, 100.2f);
        smooth.Teleport(new(0, 50, 0));
        game.Step(1 / 144f);
        Assert.Equal(50, smooth.Transform.Position.Y, 0.001f);
    }

    /// <summary>
    /// A frame of 0.001 s can pass without a physics step. The exact comparison with 20 makes sure
    /// that the frame does not write the body's earlier pose, near 8.2, over the new one.
    /// </summary>
    [Fact]
    public void ABodyStaysWhereItIsPutInAFrameWithoutAPhysicsStep()
    {
        using var game = new TestGame();
        var body = Drop(game, new(0, 9, 0));
        game.RunFor(.4f);

        body.Transform.Position = new(0, 20, 0);
        game.Step(.001f);
        Assert.Equal(20, body.Transform.Position.Y);
        game.RunFor(.1f);

        // Even with the 3.9 of speed gained in the first 0.4 s, another 0.1 s costs about 0.44 in
        // height.
        Assert.InRange(body.Transform.Position.Y, 19, 20);
    }

    /// <summary>
    /// The collider sits on a child while the body is added to and removed from its parent, so the
    /// link has to be found through the hierarchy. Removal is checked after a step, and the exact
    /// comparison of heights shows that nothing moves the collider any more.
    /// </summary>
    [Fact]
    public void ABodyAddedOrRemovedTakesTheCollidersAlong()
    {
        using var game = new TestGame();
        var collider = new BoxCollider();
        var gameObject = game.Add(new GameObject("Gate") { new GameObject("Leaf") { collider } });
        Assert.Null(collider.Body);

        var body = gameObject.Add(new Rigidbody());
        Assert.Same(body, collider.Body);
        Assert.Single(body.Colliders);
        game.RunFor(0.5f);
        Assert.True(collider.Transform.Position.Y < -0.5f);

        body.Destroy();
        game.Step();
        Assert.Null(collider.Body);
        float y = collider.Transform.Position.Y;
        game.RunFor(0.5f);
        Assert.Equal(y, collider.Transform.Position.Y);

        // Detached from Gate, the leaf must be able to take a body of its own.
        collider.Transform.SetParent(null);
        collider.GameObject.Add(body = new Rigidbody());
        Assert.Same(body, collider.Body);
    }

    /// <summary>
    /// The ball falls 3.5 before it touches, so passing a height of 2 on the rebound takes a bounce
    /// above about 0.65; 0.9 would bring it to 3.3. The slider has frictionless material on both
    /// sides of its contact.
    /// </summary>
    [Fact]
    public void BounceAndFrictionComeFromTheMaterial()
    {
        using var game = new TestGame();
        game.Add(Floor(new PhysicsMaterial("Ice", Friction: 0)));
        var rubber = new SphereCollider { Material = new PhysicsMaterial("Rubber", Bounce: 0.9f) };
        var ball = Drop(game, new(0, 4, 0), form: rubber);
        var stone = Drop(game, new(5, 4, 0), form: new SphereCollider());
        var slider = Drop(
            game,
            new(-20, 0.5f, 0),
            form: new BoxCollider { Material = new PhysicsMaterial("Ice", Friction: 0) }
        );
        slider.Velocity = new(4, 0, 0);
        // Two waits are needed to find the top of the rebound: the velocity is already at or below
        // 0 during the first fall, so the upward motion has to be seen first.
        game.WaitFor(() => ball.Velocity.Y > 1, 3);
        game.WaitFor(() => ball.Velocity.Y <= 0, 3);
        Assert.True(ball.Transform.Position.Y > 2);
        Assert.True(stone.Transform.Position.Y < 0.7f);
        Assert.True(slider.Velocity.X > 3.5f);
    }

    [Fact]
    public void TheSwitchFreezesAndFreesAllBodies()
    {
        using var game = new TestGame();
        var body = Drop(game, default);
        game.RunFor(0.2f);
        game.Game.Physics.Automatic = false;
        // One frame runs with the switch off before the pose is taken, so the comparison starts
        // from a pose drawn in that state.
        game.Step();
        var frozen = body.Transform.Position;
        game.RunFor(1);
        Assert.Equal(frozen, body.Transform.Position, Near);

        game.Game.Physics.Automatic = true;
        // Even from rest, 0.5 s of falling covers 1.2, more than the 1 that is asked for.
        game.RunFor(0.5f);
        Assert.True(body.Transform.Position.Y < frozen.Y - 1);
    }

    /// <summary>
    /// Keeps the collisions for inspection after the run. It has to be on its object before the
    /// contact begins, or the enter callback is missed.
    /// </summary>
    private sealed class Ear : Component
    {
        public readonly List<Collision> Hits = [];
        public int Ends;

        protected override void OnCollisionEnter(Collision collision) => Hits.Add(collision);

        protected override void OnCollisionExit(Collider other) => Ends++;
    }

    /// <summary>
    /// The sphere falls 2.5 before it touches, reaching sqrt(2 * 9.81 * 2.5) = 7, so stopping a
    /// mass of 2 takes an impulse of 14. On the ball's side the normal points up and the relative
    /// velocity is positive, which is the other side's motion as seen from the ball; the floor gets
    /// the opposite normal.
    /// </summary>
    [Fact]
    public void CollisionsAreReportedToBothSidesWithTheirForce()
    {
        using var game = new TestGame();
        var floorEar = new Ear();
        var ear = new Ear();
        var mesh = new MeshCollider { Mesh = Meshes.Ground(20, 10) };
        game.Add(new GameObject("Floor", tag: "Ground") { mesh, floorEar });
        var body = Drop(game, new(0.3f, 3, 0.4f), new Rigidbody { Mass = 2 }, new SphereCollider());
        body.GameObject.Add(ear);
        game.RunFor(2);

        var hit = Assert.Single(ear.Hits);
        Assert.Same(mesh, hit.Other);
        Assert.Equal(0, hit.Point.Y, 0.1f);
        Assert.Equal(1, hit.Normal.Y, 0.01f);
        Assert.InRange(hit.Impulse, 12, 16);
        Assert.InRange(hit.RelativeVelocity.Y, 6, 8);
        Assert.Equal(-1, Assert.Single(floorEar.Hits).Normal.Y, 0.01f);
        Assert.Equal(0, ear.Ends);

        // Rolling over many triangles is one contact; flying off ends it.
        body.Velocity = new(3, 0, 0);
        game.RunFor(1);
        Assert.Single(ear.Hits);
        // After 0.3 s at a start speed of 5 the ball is about 1.06 up and still rising, so it
        // cannot have landed again and begun a second contact.
        body.Velocity = new(0, 5, 0);
        game.RunFor(0.3f);
        Assert.Equal(1, ear.Ends);
        Assert.Equal(1, floorEar.Ends);
    }

    [Fact]
    public void ABodyThatDetectsNoCollisionsFallsThroughEverything()
    {
        using var game = new TestGame();
        game.Add(Floor());
        var resting = Drop(game, new(0, 0.5f, 0));
        var ghost = Drop(game, new(5, 2, 0), new Rigidbody { DetectCollisions = false, Gravity = false });
        game.RunFor(2);
        Assert.True(resting.IsSleeping);
        // The test wakes the body itself, so it does not show whether the switch alone would do
        // that.
        resting.DetectCollisions = false;
        resting.Wake();
        game.RunFor(1);
        Assert.True(resting.Transform.Position.Y < -2);

        Assert.Equal(2, ghost.Transform.Position.Y, 0.001f);
        // Until here the ghost has hung at 2 without gravity. With both settings on it must land
        // like any other body.
        ghost.DetectCollisions = ghost.Gravity = true;
        game.RunFor(2);
        Assert.Equal(0.5f, ghost.Transform.Position.Y, 0.03f);
    }

    [Fact]
    public void APooledBodyStartsItsNextLifeAtRestWhereItIsPut()
    {
        using var game = new TestGame();
        game.Add(Floor());
        var body = Drop(game, new(0, 8, 0));
        game.RunFor(0.7f);
        Assert.True(body.Velocity.Y < -5);
        // The pose is set while the object is inactive, and activation must take it over with zero
        // velocity. With the old speed of about 6.9 the next step of 0.02 s would move the body
        // 0.14, beyond what Near accepts.
        body.GameObject.Active = false;
        body.Transform.Position = new(9, 5, 0);
        body.GameObject.Active = true;
        Assert.Equal(default, body.Velocity);
        game.Step(0.02f);
        Assert.Equal(new(9, 5, 0), body.Transform.Position, Near);

        var copy = body.GameObject.Clone(at: new(-9, 5, 0)).Need<Rigidbody>();
        game.RunFor(3);
        Assert.Equal(new(9, 0.5f, 0), body.Transform.Position, Near);
        Assert.Equal(new(-9, 0.5f, 0), copy.Transform.Position, Near);
    }

    /// <summary>
    /// The text of each row selects the change. The lower body is kinematic in the lift rows, and
    /// "without" removes just its Rigidbody, leaving a bare collider. When the support vanishes the
    /// upper box drops from 1.5 to 0.5; when it is raised by 90 * 3 / 90 = 3 the box rides up to
    /// 4.5.
    /// </summary>
    [Theory]
    [InlineData("lower body destroyed", 0.5f)]
    [InlineData("lower collider disabled", 0.5f)]
    [InlineData("lift raised", 4.5f)]
    [InlineData("lift without a rigid body raised", 4.5f)]
    public void WhatRestsOnABodyWakesWithIt(string change, float height)
    {
        using var game = new TestGame();
        game.Add(Floor());
        var lower = Drop(game, new(0, 0.5f, 0), new Rigidbody { Kinematic = change.StartsWith("lift") });
        var upper = Drop(game, new(0, 1.5f, 0));
        if (change.Contains("without"))
            lower.Destroy();
        // The upper box has to be asleep before the change, otherwise the test would not show that
        // it is woken.
        game.WaitFor(() => upper.IsSleeping, 5);
        Assert.Equal(1.5f, upper.Transform.Position.Y, 0.03f);
        if (change == "lower body destroyed")
            lower.GameObject.Destroy();
        else if (change == "lower collider disabled")
            lower.Need<BoxCollider>().Enabled = false;
        else
            for (int i = 0; i < 90; i++)
            {
                lower.Transform.Position += new Vector3(0, 3 / 90f, 0);
                game.Step();
            }
        game.RunFor(1.5f);
        Assert.Equal(height, upper.Transform.Position.Y, 0.06f);
    }

    [Fact]
    public void LayersKeepBodiesApart()
    {
        using var game = new TestGame();
        // The layer pair is switched off before the first step, and the ghost gets layer 9 before
        // it too. The solid body stays on its initial layer and shows that the floor still holds
        // others.
        game.Game.Physics.Layers.SetTouch(0, 9, false);
        game.Add(Floor());
        var ghost = Drop(game, new(0, 2, 0));
        ghost.GameObject.Layer = 9;
        var solid = Drop(game, new(5, 2, 0));
        game.RunFor(1.5f);

        Assert.True(ghost.Transform.Position.Y < -3);
        Assert.Equal(0.5f, solid.Transform.Position.Y, 0.03f);
    }

    /// <summary>
    /// Nothing stops the ball at the target, so the test keeps the smallest distance seen at the
    /// end of a step. For the first row the throw needs a speed of about sqrt(9.81 * 10) = 9.9.
    /// Smoothing is off so that the transform shows the physics pose itself.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10, 45)]
    [InlineData(-6, 2, -3, 60)]
    public void WhatIsThrownComesDownWhereItShould(float x, float y, float z, float angle)
    {
        using var game = new TestGame();
        var target = new Vector3(x, y, z);
        var ball = game.Add(new Rigidbody { Smooth = false });
        ball.GameObject.Add(new SphereCollider { Radius = .1f });

        ball.Velocity = PhysicsUtils.JumpTo(default, target, angle);
        var foretold = PhysicsUtils.GetPrediction(ball.Drag, default, ball.Velocity, 200);
        var nearest = float.MaxValue;
        for (var i = 0; i < 200; i++)
        {
            game.Step(Time.FixedDelta);
            nearest = MathF.Min(nearest, Vector3.Distance(target, ball.Transform.Position));
            if (i == 30)
                Assert.Equal(0, Vector3.Distance(foretold[i], ball.Transform.Position), .35f);
        }

        Assert.InRange(nearest, 0, .4f);
        // A throw at 45 degrees cannot rise above 1 at a distance of 1, so a target 10 high has no
        // solution and the result is NaN.
        Assert.True(PhysicsUtils.JumpTo(default, new(0, 10, 1), 45).IsNaN());
    }

    [Fact]
    public void ACorrectedBodyKeepsItsPlace()
    {
        using var game = new TestGame();
        var lamp = game.Add(new Rigidbody());
        lamp.GameObject.Add(new SphereCollider { Radius = .1f });
        var pull = new VectorPid(30, 10, 8);
        game.Step();
        lamp.Impulse(new(4, 0, 0));
        for (var i = 0; i < 600; i++)
        {
            // The goal is the origin, so the error is the negated position. Multiplying by the
            // mass turns the controller's output from an acceleration into a force. Gravity still
            // pulls: a proportional gain of 30 alone would leave the lamp 9.81 / 30 = 0.33 too
            // low, so the integral part has to make up the rest.
            lamp.Force(pull.Update(-lamp.Transform.Position, Time.FixedDelta) * lamp.Mass);
            game.Step(Time.FixedDelta);
        }
        Assert.InRange(lamp.Transform.Position.Length(), 0, .1f);
    }
}
