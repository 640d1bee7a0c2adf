using Jitter2;

namespace Engine;

/// <summary>
/// Carries poses between transforms and simulated bodies. Most bodies of a level rest, so only those are visited that
/// move, were moved or were changed.
/// </summary>
internal sealed class BodyUpdates(World world)
{
    private readonly List<Rigidbody> _smoothed = [];
    private List<Rigidbody> _changed = [];
    private List<Rigidbody> _now = [];

    /// <summary>Has a body looked at before the next step.</summary>
    public void Add(Rigidbody body) => _changed.Add(body);

    public void BeforeStep(float seconds)
    {
        (_now, _changed) = (_changed, _now);
        foreach (var body in _now)
            body.BeforeStep(seconds);
        _now.Clear();
    }

    public void AfterStep()
    {
        foreach (var body in world.RigidBodies.Active)
            if (body.Tag is Rigidbody rigidbody)
                rigidbody.AfterStep();
    }

    /// <summary>Draws moving bodies on the way from their last pose to the present one.</summary>
    public void ShowSmoothPoses(float share)
    {
        foreach (var body in world.RigidBodies.Active)
            if (body.Tag is Rigidbody rigidbody && rigidbody.ShowSmoothPose(share))
                _smoothed.Add(rigidbody);
    }

    public void ShowTruePoses()
    {
        foreach (var body in _smoothed)
            body.ShowTruePose();
        _smoothed.Clear();
    }
}
