namespace Torvik.DevTools.Testing;

/// <summary>Moves a body back to its place in the air after every hit.</summary>
public sealed class HoversInPlace : Component
{
    private readonly VectorPid _pull = new(pFactor: 30, iFactor: 4, dFactor: 7);
    private Rigidbody _body = null!;
    private Vector3 _place;

    protected override void OnStart() => (_body, _place) = (Need<Rigidbody>(), Transform.Position);

    protected override void OnPhysicsStep() =>
        _body.Force(_pull.Update(_place - Transform.Position, Time.FixedDelta) * _body.Mass);
}
