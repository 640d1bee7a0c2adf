namespace Torvik.DevTools.Testing;

/// <summary>Lets the space bar push a body for a second; at other times the body is held.</summary>
public sealed class RigidBodyTests : Component
{
    private const float Duration = 1;

    private Rigidbody _body = null!;
    private float _counter;

    /// <summary>The place where it is pushed, and the direction.</summary>
    public required Transform ForcePoint { get; init; }

    /// <summary>The strength; 1 is as strong as gravity.</summary>
    public float Force { get; set; } = 1;

    [Runtime]
    public bool IsStarted { get; private set; }

    protected override void OnStart() => _body = Need<Rigidbody>();

    protected override void OnFrame()
    {
        if (IsStarted)
        {
            _counter += Time.Delta;
            if (_counter >= Duration)
                IsStarted = !(_body.Kinematic = true);
        }
        else if (InputState.Current.Keys.WasPressed(Key.Space))
        {
            _counter = 0;
            IsStarted = !(_body.Kinematic = false);
        }
    }

    protected override void OnPhysicsStep()
    {
        if (!IsStarted)
            return;
        var change = Time.FixedDelta * Force * Game.Current.Physics.Gravity.Length();
        _body.ImpulseAt(ForcePoint.Forward * (change * _body.Mass), ForcePoint.Position);
    }
}
