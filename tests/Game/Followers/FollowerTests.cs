/*
 * Covers components that derive their transform or fill from another object: copies, multiples,
 * directions, timed turns, midpoints and a moving destination. Each test places a target, adds the
 * followers, lets frames pass and compares positions worked out by hand. TravelTo is the
 * exception, as the test steps it itself.
 */
using Torvik.Followers;
using Velmora;

namespace Torvik.Tests;

public sealed class FollowerTests
{
    [Fact]
    public void ACopyStandsWhereTheOriginalPutsIt()
    {
        using var game = new TestGame();
        var cart = game.Add(new GameObject("Cart", at: new(4, 0, 0), turn: new(0, 90, 0)));
        var copy = game.Add(
            new TransformCopy
            {
                Source = cart.Transform,
                Position = true,
                PosOffset = new(0, 0, 2),
                PosOffsetSpace = Space.Self,
                Rotation = true,
                RotOffset = new(0, 30, 0),
            }
        );

        game.Step();
        // Turned by 90 degrees, the cart has its own Z along the world's X, so the offset of 2
        // moves the copy from 4 to 6. The angles add up to 90 + 30.
        Assert.Equal(0, Vector3.Distance(new(6, 0, 0), copy.Transform.Position), .001f);
        Assert.Equal(120, copy.Transform.Angles.Y, .01f);

        (copy.PosOffsetSpace, copy.WhereToUpdate) = (Space.World, Updates.Dont);
        // With Updates.Dont a frame must not apply the new offset space, so X stays at 6 until
        // Copy is called by hand. Then the offset counts along the world's Z.
        game.Step();
        Assert.Equal(6, copy.Transform.Position.X, .001f);
        copy.Copy();
        Assert.Equal(new Vector3(4, 0, 2), copy.Transform.Position);
    }

    [Fact]
    public void ThingsMoveAndTurnByWhatAnotherDoes()
    {
        using var game = new TestGame();
        var cart = game.Add(new GameObject("Cart", at: new(3, 5, 1))).Transform;
        var shadow = game.Add(
            new TransformMultiplayer
            {
                Target = cart,
                MultiX = 1,
                MultiZ = 1,
                Offset = new(0, 2, 0),
            }
        );
        // The cart's X of 3 times Multi gives a turn of 30 degrees about Z.
        var wheel = game.Add(new TransformRotationChanger { Target = cart, Multi = 10 });
        var eye = game.Add(
            new DirectionPositioner
            {
                Target = cart,
                RangeMultiplier = .5f,
                SmoothFactor = 1000,
            }
        );
        game.RunFor(.1f);

        // MultiY is left unset, so the cart's height of 5 has no part in it and the 2 comes from
        // Offset alone.
        Assert.Equal(new Vector3(3, 2, 1), shadow.Transform.Position);
        Assert.Equal(30, wheel.Transform.Angles.Z, .01f);
        Assert.Equal(new Vector3(1.5f, 2.5f, .5f), eye.Transform.Position);
        // Range is the cart's full distance from the origin. RangeMultiplier halves only the
        // position.
        Assert.Equal(cart.Position.Length(), eye.Range, .001f);
    }

    [Fact]
    public void AHandTurnsByJerksAndABarFillsOnTheWay()
    {
        using var game = new TestGame();
        var hand = game.Add(new StepRotator { TimeBetweenSteps = .2f, DeltaLocalAngle = new(0, 0, 6) });
        var (start, end) = (game.Add(new GameObject("Start")), game.Add(new GameObject("End", at: new(10, 0, 0))));
        var runner = game.Add(new GameObject("Runner", at: new(3, 0, 0)));
        var bar = game.Add(new FillProgress { Img = new Image() });
        (bar.Start, bar.End, bar.Target) = (start.Transform, end.Transform, runner.Transform);

        game.Step(.1f);
        // The first jerk comes with the first frame and does not wait for TimeBetweenSteps.
        Assert.Equal(6, hand.Transform.Angles.Z, .01f);
        // The runner stands at 3 on a way of 10.
        Assert.Equal(.3f, bar.Img.Amount, .001f);
        game.RunFor(.9f, .1f);
        // After about a second the hand has made four jerks of 6 degrees, with nothing in between.
        Assert.Equal(24, hand.Transform.Angles.Z, .01f);
    }

    [Fact]
    public void ADollyStaysBetweenThoseWhoAreFilmedAndAWayFollowsItsEnd()
    {
        using var game = new TestGame();
        var (hen, fox) = (game.Add(new GameObject("Hen")).Transform, game.Add(new GameObject("Fox")).Transform);
        var dolly = game.Add(
            new FootageTrackedDolly
            {
                FollowTransform = hen,
                LookAtTransform = fox,
                IsRootAtCenter = true,
            }
        );
        // The way leads from (0, 4, 0) to wherever the fox is, in 2 seconds. After one second it
        // is half done, near (4, 2, 0), with some tolerance because frames do not add up to
        // exactly one second.
        var way = new TravelTo(new(0, 4, 0), fox, 2);
        var arrivals = 0;
        way.Arrived += () => arrivals++;

        fox.Position = new(8, 0, 0);
        for (var time = 0f; time < 1; time += Time.Delta)
        {
            game.Step();
            way.Step();
        }
        // The dolly stands midway between the hen at the origin and the fox at 8.
        Assert.Equal(new Vector3(4, 0, 0), dolly.Transform.Position);
        Assert.Equal(0, Vector3.Distance(new(4, 2, 0), way.Position), .2f);

        // The end moves during the journey, and the way must finish at the new place and not at
        // the one it set out for.
        fox.Position = new(0, 0, 6);
        game.Step();
        // No frames pass here, so each step uses the Time.Delta of the last one. The loop ends
        // with the first arrival, where Part is exactly 1.
        while (arrivals == 0)
            way.Step();
        Assert.Equal((fox.Position, 1), (way.Position, way.Part));
    }
}
