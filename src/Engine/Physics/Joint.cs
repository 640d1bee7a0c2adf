using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>Holds the rigid body of its object to another one, or to a place in the world.</summary>
[Order(-80)]
public abstract class Joint : Component
{
    private readonly List<Constraint> _constraints = [];
    private Rigidbody? _connectedBody;
    private Vector3 _anchor;
    private Vector3 _connectedAnchor;
    private Vector3 _axis = Vector3.UnitX;
    private bool _autoConfigureConnectedAnchor = true;
    private bool _enableCollision;
    private bool _isChanged = true;
    private RigidBody? _first;
    private RigidBody? _second;
    private int _form;

    private protected Joint() { }

    /// <summary>The other body; null holds the body to the world.</summary>
    [Authored]
    public Rigidbody? ConnectedBody
    {
        get => _connectedBody;
        set => Set(ref _connectedBody, value);
    }

    /// <summary>The held point, seen from the object.</summary>
    [Authored]
    public Vector3 Anchor
    {
        get => _anchor;
        set => Set(ref _anchor, value);
    }

    /// <summary>The main axis, seen from the object.</summary>
    [Authored]
    public Vector3 Axis
    {
        get => _axis;
        set => Set(ref _axis, value);
    }

    /// <summary>True if the connected anchor is the place where the anchor is when the joint begins to hold.</summary>
    [Authored]
    public bool AutoConfigureConnectedAnchor
    {
        get => _autoConfigureConnectedAnchor;
        set => Set(ref _autoConfigureConnectedAnchor, value);
    }

    /// <summary>The point that the anchor is held to, seen from the connected body or in the world.</summary>
    [Authored]
    public Vector3 ConnectedAnchor
    {
        get => _connectedAnchor;
        set => Set(ref _connectedAnchor, value);
    }

    /// <summary>Whether the two bodies bump into each other.</summary>
    [Authored]
    public bool EnableCollision
    {
        get => _enableCollision;
        set => Set(ref _enableCollision, value);
    }

    /// <summary>The pull that destroys the joint.</summary>
    public float BreakForce { get; set; } = float.PositiveInfinity;

    /// <inheritdoc cref="BreakForce"/>
    public float BreakTorque { get; set; } = float.PositiveInfinity;

    /// <summary>Raised when the joint was torn apart. The component is destroyed.</summary>
    public event Action? Broken;

    /// <summary>The rigid body that is held.</summary>
    public Rigidbody? Body { get; private set; }

    internal bool IsHolding => _constraints.Count > 0;

    private protected Vector3 WorldAnchor => Transform.ToWorldPoint(_anchor);

    private protected Vector3 WorldConnectedAnchor =>
        _connectedBody is null ? _connectedAnchor : _connectedBody.Transform.ToWorldPoint(_connectedAnchor);

    private protected Vector3 WorldAxis
    {
        get
        {
            var axis = Transform.ToWorldDirection(_axis);
            return axis.LengthSquared() > 1e-8f ? Vector3.Normalize(axis) : Transform.Right;
        }
    }

    /// <summary>Makes the constraints out of the present settings and poses.</summary>
    private protected abstract void Hold();

    /// <summary>Applies springs and motors before each physics step.</summary>
    private protected virtual void Drive(float seconds) { }

    /// <returns>The impulses with which the joint held in the last step.</returns>
    private protected abstract (float Force, float Torque) Strain();

    protected sealed override void OnEnable()
    {
        _isChanged = true;
        Body = GetInParents<Rigidbody>(inactive: true);
        Game.Current.Physics.Joints.Add(this);
    }

    protected sealed override void OnDisable()
    {
        Game.Current.Physics.Joints.Remove(this);
        LetGo();
        // A body that hung still has fallen asleep, and would stay in the air.
        Body?.Wake();
        _connectedBody?.Wake();
    }

    internal void BeforeStep(float seconds)
    {
        var world = Game.Current.Physics.World;
        var own = Body?.Simulated;
        var other = _connectedBody is null ? world.NullBody : _connectedBody.Simulated;
        int form = (Body?.FormVersion ?? 0) + (_connectedBody?.FormVersion ?? 0);
        if (own != _second || other != _first || _isChanged || form != _form)
        {
            LetGo();
            (_first, _second, _form) = (other, own, form);
            if (own == null || other == null || own == other)
                return;
            if (_isChanged && _autoConfigureConnectedAnchor)
                _connectedAnchor = _connectedBody?.Transform.ToLocalPoint(WorldAnchor) ?? WorldAnchor;
            _isChanged = false;
            if (_connectedBody is not null && !_enableCollision)
                Body!.Join(_connectedBody);
            Hold();
        }
        if (IsHolding)
            Drive(seconds);
    }

    internal void AfterStep(float seconds)
    {
        if (!IsHolding || BreakForce == float.PositiveInfinity && BreakTorque == float.PositiveInfinity)
            return;
        var (force, torque) = Strain();
        if (force <= BreakForce * seconds && torque <= BreakTorque * seconds)
            return;
        LetGo();
        Destroy();
        Broken?.Invoke();
    }

    private protected T Constrain<T>()
        where T : Constraint, new()
    {
        var constraint = Game.Current.Physics.World.CreateConstraint<T>(_first!, _second!);
        _constraints.Add(constraint);
        return constraint;
    }

    private protected BallSocket ConstrainPoint()
    {
        var socket = Constrain<BallSocket>();
        socket.Initialize(WorldAnchor);
        socket.Anchor1 = WorldConnectedAnchor;
        socket.Anchor2 = WorldAnchor;
        return socket;
    }

    private protected void Set<T>(ref T field, T value)
    {
        field = value;
        _isChanged = true;
        Body?.Wake();
    }

    private void LetGo()
    {
        foreach (var constraint in _constraints)
            if (constraint.IsValid)
                Game.Current.Physics.World.Remove(constraint);
        if (_constraints.Count > 0 && _connectedBody is not null)
            Body!.Part(_connectedBody);
        _constraints.Clear();
        (_first, _second) = (null, null);
    }
}
