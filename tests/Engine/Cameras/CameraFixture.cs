/*
 * Extends a test game with a rig object, whose camera rig blends for 1 second, and with named
 * virtual cameras, returning the component so that tests can adjust it.
 */
namespace Engine.Tests;

internal static class CameraFixture
{
    public static CameraRig AddRig(this TestGame game) =>
        game.Add(
                new GameObject("Main camera")
                {
                    new Camera(),
                    new CameraRig { Blend = 1 },
                }
            )
            .Need<CameraRig>();

    public static VirtualCamera AddCamera(this TestGame game, string name, Vector3 at = default, int priority = 0) =>
        game.Add(new GameObject(name, at: at) { new VirtualCamera { Priority = priority } }).Need<VirtualCamera>();
}
