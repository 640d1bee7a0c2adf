using Torvik.Cameras;

namespace Torvik.Content.Cameras;

/// <summary>A camera near something that is about to happen, so that nobody misses it.</summary>
public static class CloseUp
{
    /// <param name="from">
    /// The place of the camera. With <paramref name="to"/>, at which it looks, it is seen from the object.
    /// </param>
    /// <param name="width">The least width of the picture in a window of any shape, as a part of its height.</param>
    public static GameObject Make(
        Vector3 from,
        Vector3 to,
        out GreatMoment moment,
        float seconds = 2.2f,
        float width = 1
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
            (moment = new GreatMoment { Camera = camera, Duration = seconds }),
        };
        eye.Transform.LocalRotation = Angles.Look(to - from);
        return eye;
    }
}
