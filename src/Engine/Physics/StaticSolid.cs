/*
 * Puts a collider into the simulation as a static body, tagged with the collider. The constructor
 * shares its work with later changes: it calls Apply for the surface and Move for pose and shapes.
 */
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace Engine;

/// <summary>What a collider without a rigid body is for the simulation: a thing in the way.</summary>
internal sealed class StaticSolid
{
    private readonly Physics _physics;
    private readonly RigidBody _body;
    private readonly List<RigidBodyShape> _shapes = new(1);

    public StaticSolid(Physics physics, Collider collider)
    {
        _physics = physics;
        _body = physics.World.CreateRigidBody();
        _body.Tag = collider;
        _body.MotionType = MotionType.Static;
        Apply(collider.Material);
        Move(collider, isReshaped: true);
    }

    public void Apply(PhysicsMaterial material)
    {
        _body.Friction = material.Friction;
        _body.Restitution = material.Bounce;
    }

    public void Move(Collider collider, bool isReshaped)
    {
        // Comes before the pose changes, as bodies asleep against the old place would not notice
        // that their support is gone.
        ContactReports.WakeNeighbours(_body);
        var (at, turn) = collider.Pose;
        _body.Position = at;
        _body.Orientation = turn;
        if (!isReshaped)
            return;
        _physics.Contacts.Reshape(collider);
        _body.ClearShapes(MassInertiaUpdateMode.Preserve);
        _shapes.Clear();
        // The body already carries the collider's pose, so shapes are collected with no offset or
        // turn; otherwise the pose would count twice.
        collider.CollectShapes(default, Quaternion.Identity, _shapes);
        _body.AddShapes(_shapes, MassInertiaUpdateMode.Preserve);
    }

    public void Remove()
    {
        ContactReports.WakeNeighbours(_body);
        _physics.World.Remove(_body);
    }
}
