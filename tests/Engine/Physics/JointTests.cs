/*
 * Checks that joints hold, limit, drive and release rigid bodies under gravity. Add puts a
 * box-shaped body into the game, with its joint already attached; a joint without a ConnectedBody
 * holds to the world. The tests then run the game for a while and compare positions or angles with
 * what the limits allow. Margins are wide because the bodies are simulated and settle only
 * roughly.
 */
namespace Engine.Tests;

public sealed class JointTests
{
    private static Rigidbody Add(TestGame game, Vector3 at, Joint? joint = null, Vector3? size = null)
    {
        var body = new Rigidbody();
        var gameObject = new GameObject("Body", at: at)
        {
            body,
            new BoxCollider { Size = size ?? Vector3.One },
        };
        if (joint is not null)
            gameObject.Add(joint);
        game.Add(gameObject);
        return body;
    }

    [Fact]
    public void AHingeSwingsBetweenItsLimitsAndObeysMotorAndSpring()
    {
        using var game = new TestGame();
        var hinge = new HingeJoint
        {
            Axis = Vector3.UnitZ,
            Anchor = new(-1, 0, 0),
            UseLimits = true,
            Limits = new(-40, 90),
        };
        var door = Add(game, new(1, 0, 0), hinge, new(2, 0.2f, 1));
        game.RunFor(2);
        // Gravity turns it down about z, to the lower limit.
        Assert.Equal(-40, hinge.Angle, 3f);
        Assert.Equal(MathF.Cos(40 * MathF.PI / 180), door.Transform.Position.X, 0.05f);
        Assert.Equal(1, door.Transform.Position.Length(), 0.03f);

        hinge.UseMotor = true;
        // At 90 degrees per second, half a second lifts the door by 45, from -40 to about 5. Two
        // more seconds take it to the upper limit, which has to stop the motor.
        hinge.Motor = new(90, 100);
        game.RunFor(0.5f);
        Assert.InRange(hinge.Angle, -5, 12);
        game.RunFor(2);
        Assert.Equal(90, hinge.Angle, 6f);

        hinge.UseMotor = false;
        hinge.UseSpring = true;
        hinge.Spring = new(5, 0.5f, 20);
        game.RunFor(4);
        Assert.Equal(20, hinge.Angle, 5f);
    }

    [Fact]
    public void AFixedJointHoldsUntilItIsTornOrDestroyed()
    {
        using var game = new TestGame();
        var joint = new FixedJoint { BreakForce = 500 };
        var broken = 0;
        joint.Broken += () => broken++;
        var post = Add(game, default);
        // A kinematic post isn't moved by gravity or by the sign's weight, only by the writes to
        // its position below.
        post.Kinematic = true;
        joint.ConnectedBody = post;
        var sign = Add(game, new(1.5f, 0, 0), joint);
        game.RunFor(1);
        Assert.Equal(new(1.5f, 0, 0), sign.Transform.Position, Near);

        // Raises the post by 1 in thirty small steps. The sign must follow without the strain
        // reaching BreakForce; the impulse afterwards is what tears the joint.
        for (int i = 1; i <= 30; i++)
        {
            post.Transform.Position = new(0, i / 30f, 0);
            game.Step();
        }
        game.RunFor(0.5f);
        Assert.Equal(0, broken);
        Assert.Equal(new(1.5f, 1, 0), sign.Transform.Position, Near);

        sign.Impulse(new(0, -50, 0));
        game.RunFor(0.5f);
        Assert.Equal(1, broken);
        Assert.False(joint.Exists());
        Assert.True(sign.Transform.Position.Y < 0);
    }

    private static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.06f;

    [Fact]
    public void AChainOfBallJointsHangsTogetherWithinItsLimits()
    {
        using var game = new TestGame();
        var links = new List<Rigidbody>();
        for (int i = 0; i < 6; i++)
        {
            var joint = new ConfigurableJoint
            {
                Anchor = new(-0.5f, 0, 0),
                ConnectedBody = i == 0 ? null : links[^1],
                AngularXMotion = JointMotion.Limited,
                AngularXLimits = new(-20, 20),
                AngularYMotion = JointMotion.Limited,
                AngularYLimit = 30,
                AngularZMotion = i == 0 ? JointMotion.Free : JointMotion.Limited,
                AngularZLimit = 30,
            };
            links.Add(Add(game, new(i, 0, 0), joint, new(0.9f, 0.2f, 0.2f)));
        }
        foreach (var link in links)
            link.Drag = link.AngularDrag = 2;
        game.RunFor(0.1f);
        links[^1].Impulse(new(0, 0, 3));
        for (int i = 0; i < 400; i++)
        {
            game.Step();
            for (int j = 1; j < links.Count; j++)
            {
                // Centres are 1 apart in a straight chain and come a little closer when it bends;
                // a joint pulled open would go past 1.06.
                Assert.InRange(Vector3.Distance(links[j - 1].CentreOfMass, links[j].CentreOfMass), 0.85f, 1.06f);
                float bend = Vector3.Dot(links[j - 1].Transform.Right, links[j].Transform.Right);
                // Bends of 30 about y and 30 about z make about 41 together, so 50 leaves some
                // give. The clamp is needed because rounding can lift the dot product above 1,
                // where Acos gives NaN.
                Assert.True(MathF.Acos(Math.Clamp(bend, -1, 1)) * 180 / MathF.PI < 50);
            }
        }
        Assert.True(links[^1].Transform.Position.Y < -3);
    }

    [Fact]
    public void ASliderMovesAlongOneAxisOnly()
    {
        using var game = new TestGame();
        var lift = new ConfigurableJoint { YMotion = JointMotion.Limited, LinearLimit = 2 };
        var body = Add(game, default, lift);
        // Pushes only across the free axis, so a joint that holds leaves x and z at 0 while
        // gravity takes the body down to the limit.
        body.Impulse(new(5, 0, 5));
        game.RunFor(2);
        Assert.Equal(new(0, -2, 0), body.Transform.Position, Near);
        Assert.Equal(1, body.Transform.Up.Y, 0.001f);

        // A joint that is switched off and on again holds its body where it is now.
        body.GameObject.Active = false;
        body.GameObject.Active = true;
        // The limit now counts from y -2, where the joint was switched on again, so the body ends
        // at -3. Counted from the first place it would end at -1.
        lift.LinearLimit = 1;
        game.RunFor(2);
        Assert.Equal(new(0, -3, 0), body.Transform.Position, Near);
    }
}
