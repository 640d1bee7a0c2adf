namespace Velmora;

/// <summary>Remembers where bodies were and how they moved, to put them back after a collapse.</summary>
public sealed class RigidbodyRegistry
{
    private readonly Dictionary<Rigidbody, RigidBodyData> _states = [];

    /// <summary>Remembers the state of bodies. One that is known already keeps its first state.</summary>
    public void Register(params IEnumerable<Rigidbody> bodies)
    {
        foreach (var body in bodies)
            if (body.Exists())
                _states.TryAdd(body, new RigidBodyData(body));
    }

    public void Unregister(params IEnumerable<Rigidbody> bodies)
    {
        foreach (var body in bodies)
            _states.Remove(body);
    }

    /// <param name="withPlace">True to put it back where it was, and under its old parent.</param>
    public void RestoreAll(bool withPlace) => Restore(withPlace, _states.Keys);

    /// <inheritdoc cref="RestoreAll"/>
    /// <exception cref="KeyNotFoundException">One of them is not registered.</exception>
    public void Restore(bool withPlace, params IEnumerable<Rigidbody> bodies)
    {
        foreach (var body in bodies)
            if (body.Exists())
                _states[body].Load(body, withPlace);
    }

    /// <summary>Freezes all bodies until they are restored.</summary>
    public void FreezeAll()
    {
        foreach (var body in _states.Keys)
            if (body.Exists())
                body.Freeze();
    }

    /// <returns>Null for a body that is not registered.</returns>
    public RigidBodyData? GetSavedData(Rigidbody body) => _states.GetValueOrDefault(body);
}

/// <summary>Where a body was and how it moved at some moment.</summary>
public sealed class RigidBodyData(Rigidbody body)
{
    private readonly Transform? _parent = body.Transform.Parent;
    private readonly TransformUtils.TransformData _place = body.Transform.Save(Space.Self);

    public bool Kinematic { get; } = body.Kinematic;
    public bool Gravity { get; } = body.Gravity;
    public Vector3 Velocity { get; } = body.Velocity;
    public Vector3 AngularVelocity { get; } = body.AngularVelocity;
    public float Drag { get; } = body.Drag;
    public float AngularDrag { get; } = body.AngularDrag;

    internal void Load(Rigidbody body, bool withPlace)
    {
        // A body can't go back to a parent that was destroyed.
        if (withPlace && (_parent is null || _parent.Exists()))
        {
            body.Transform.SetParent(_parent);
            (body.Transform.LocalPosition, body.Transform.LocalRotation) = (_place.Position, _place.Rotation);
        }
        (body.Kinematic, body.Gravity) = (Kinematic, Gravity);
        (body.Drag, body.AngularDrag) = (Drag, AngularDrag);
        (body.Velocity, body.AngularVelocity) = (Velocity, AngularVelocity);
    }
}
