using Torvik.Cameras;
using Torvik.Ui;

namespace Torvik.Content.Cameras;

/// <summary>A camera near something that is about to happen, so that nobody misses it.</summary>
public static class CloseUp
{
    /// <param name="from">
    /// The place of the camera. With <paramref name="to"/>, at which it looks, it is seen from the object.
    /// </param>
    /// <param name="width">The least width of the picture in a window of any shape, as a part of its height.</param>
    /// <param name="state">The mode of the screen while it is shown; with null the screen doesn't change.</param>
    public static GameObject Make(
        Vector3 from,
        Vector3 to,
        out GreatMoment moment,
        float seconds = 2.2f,
        float width = 1,
        UiAnimState? state = null
    )
    {
        var eye = new GameObject("Close-up", at: from)
        {
            new VirtualCamera
            {
                Priority = 50,
                Blend = .7f,
                LeastAspect = width,
                Enabled = false,
            }.As(out var camera),
            // It comes a little nearer all the time.
            new CameraFovAnim
            {
                FovCurve = new Curve { { 0, 33 }, { 1, 28 } },
                AnimationDuration = seconds,
            },
            new GreatMoment
            {
                Camera = camera,
                Duration = seconds,
                State = state,
            }.As(out moment),
        };
        eye.Transform.LocalRotation = Angles.Look(to - from);
        return eye;
    }
}
