/*
 * Checks that a joint copy remembers a joint's settings well enough to remove it, build it again
 * or put it on another body. HingeJointCopy and ConfigurableJointCopy are used in a running
 * TestGame on bodies made by Body. Where a joint has to hold, the height of the sign shows whether
 * it does.
 */
namespace Velmora.Tests;

public sealed class JointCopyTests
{
    [Fact]
    public void ATornSignIsHungUpAgain()
    {
        using var game = new TestGame();
        var sign = Body(game, new(0, 3, 0));
        // The anchor is one unit above the sign's centre, so the sign hangs straight below its
        // pivot at height 4 and rests at 3.
        var hinge = sign.Add(
            new HingeJoint
            {
                Anchor = new(0, 1, 0),
                Axis = Vector3.UnitZ,
                BreakForce = 900,
            }
        );
        var copy = new HingeJointCopy(hinge);
        game.RunFor(.5f);
        Assert.Equal(3, sign.Transform.Position.Y, .1f);

        copy.DisposeJoint();
        game.RunFor(.5f);
        Assert.True(sign.Transform.Position.Y < 2.5f);
        Assert.False(copy.IsWhole);

        // The sign has fallen and still moves. It is put back at rest first, so that the hinge is
        // mended at height 3.
        sign.Need<Rigidbody>().Teleport(new(0, 3, 0));
        sign.Need<Rigidbody>().Velocity = default;
        var mended = copy.Joint;
        copy.Restore();
        game.RunFor(.5f);

        Assert.Same(mended, Assert.Single(sign.GetAll<HingeJoint>()));
        Assert.Equal((new Vector3(0, 1, 0), 900f), (mended.Anchor, mended.BreakForce));
        Assert.Equal(3, sign.Transform.Position.Y, .1f);
    }

    [Fact]
    public void ACopyHoldsSomethingElseSomewhereElse()
    {
        using var game = new TestGame();
        var (first, second, third) = (Body(game, default), Body(game, new(3, 0, 0)), Body(game, new(6, 0, 0)));
        var joint = first.Add(new ConfigurableJoint { YMotion = JointMotion.Limited, LinearLimit = 2 });

        var copy = ConfigurableJointCopy.CreateOn(second, joint);
        copy.ConnectedBody = third.Need<Rigidbody>();
        var made = second.Need<ConfigurableJoint>();
        Assert.Equal((JointMotion.Limited, 2f), (made.YMotion, made.LinearLimit));
        Assert.Same(third.Need<Rigidbody>(), made.ConnectedBody);
        Assert.Null(joint.ConnectedBody);

        var own = new ConfigurableJointCopy(joint);
        own.DisposeJoint();
        game.Step();
        // With third as its reference, Restore moves first over to it, from x 0 to x 6.
        own.SetPartInBaseReference(third);
        own.Restore();
        Assert.Equal(third.Transform.Position, first.Transform.Position);
    }

    private static GameObject Body(TestGame game, Vector3 place) =>
        game.Add(
            new GameObject("Body", at: place)
            {
                new SphereCollider { Radius = .2f },
                new Rigidbody(),
            }
        );
}
