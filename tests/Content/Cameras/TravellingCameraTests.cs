/*
 * Checks when a cave's own camera is live and how it moves against the player. The scene is a
 * trigger box for the part of the cave, a dolly camera and an EighteenCaveCam that ties them
 * together. LiveAt then warps the player along Z and reports the live camera.
 */
using Torvik.Caves;
using Torvik.Content.Hero.Tests;
using Torvik.Places;
using Torvik.Ui;

namespace Torvik.Content.Cameras.Tests;

public sealed class TravellingCameraTests
{
    [Fact]
    public void ItTravelsWithThePlayerInItsPartOfTheCaveOnly()
    {
        using var game = new TestGame();
        game.Add(GameplayCameras.Cameras());
        var middle = game.Add(new GameObject("Middle", at: new(0, 0, 60)));
        var part = new CaveTrigger { Set = new() };
        // 60 long and centred on Z = 20, the box reaches from -10 to 50.
        game.Add(
            new GameObject("Part", at: new(0, 0, 20))
            {
                new BoxCollider { Size = new(20, 9, 60), IsTrigger = true },
                part,
            }
        );
        var camera = new VirtualCamera { Body = new Dolly(new(new(30, 9, 0), new(30, 9, 40))) };
        game.Add(
            new GameObject("Camera")
            {
                camera,
                new EighteenCaveCam
                {
                    Middle = middle.Transform,
                    DepthOffset = 20,
                    CurrentCaveTrigger = part,
                    CameraOffStates = [ScreenStates.Minimap],
                },
            }
        );
        var player = PlayerWalkTests.Place(game);

        Assert.Equal(camera, LiveAt(0));
        // The camera runs against the player: 60 for the middle less the offset of 20 gives 40 at
        // Z = 0, and 15 at Z = 25.
        Assert.Equal(40, CameraRig.Main!.View.At.Z, 1);
        Assert.Equal(camera, LiveAt(25));
        Assert.Equal(15, CameraRig.Main.View.At.Z, 1);
        // Gameplay is registered first, so SetPreviousState has a state to return to from the
        // minimap.
        ScreenStates.Gameplay.ChangeAndRegister();
        ScreenStates.Minimap.ChangeAndRegister();
        Assert.NotEqual(camera, LiveAt(25));
        UiAnimStateMachine.SetPreviousState();
        Assert.Equal(camera, LiveAt(25));
        // 48 is still inside the box, yet the camera has to have let go; -40 is outside it.
        Assert.NotEqual(camera, LiveAt(48));
        Assert.NotEqual(camera, LiveAt(-40));

        // Two seconds pass after each warp, so the change of camera is over before it is read.
        VirtualCamera? LiveAt(float z)
        {
            player.Warp(new(0, 0, z));
            game.RunFor(2);
            return CameraRig.Main!.Live;
        }
    }
}
