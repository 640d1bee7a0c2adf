using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// Lets an object fall, roll and be pushed. All colliders on it and below it, up to the next rigid body, are its form.
/// </summary>
[Order(-100)]
public sealed class Rigidbody : Component
{
    // A kinematic body that is farther away after one step was put there instead of moved.
    private const float LongestStep = 3;

    // Radians a second. Splinters would whirl faster than the eye can follow.
    private const float FastestSpin = 15;

    private readonly BodyForm _form;
    private readonly List<Rigidbody> _joined = new(0);
    private BodyPose _pose;
    private RigidBody? _body;
    private bool _isAttended;
    private int _attention;
    private int _stepsToWake;
    private Vector3 _velocity;
    private Vector3 _angularVelocity;
    private bool _kinematic;
    private bool _gravity = true;
    private bool _continuous;
    private bool _detectCollisions = true;
    private float _mass = 1;
    private float _drag;
    private float _angularDrag = 0.05f;
    private BodyAxes _frozen;

    public Rigidbody() => _form = new BodyForm(this);

    /// <summary>
    /// Moved by its transform only: forces and collisions don't change its way, but it pushes others.
    /// </summary>
    [Authored]
    public bool Kinematic
    {
        get => _kinematic;
        set
        {
            if (_kinematic == value)
                return;
            _kinematic = value;
            if (_body == null)
                return;
            ApplySettings();
            // A body that finds itself under another one leaves this one's list.
            foreach (var collider in _form.Colliders.ToArray())
                collider.Place();
            if (value)
                _body.Velocity = _body.AngularVelocity = default;
            else
                Wake();
        }
    }

    /// <summary>Whether gravity pulls at it.</summary>
    [Authored]
    public bool Gravity
    {
        get => _gravity;
        set => Set(ref _gravity, value);
    }

    [Authored]
    public float Mass
    {
        get => _mass;
        set
        {
            _mass = MathF.Max(value, 1e-4f);
            _form.Change();
            Attend();
        }
    }

    /// <summary>The share of its speed that it would lose in a second if the loss went on as at first.</summary>
    [Authored]
    public float Drag
    {
        get => _drag;
        set => Set(ref _drag, value);
    }

    /// <inheritdoc cref="Drag"/>
    [Authored]
    public float AngularDrag
    {
        get => _angularDrag;
        set => Set(ref _angularDrag, value);
    }

    /// <summary>Whether it meets anything: if not, it passes through bodies, characters and triggers.</summary>
    [Authored]
    public bool DetectCollisions
    {
        get => _detectCollisions;
        set
        {
            if (_detectCollisions == value)
                return;
            _detectCollisions = value;
            if (_body != null)
                Game.Current.Physics.Triggers.NoteAll();
            _form.Change();
            Attend();
        }
    }

    /// <summary>The ways in which it can't move or turn.</summary>
    [Authored]
    public BodyAxes Frozen
    {
        get => _frozen;
        set => Set(ref _frozen, value);
    }

    /// <summary>True to keep a small fast body from passing through thin things. This costs more.</summary>
    [Authored]
    public bool Continuous
    {
        get => _continuous;
        set => Set(ref _continuous, value);
    }

    /// <summary>
    /// True to draw the body between its last two physics steps, so that it moves evenly at any frame rate.
    /// </summary>
    [Authored]
    public bool Smooth { get; set; } = true;

    /// <summary>World units a second. A kinematic body has the speed at which its transform moves.</summary>
    [Authored]
    public Vector3 Velocity
    {
        get => _body?.Velocity ?? _velocity;
        set
        {
            _velocity = value;
            if (_body == null || _kinematic)
                return;
            _body.Velocity = value;
            if (value != default)
                Wake();
        }
    }

    /// <summary>Radians a second about the world's axes.</summary>
    [Authored]
    public Vector3 AngularVelocity
    {
        get => _body?.AngularVelocity ?? _angularVelocity;
        set
        {
            _angularVelocity = value;
            if (_body == null || _kinematic)
                return;
            _body.AngularVelocity = value;
            if (value != default)
                Wake();
        }
    }

    /// <summary>The active solid colliders of this body.</summary>
    public IReadOnlyList<Collider> Colliders => _form.Colliders;

    /// <summary>The centre of mass in the world. The body turns about this point.</summary>
    public Vector3 CentreOfMass
    {
        get
        {
            if (_body == null)
                return Transform.Position;
            Prepare();
            return _body.Position;
        }
    }

    /// <summary>A resting body sleeps until something touches it, at no cost.</summary>
    public bool IsSleeping => _body is { IsActive: false };

