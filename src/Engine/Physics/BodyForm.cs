using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace Engine;

/// <summary>The colliders of a rigid body, and the shapes that the simulation knows for them.</summary>
internal sealed class BodyForm(Rigidbody owner)
{
    public readonly List<Collider> Colliders = new(1);

    private readonly List<RigidBodyShape> _shapes = new(1);
    private readonly List<Collider> _shapeOwners = new(1);

    /// <summary>True if the shapes must be made anew before they are used again.</summary>
    public bool IsChanged { get; private set; }

    /// <summary>Changes with the centre of mass, which joints are tied to.</summary>
    public int Version { get; private set; }

    public void Add(Collider collider)
    {
        Colliders.Add(collider);
        collider.PoseInBody = PoseWithin(collider);
        IsChanged = true;
    }

    public bool Remove(Collider collider)
    {
        bool isKnown = Colliders.Remove(collider);
        IsChanged |= isKnown;
        return isKnown;
    }

    public void Change() => IsChanged = true;

    /// <summary>
    /// Called when a collider has moved. As a rule it has moved with the body, but perhaps within it.
    /// </summary>
    public void Follow(Collider collider)
    {
        if (collider.Transform == owner.Transform)
            return;
        var (at, turn) = PoseWithin(collider);
        bool isSame =
            Vector3.DistanceSquared(at, collider.PoseInBody.At) < 1e-6f
            && MathF.Abs(Quaternion.Dot(turn, collider.PoseInBody.Turn)) > 0.99999f;
        if (isSame)
            return;
        collider.PoseInBody = (at, turn);
        IsChanged = true;
    }

    public Collider? Find(ulong shape)
    {
        for (int i = 0; i < _shapes.Count; i++)
            if (_shapes[i].ShapeId == shape)
                return _shapeOwners[i];
        return null;
    }

    /// <summary>Gives a simulated body its new shapes.</summary>
    /// <returns>The centre of mass, seen from the object.</returns>
    public Vector3 Build(RigidBody body, ContactReports contacts)
    {
        IsChanged = false;
        Version++;
        _shapes.Clear();
        _shapeOwners.Clear();
        foreach (var collider in Colliders)
        {
            contacts.Reshape(collider);
            collider.CollectShapes(collider.PoseInBody.At, collider.PoseInBody.Turn, _shapes);
            while (_shapeOwners.Count < _shapes.Count)
                _shapeOwners.Add(collider);
        }
        var centre = owner.Kinematic ? default : BodyShapes.MoveToCentreOfMass(_shapes);
        ContactReports.WakeNeighbours(body);
        body.ClearShapes(MassInertiaUpdateMode.Preserve);
        body.AddShapes(_shapes, MassInertiaUpdateMode.Preserve);
        if (!owner.Kinematic)
            body.SetMassInertia(owner.Mass);
        return centre;
    }

    public Vector3 ClosestPoint(Vector3 point)
    {
        var closest = owner.Transform.Position;
        float nearest = float.MaxValue;
        foreach (var collider in Colliders)
        {
            var found = collider.ClosestPoint(point);
            float distance = Vector3.DistanceSquared(found, point);
            if (distance >= nearest)
                continue;
            nearest = distance;
            closest = found;
        }
        return closest;
    }

    private (Vector3 At, Quaternion Turn) PoseWithin(Collider collider)
    {
        var back = Quaternion.Conjugate(owner.Transform.Rotation);
        var (at, turn) = collider.Pose;
        return (Vector3.Transform(at - owner.Transform.Position, back), back * turn);
    }
}
