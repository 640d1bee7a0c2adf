namespace Velmora;

/// <summary>Remembers how bodies stood and moved, to put them back after a collapse.</summary>
public sealed class RigidbodyRegistry
{
    private readonly Dictionary<Rigidbody, BodyState> _states = [];

    /// <summary>What is known already keeps its first state.</summary>
    public void Register(params IEnumerable<Rigidbody> bodies)
    {
        foreach (var body in bodies)
            if (body.Exists())
                _states.TryAdd(body, new BodyState(body));
    }

    public void Unregister(params IEnumerable<Rigidbody> bodies)
    {
        foreach (var body in bodies)
            _states.Remove(body);
    }

    /// <param name="withPlace">Also where it stood, and below whom.</param>
    public void RestoreAll(bool withPlace) => Restore(withPlace, _states.Keys);

    /// <inheritdoc cref="RestoreAll"/>
    /// <exception cref="KeyNotFoundException">One of them is not registered.</exception>
    public void Restore(bool withPlace, params IEnumerable<Rigidbody> bodies)
    {
        foreach (var body in bodies)
            if (body.Exists())
                _states[body].Load(body, withPlace);
    }

    /// <summary>Nothing moves them any more until they are restored.</summary>
    public void FreezeAll()
    {
        foreach (var body in _states.Keys)
            if (body.Exists())
                body.Freeze();
    }

    private sealed class BodyState(Rigidbody body)
    {
        private readonly bool _kinematic = body.Kinematic;
        private readonly bool _gravity = body.Gravity;
        private readonly float _drag = body.Drag;
        private readonly float _angularDrag = body.AngularDrag;
        private readonly Vector3 _velocity = body.Velocity;
        private readonly Vector3 _angularVelocity = body.AngularVelocity;
        private readonly Transform? _parent = body.Transform.Parent;
        private readonly Vector3 _position = body.Transform.LocalPosition;
        private readonly Quaternion _rotation = body.Transform.LocalRotation;

        public void Load(Rigidbody body, bool withPlace)
        {
            if (withPlace)
            {
                body.Transform.SetParent(_parent.OrNull());
                (body.Transform.LocalPosition, body.Transform.LocalRotation) = (_position, _rotation);
            }
            (body.Kinematic, body.Gravity) = (_kinematic, _gravity);
            (body.Drag, body.AngularDrag) = (_drag, _angularDrag);
            (body.Velocity, body.AngularVelocity) = (_velocity, _angularVelocity);
        }
    }
}
