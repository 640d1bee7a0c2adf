namespace Engine;

/// <summary>
/// The upright capsule of a character that is moved by its own rules instead of forces. It slides along what is in the
/// way, climbs low steps and sets off triggers. A game that puts its transform somewhere else moves it there.
/// </summary>
public sealed class CharacterController : ConvexCollider
{
    private readonly CapsuleMover _mover = new();
    private readonly LooseBodies _loose = new();
    private readonly List<Collider> _near = [];
    private readonly List<ControllerHit> _hits = [];
    private float _radius = 0.5f;
    private float _height = 2;

    [Authored]
    public float Radius
    {
        get => _radius;
        set => Change(ref _radius, value);
    }

    /// <summary>The height with both round ends.</summary>
    [Authored]
    public float Height
    {
        get => _height;
        set => Change(ref _height, value);
    }

    /// <summary>The height up to which it walks over obstacles.</summary>
    public float StepHeight { get; set; } = 0.3f;

    /// <summary>The steepest ground to stand on, in degrees. From steeper ground it slides off.</summary>
    public float SlopeLimit { get; set; } = 50;

    /// <summary>Rigid bodies up to this mass are kicked aside; heavier ones are in the way.</summary>
    public float KickedMass { get; set; } = 5;

    /// <summary>Whether the last move ended on ground.</summary>
    public bool IsGrounded { get; private set; }

    /// <summary>The direction out of the ground under the feet; up when there is none.</summary>
    public Vector3 GroundNormal { get; private set; } = Vector3.UnitY;

    /// <summary>How fast the last move really went, in units a second.</summary>
    public Vector3 Velocity { get; private set; }

    /// <summary>Raised after a move, once for each collider that it ran into or ended on.</summary>
    public event Action<ControllerHit>? Touched;

    internal override bool IsMover => true;

    /// <summary>
    /// Moves by that much, or as far as there is room. Does nothing while the controller is disabled.
    /// </summary>
    public void Move(Vector3 motion)
    {
        if (!IsActive)
            return;
        Game.Current.Physics.PlaceMoved();
        Prepare();
        var start = _mover.Centre;
        FindObstacles(motion);
        // Short steps can't jump over anything thin.
        int steps = Math.Clamp((int)MathF.Ceiling(motion.Length() / (Solid.Radius * 0.5f)), 1, 64);
        for (int i = 0; i < steps; i++)
            _mover.Move(motion / steps, _near);
        IsGrounded = _mover.IsGrounded;
        GroundNormal = IsGrounded ? _mover.GroundNormal : Vector3.UnitY;
        var moved = _mover.Centre - start;
        Velocity = Time.Delta > 0 ? moved / Time.Delta : default;
        if (moved != default)
            Transform.Position += moved;
        _loose.Push(_mover.Capsule, Velocity);
        TellHits();
    }

    internal bool Kicks(Collider other) => other.Body is { Kinematic: false } body && body.Mass <= KickedMass;

    private protected override Convex MakeSolid(Vector3 at, Quaternion turn, Vector3 scale)
    {
        float radius = Smallest.OrMore(_radius * MathF.Max(scale.X, scale.Z));
        float half = Smallest.OrMore(MathF.Max(0, _height * scale.Y / 2 - radius));
        return Convex.Capsule(at, Quaternion.Identity, half, radius);
    }

    private void Prepare()
    {
        _mover.Centre = Solid.Position;
        _mover.Radius = Solid.Radius;
        _mover.HalfLength = Solid.Half.Y;
        _mover.StepHeight = StepHeight;
        _mover.LeastUp = MathF.Cos(SlopeLimit * MathF.PI / 180);
        _mover.IsGrounded = IsGrounded;
        _mover.Hits.Clear();
    }

    private void FindObstacles(Vector3 motion)
    {
        var physics = Game.Current.Physics;
        _near.Clear();
        _loose.Clear();
        physics.Tree.Find(_mover.Reach(motion), _near);
        int kept = 0;
        for (int i = 0; i < _near.Count; i++)
        {
            var other = _near[i];
            if (!IsInTheWay(other, physics))
                continue;
            if (Kicks(other))
                _loose.Add(other);
            else
                _near[kept++] = other;
        }
        _near.RemoveRange(kept, _near.Count - kept);
    }

    private bool IsInTheWay(Collider other, Physics physics)
    {
        if (other.IsTrigger || !other.IsDetected || !physics.Layers.Touch(GameObject.Layer, other.GameObject.Layer))
            return false;
        if (Body is not null && other.Body == Body)
            return false;
        for (var level = other.Transform; level != null; level = level.Parent)
            if (level == Transform)
                return false;
        return true;
    }

    private void TellHits()
    {
        if (Touched == null)
            return;
        // A listener may move the controller again, which fills the mover's list anew.
        _hits.Clear();
        _hits.AddRange(_mover.Hits);
        for (int i = 0; i < _hits.Count; i++)
            Touched?.Invoke(_hits[i]);
    }
}
