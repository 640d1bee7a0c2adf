/*
 * Checks which pose an Animator shows after fades, layers, blends and rigs have had their part.
 * Most clips hold one constant angle, so the number read from a joint tells which clips were mixed
 * and how strongly. Tests read Pose for joint angles, Bone for places in the world, and transforms
 * where a clip moves scene objects. Several set something on the animator and read the pose
 * without a step between, so such changes must count at once.
 */
namespace Engine.Tests;

public sealed class PoseTests
{
    /// <summary>
    /// With a single key the head keeps this angle through the whole loop, so playback time has no
    /// effect on the expected values.
    /// </summary>
    private static Clip Nod(string name, float angle, float length = 1) =>
        new Clip(name, length, loop: true).K(0, E.Lin, (J.Head, angle, 0, 0));

    [Fact]
    public void InterruptedFadesNeverJump()
    {
        using var game = new TestGame();
        var (animator, _) = game.AddAnimator(
            new()
            {
                ["A"] = new(Nod("A", 0)),
                ["B"] = new(Nod("B", 100)),
                ["C"] = new(Nod("C", 50)),
            }
        );
        // The fades to C and A begin while an earlier one may still be running. Each must start
        // from the mixed pose on show; starting from a clip's own angle could exceed the 8 degrees
        // allowed per step.
        animator.Play("B", fade: .4f);
        float last = 0;
        for (var i = 0; i < 60; i++)
        {
            if (i == 12)
                animator.Play("C", fade: .4f);
            if (i == 20)
                animator.Play("A", fade: .3f);
            game.Step();
            Assert.InRange(MathF.Abs(animator.Pose[J.Head].X - last), 0, 8);
            last = animator.Pose[J.Head].X;
        }
        Assert.Equal(0, last, 1e-3f);

        // Without a fade the new pose is there at once, before any step.
        animator.Play("B");
        Assert.Equal(100, animator.Pose[J.Head].X, 1e-3f);
    }

    [Fact]
    public void AMirroredClipMovesTheOtherSideTheOtherWay()
    {
        var pose = new Pose();
        var wave = new Clip("Wave", 1).K(0, E.Lin, (J.ArmR, 10, 20, 30), (J.FootL, 1, 2, 3), (J.Head, 4, 5, 6));
        // Mirroring across the body's left-right axis swaps the sides, keeps the turn about x and
        // negates those about y and z. ArmR ends up at default because only ArmL has a key in the
        // mirrored clip.
        wave.Mirrored("Left wave").K(1, E.Lin, (J.Pos, 0, 0, 0)).Sample(0, pose);

        Assert.Equal(
            (new(10, -20, -30), new(1, -2, -3), new(4, -5, -6), default),
            (pose[J.ArmL], pose[J.FootR], pose[J.Head], pose[J.ArmR])
        );
    }

    [Fact]
    public void AKeyTakesThePlaceOfAnEarlierOneAtItsMoment()
    {
        using var game = new TestGame();
        var sitting = new Clip("Sit", 1).K(0, E.Lin, (J.ArmR, 0, 0, 0)).K(1, E.Lin, (J.ArmR, 40, 0, 0));
        var (animator, _) = game.AddAnimator(new() { ["Read"] = new(sitting.K(1, E.Lin, (J.ArmR, 100, 0, 0))) });

        // The arm goes evenly from 0 to 100, so it is near 90 at .9 s. The replaced key of 40
        // would give 36. The tolerance of 3 degrees allows .03 s of frame rounding.
        game.RunFor(.9f);
        Assert.Equal(90, animator.Pose[J.ArmR].X, 3f);
    }

    [Fact]
    public void LayersCoverAddOrLetThrough()
    {
        using var game = new TestGame();
        var (animator, _) = game.AddAnimator(
            new()
            {
                ["A"] = new(Nod("A", 10).K(0, E.Lin, (J.LegR, 10, 0, 0))),
                Layers =
                {
                    new("Upper", JointMask.Upper, weight: 0)
                    {
                        ["B"] = new(Nod("B", 30).K(0, E.Lin, (J.LegR, 30, 0, 0))),
                        ["Nothing"] = new(),
                    },
                    new("Hit", additive: true) { ["C"] = new(Nod("C", 5)) },
                },
            }
        );
        animator.Posing += pose => pose[J.Head].Y = 33;

        // The upper layer has weight 0, so the base's 10 and the additive 5 make 15. Posing comes
        // last and sets only Y.
        Assert.Equal(new Vector3(15, 33, 0), animator.Pose[J.Head]);
        animator.SetWeight(1, .5f);
        // Halfway from 10 to 30 is 20, plus 5 is 25. Adding before covering would give 22.5. The
        // leg stays at 10 because the mask leaves it out.
        Assert.Equal(25, animator.Pose[J.Head].X, 1e-3f);
        Assert.Equal(10, animator.Pose[J.LegR].X, 1e-3f);
        // An empty state lets the layers below through even though the weight is still .5.
        animator.Play("Nothing", layer: 1);
        Assert.Equal(15, animator.Pose[J.Head].X, 1e-3f);
    }