    internal RigidBody? Simulated => _body;

    internal int FormVersion => _form.Version;

    /// <summary>A lasting push, for calls in each physics step.</summary>
    public void Force(Vector3 force) => Impulse(force * Time.FixedDelta);

    /// <summary>A push at once. It changes the speed by the impulse divided by the mass.</summary>
    public void Impulse(Vector3 impulse)
    {
        if (IsPushable())
            _body!.ApplyImpulse(impulse);
    }

    /// <summary>A push at a point of the world: beside the centre of mass it also turns the body.</summary>
    public void ImpulseAt(Vector3 impulse, Vector3 point)
    {
        if (IsPushable())
            _body!.ApplyImpulse(impulse, point);
    }

    public void TorqueImpulse(Vector3 impulse)
    {
        if (!IsPushable())
            return;
        Wake();
        _body!.AngularVelocity += JVector.Transform(impulse, _body.Data.InverseInertiaWorld.ToMatrix());
    }

    /// <summary>A push away from a centre, weaker with distance and nothing beyond the radius.</summary>
    /// <param name="upwards">World units by which the push comes from below the centre, which throws things up.</param>
    public void Explosion(float impulse, Vector3 centre, float radius, float upwards = 0)
    {
        if (!IsPushable())
            return;
        var hit = ClosestPoint(centre);
        float share = radius > 0 ? 1 - Vector3.Distance(hit, centre) / radius : 1;
        if (share <= 0)
            return;
        var away = CentreOfMass - (centre - new Vector3(0, upwards, 0));
        away = away.LengthSquared() > 1e-8f ? Vector3.Normalize(away) : Vector3.UnitY;
        ImpulseAt(away * (impulse * share), hit);
    }

    /// <summary>The nearest point of its colliders.</summary>
    public Vector3 ClosestPoint(Vector3 point) => _form.ClosestPoint(point);

    public void Wake()
    {
        // A body that was just about to fall asleep would do so all the same.
        _stepsToWake = 2;
        _body?.SetActivationState(true);
        Attend();
    }

    /// <summary>Puts the body somewhere at once, without a trace of movement in between. It keeps its speed.</summary>
    public void Teleport(Vector3 position, Quaternion? rotation = null)
    {
        Transform.Position = position;
        if (rotation is { } turn)
            Transform.Rotation = turn;
        if (_body != null)
            MoveBodyToTransform();
    }

    protected override void OnEnable()
    {
        var physics = Game.Current.Physics;
        _body = physics.World.CreateRigidBody();
        _body.Tag = this;
        _isAttended = false;
        Attend();
        _body.DeactivationTime = TimeSpan.FromSeconds(0.5);
        _body.DeactivationThreshold = (angular: 0.6f, linear: 0.3f);
        physics.Contacts.Watch(_body);
        MoveBodyToTransform();
        ApplySettings();
        if (!_kinematic)
        {
            _body.Velocity = _velocity;
            _body.AngularVelocity = _angularVelocity;
        }
        ReattachColliders(Transform);
    }

    protected override void OnDisable()
    {
        var physics = Game.Current.Physics;
        ContactReports.WakeNeighbours(_body!);
        physics.World.Remove(_body!);
        _body = null;
        // The object's next life starts at rest.
        _velocity = _angularVelocity = default;
        _form.Colliders.Clear();
        if (GameObject.IsActive)
            ReattachColliders(Transform);
    }

    internal void Attach(Collider collider)
    {
        _form.Add(collider);
        Attend();
        Apply(collider.Material);
    }

    internal void Detach(Collider collider)
    {
        if (_form.Remove(collider))
            Attend();
    }

    internal void Apply(PhysicsMaterial material)
    {
        if (_body == null)
            return;
        _body.Friction = material.Friction;
        _body.Restitution = material.Bounce;
    }

    internal void ColliderMoved(Collider collider, bool isReshaped)
    {
        if (isReshaped)
            _form.Change();
        _form.Follow(collider);
        if (_form.IsChanged || _kinematic || _pose.IsChangedByOthers(Transform))
            Attend();
    }

    internal Collider? FindCollider(ulong shape) => _form.Find(shape);

    /// <summary>Bodies held together by a joint don't collide.</summary>
    internal void Join(Rigidbody other) => _joined.Add(other);

    internal void Part(Rigidbody other) => _joined.Remove(other);

    internal bool IsJoinedTo(Rigidbody other) => _joined.Count > 0 && _joined.Contains(other);

    /// <summary>Takes back the smoothed pose, so that physics steps see the true one.</summary>
    internal void ShowTruePose()
    {
        if (_body != null)
            _pose.ShowTrue(Transform);
    }

