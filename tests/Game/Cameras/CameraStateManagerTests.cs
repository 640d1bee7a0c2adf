/*
 * Checks how the camera manager handles states that last for a time, and which virtual camera is
 * live in each state. A StateShot ties a camera to a state, and the rig shows the choice after the
 * next frame.
 */
namespace Torvik.Cameras.Tests;

public sealed class CameraStateManagerTests
{
    [Fact]
    public void ATimedChangeGoesBackUnlessAnotherFollowsIt()
    {
        using var game = new TestGame();
        var manager = game.Add(new CameraStateManager());

        manager.ChangeForTime(CameraState.Shop, 2);
        Assert.Equal(CameraState.Shop, manager.State);
        game.RunFor(2.1f);
        Assert.Equal((CameraState.Player, CameraState.Shop), (manager.State, manager.LastState));

        manager.ChangeForTime(CameraState.Shop, 2);
        game.RunFor(1);
        // Shop would have ended one second from now. Bridge replaces that end: 1.5 seconds later
        // it must still stand, and when its own 2 seconds are over the state goes back to Shop,
        // which it followed.
        manager.ChangeForTime(CameraState.Bridge, 2);
        game.RunFor(1.5f);
        Assert.Equal(CameraState.Bridge, manager.State);
        game.RunFor(1);
        Assert.Equal(CameraState.Shop, manager.State);
    }

    [Fact]
    public void TheCameraOfTheStateIsLiveAndAStateWithoutOneKeepsIt()
    {
        using var game = new TestGame();
        var rig = game.Add(new CameraRig());
        var manager = game.Add(new CameraStateManager());
        var (player, shop) = (Add(game, CameraState.Player), Add(game, CameraState.Shop));

        game.Step();
        Assert.Equal(player, rig.Live);
        manager.ChangeState(CameraState.Shop);
        game.Step();
        Assert.Equal(shop, rig.Live);
        // No camera belongs to Bridge, so the one for Shop stays live.
        manager.ChangeState(CameraState.Bridge);
        game.Step();
        Assert.Equal(shop, rig.Live);
    }

    /// <summary>
    /// Adds a camera that belongs to the given state and returns it for comparison with the live
    /// one.
    /// </summary>
    private static VirtualCamera Add(TestGame game, CameraState state)
    {
        var camera = new VirtualCamera();
        game.Add(
            new GameObject(state.ToString())
            {
                camera,
                new StateShot { State = state },
            }
        );
        return camera;
    }
}