    [Fact]
    public void ABlendOfTwoDirectionsMixesPosesLengthsAndSpeaksWithTheHeaviestClip()
    {
        using var game = new TestGame();
        AnimFloat x = new("x");
        AnimFloat y = new("y");
        // The event passes the clip's name, so the log shows which clip of the blend spoke.
        Clip Walk(string name, float length, float angle) => Nod(name, angle, length).On(length / 2, "Cast", name);
        var (animator, log) = game.AddAnimator(
            new()
            {
                ["Move"] = new(
                    Blend.Plane(
                        x,
                        y,
                        (0, 0, Walk("stand", 2, 0)),
                        (0, 1, Walk("run", .5f, 40)),
                        (0, -1, Walk("back", 1, -20)),
                        (1, 0, Walk("right", 1, 10))
                    )
                ),
            }
        );
        (float Angle, float Length) At(float toX, float toY)
        {
            animator.Set(x, toX);
            animator.Set(y, toY);
            game.Step(.001f);
            return (MathF.Round(animator.Pose[J.Head].X, 1), MathF.Round(animator.LengthOf(), 2));
        }

        Assert.Equal((0, 2), At(0, 0));
        // Halfway between stand and run, angle and length are both averaged: (0 + 40) / 2 and (2 +
        // .5) / 2. Beyond the outermost point, as at (0, 3), the nearest clip counts alone.
        Assert.Equal((20, 1.25f), At(0, .5f));
        Assert.Equal((10, 1), At(1, 0));
        Assert.Equal((40, .5f), At(0, 3));

        log.Events.Clear();
        game.Game.RunFor(2, .01f);
        // The blend is still at run, whose .5 s fit four times into 2 s.
        Assert.Equal("run run run run", log.Names);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1.64f)]
    public void JointsComeOutInWorldUnits(float scale)
    {
        using var game = new TestGame();
        var clip = new Clip("Raise", 1, loop: true)
            .K(0, E.Lin, (J.ArmR, 0, 0, 0))
            .K(.5f, E.Lin, (J.ArmR, -90, 0, 0), (J.Pos, 0, 1, 0));
        var (animator, _) = game.AddAnimator(new() { ["Raise"] = new(clip) });
        animator.Rig = new Rig(
            scale,
            (J.Hips, 0, .9f, 0),
            (J.Chest, 0, 1, 0),
            (J.ArmR, -.3f, 1.5f, 0),
            (J.ForeR, -.3f, 1.2f, 0),
            (J.HandR, -.3f, 1, 0)
        );
        var hand = animator.Bone(J.HandR);
        animator.Transform.Position = new(10, 0, 0);

        game.Step(.0001f);
        // The single key for Pos also holds before its moment, so the hand is at 1 + 1 = 2 from
        // the start. The rig's x of -.3 comes out as +.3 in the world, and scale applies to the
        // rig and to Pos.
        Assert.Equal(0, Vector3.Distance(new Vector3(10, 0, 0) + new Vector3(.3f, 2, 0) * scale, hand.Position), .01f);

        game.Game.RunFor(.5f, .05f);
        // The arm is .5 long and now points ahead: the hand is at shoulder height, 1.5 + 1, and .5
        // forward.
        Assert.Equal(
            0,
            Vector3.Distance(new Vector3(10, 0, 0) + new Vector3(.3f, 2.5f, .5f) * scale, hand.Position),
            .01f
        );
    }

    [Fact]
    public void WhatHangsOnAJointTurnsWithItWhenTheBodyIsSquashed()
    {
        using var game = new TestGame();
        var clip = new Clip("Raise", 1, loop: true).K(0, E.Lin, (J.ArmR, -45, 0, 0), (J.Squash, -.3f, 0, 0));
        var (animator, _) = game.AddAnimator(new() { ["Raise"] = new(clip) });
        animator.Rig = new Rig(1, (J.ArmR, -.3f, 1.5f, 0));
        var arm = animator.Bone(J.ArmR);

        game.Step();
        // A turn of -45 degrees lifts the forward axis to about .71, and the range leaves room
        // around that.
        Assert.InRange(arm.Forward.Y, .4f, .9f);
    }

    [Fact]
    public void AClipMovesSceneObjectsAndWhatAStateDoesNotMentionReturns()
    {
        using var game = new TestGame();
        var swing = new Clip("Swing", 1)
            .Move(Channel.Turn, "Leaf", E.Lin, (0, 0, 0, 0), (1, 0, -90, 0))
            .Move(Channel.Size, "", E.Lin, (0, 1), (1, 2));
        var door = game.Add(
            new GameObject("Door")
            {
                new GameObject("Leaf", turn: new(0, 10, 0)),
                new Animator
                {
                    Controller = new() { ["Closed"] = new(), ["Open"] = new(swing) },
                },
            }
        );
        var animator = door.Need<Animator>();
        var leaf = door.Find("Leaf")!.Transform;

        animator.Play("Open");
        game.Game.RunFor(2, .1f);
        // 270 is -90 read as a positive angle. The clip's value replaces the leaf's own 10
        // degrees; added to them it would give 280.
        Assert.Equal(270, leaf.LocalAngles.Y, .1f);
        Assert.Equal(2, door.Transform.LocalScale.X, 1e-3f);

        animator.Play("Closed", fade: .2f);
        game.Game.RunFor(1, .1f);
        Assert.Equal(10, leaf.LocalAngles.Y, .1f);
        Assert.Equal(1, door.Transform.LocalScale.X, 1e-3f);
    }
}