    /// <returns>Whether the transform now shows another pose than the true one.</returns>
    internal bool ShowSmoothPose(float share) => Smooth && !_kinematic && _pose.ShowBetween(Transform, share);

    internal void BeforeStep(float seconds)
    {
        _isAttended = false;
        if (_body == null)
            return;
        Prepare();
        if (_kinematic)
            MoveKinematic(seconds);
        else if (_pose.IsChangedByOthers(Transform))
            MoveBodyToTransform();
        else if (_stepsToWake > 0 && !_body.IsActive)
            _body.SetActivationState(true);
        // A body that was pushed when it was just about to fall asleep does so, but keeps its new speed.
        else if (!_body.IsActive && _body.Velocity.LengthSquared() + _body.AngularVelocity.LengthSquared() > 0.1f)
            Wake();
        _attention--;
        _stepsToWake--;
        // The transform of a body without colliders doesn't tell when it moves.
        if (_attention > 0 || _form.Colliders.Count == 0)
            Queue();
    }

    internal void AfterStep()
    {
        if (_kinematic)
            return;
        float spin = _body!.AngularVelocity.LengthSquared();
        if (spin > FastestSpin * FastestSpin)
            _body.AngularVelocity *= FastestSpin / MathF.Sqrt(spin);
        var rotation = (Quaternion)_body!.Orientation;
        _pose.Take(Transform, (Vector3)_body.Position - Vector3.Transform(_pose.CentreOfMass, rotation), rotation);
    }

    /// <summary>Has the body looked at before the next two steps: the first may still put it to sleep.</summary>
    private void Attend()
    {
        _attention = 2;
        Queue();
    }

    private void Queue()
    {
        if (_isAttended || _body == null)
            return;
        _isAttended = true;
        Game.Current.Physics.Bodies.Add(this);
    }

    private bool IsPushable()
    {
        if (_body == null || _kinematic)
            return false;
        Prepare();
        Attend();
        return true;
    }

    /// <summary>Builds the simulated form anew if colliders came, went or changed since the last time.</summary>
    private void Prepare()
    {
        if (!_form.IsChanged)
            return;
        _pose.CentreOfMass = _form.Build(_body!, Game.Current.Physics.Contacts);
        _body!.Position = _pose.Position + Vector3.Transform(_pose.CentreOfMass, _pose.Rotation);
    }

    private void MoveBodyToTransform()
    {
        _pose.Jump(Transform);
        _body!.Orientation = _pose.Rotation;
        _body.Position = _pose.Position + Vector3.Transform(_pose.CentreOfMass, _pose.Rotation);
        if (!_kinematic)
            Wake();
    }

    /// <summary>
    /// Gives the body the speed that it needs to reach its transform, so that it carries and pushes others.
    /// </summary>
    private void MoveKinematic(float seconds)
    {
        var motion = Transform.Position - (Vector3)_body!.Position;
        var turn = Transform.Rotation * Quaternion.Conjugate(_body.Orientation);
        if (turn.W < 0)
            turn = -turn;
        var axis = new Vector3(turn.X, turn.Y, turn.Z);
        bool isStill = motion.LengthSquared() < 1e-10f && axis.LengthSquared() < 1e-10f;
        if (isStill || motion.LengthSquared() > LongestStep * LongestStep)
        {
            if (!isStill)
                MoveBodyToTransform();
            if (_body.Velocity != default || _body.AngularVelocity != default)
                _body.Velocity = _body.AngularVelocity = default;
            return;
        }
        _pose.Jump(Transform);
        _body.Velocity = motion / seconds;
        float sine = axis.Length();
        _body.AngularVelocity = sine < 1e-6f ? default : axis * (2 * MathF.Atan2(sine, turn.W) / (sine * seconds));
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        if (_body != null)
            ApplySettings();
    }

    private void ApplySettings()
    {
        _body!.MotionType = _kinematic ? MotionType.Kinematic : MotionType.Dynamic;
        _body.AffectedByGravity = _gravity;
        _body.EnableCcd = _continuous;
        _body.AllowedMotion = MotionAxes.All & ~(MotionAxes)_frozen;
        _body.Damping = (LossInStep(_drag), LossInStep(_angularDrag));
    }

    private static float LossInStep(float drag) => Math.Clamp(drag * Time.FixedDelta, 0, 1);

    private static void ReattachColliders(Transform level)
    {
        for (int i = (level.Colliders?.Count ?? 0) - 1; i >= 0; i--)
            level.Colliders![i].Reattach();
        foreach (var child in level.Children)
            ReattachColliders(child);
    }
}
