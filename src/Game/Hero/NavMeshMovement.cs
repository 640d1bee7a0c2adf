using Torvik.Combat;

namespace Torvik.Hero;

/// <summary>
/// Moves a bot over the walkable ground, and only roughly to where it wants to go. A digger with
/// <see cref="PlayerMovement"/> only gets the direction from here, and walks on its own legs.
/// </summary>
public sealed class NavMeshMovement : Component, IMovement
{
    private const float LeastSpeed = .1f;
    private const float TurnSpeed = 5;

    /// <summary>Added to the stopping distance: within both together it looks at its target.</summary>
    private const float Near = 2;

    /// <summary>How often it draws a place: a bot that stands on its target finds none that is nearer.</summary>
    private const int MostDraws = 16;
    private const float Deviation = .5f;

    /// <summary>The distance from an obstacle to the ground in front of it.</summary>
    private const float Beside = 3;
    private const float ThumbSpeed = 14;

    private readonly NavPath _path = new();
    private NavAgent _agent = null!;
    private PlayerMovement? _legs;
    private Vector2 _way;

    public bool IsMoving => _agent.Velocity.Length() > LeastSpeed;

    public Vector2 MoveDirection => _agent.Velocity.AsXZ();

    public Vector3 Way => _agent.Velocity.Flat().Normalized();
    public PlayerLookAtMode CurrentLookAtMode => PlayerLookAtMode.MoveThenAttack;

    public bool AimTarget { get; set; }

    /// <summary>The place that it wants to get to.</summary>
    [Runtime]
    public Vector3 TargetPosition { get; private set; }

    /// <summary>The place near its target to which it really goes.</summary>
    [Runtime]
    public Vector3 ActualTarget { get; private set; }

    public void SetLookAtMode(PlayerLookAtMode mode) { }

    public void Warp(Vector3 position)
    {
        if (_legs is null)
            _agent.Warp(position);
        else
            _legs.Warp(position);
    }

    /// <summary>
    /// Switches the movement on or off. Without it the bot stands still, and has forgotten its way afterwards.
    /// </summary>
    public void ToggleMovement(bool isOn) => _agent.Enabled = isOn;

    /// <summary>Lets the bot stay where it is.</summary>
    public void Stop() => SetDestination(Transform.Position);

    public void SetDestination(Vector3 destination)
    {
        TargetPosition = destination;
        GoTo(destination);
    }

    /// <summary>Goes to a random place near its target.</summary>
    /// <param name="deviation">
    /// World units from the target within which two thirds of the places lie, along each axis.
    /// </param>
    public void DeviateTargetPosition(float deviation) =>
        GoTo(
            TargetPosition with
            {
                X = Dice.Gauss(TargetPosition.X, deviation),
                Z = Dice.Gauss(TargetPosition.Z, deviation),
            }
        );

    /// <summary>Chooses another place if the present one is farther from the target than the bot is itself.</summary>
    public void CheckProximity()
    {
        var own = Vector3.Distance(Transform.Position, TargetPosition);
        for (var i = 0; i < MostDraws && Vector3.Distance(ActualTarget, TargetPosition) > own; i++)
            DeviateTargetPosition(Deviation);
    }

    /// <summary>Turns to the target once the bot is there. Call it in each frame.</summary>
    public void LookAtNearTarget()
    {
        if (Vectors.FlatDistance(ActualTarget, Transform.Position) <= _agent.StoppingDistance + Near)
            LookAtPosition(TargetPosition);
    }

    /// <summary>Turns to the place to which the bot goes.</summary>
    public void LookAtCurrentDestination() => LookAtPosition(ActualTarget);

    /// <summary>Turns to any place.</summary>
    public void LookAtPosition(Vector3 position)
    {
        var way = (position - Transform.Position).Flat();
        if (way != default)
            Transform.Rotation = Quaternion.Slerp(
                Transform.Rotation,
                Angles.Look(way),
                Math.Min(1, Time.Delta * TurnSpeed)
            );
    }

    /// <summary>
    /// Whether a way leads to a place. If the place itself is an obstacle, such as a rock, the ground beside it counts.
    /// </summary>
    public bool IsPathValid(Vector3 targetPosition) =>
        Get<IHealth>() is not { IsDead: true }
        && Game.Current.Navigation.Sample(targetPosition, Beside, out var ground)
        && _agent.CalculatePath(ground, _path);

    /// <summary>
    /// The direction in which the legs have to go in this frame, seen from above and of length 1; zero once it is
    /// there.
    /// </summary>
    internal Vector2 FindWay()
    {
        if (!_agent.Enabled)
            return _way = default;

        _agent.NextPosition = Transform.Position;
        // If something has pushed it off the walkable ground, it first goes back there.
        var ground = Transform.Position;
        var isLost = !_agent.IsOnMesh && Game.Current.Navigation.Sample(ground, Beside, out ground);
        var wish = isLost ? (ground - Transform.Position).AsXZ() : MoveDirection;
        var isWalking = isLost || wish.Length() > LeastSpeed * _agent.Speed && !_agent.HasArrived;
        // The stick turns gradually, as a thumb does.
        var way = isWalking && wish != default ? Vector2.Normalize(wish) : default;
        _way += (way - _way) * Math.Min(1, Time.Delta * ThumbSpeed);
        return isWalking && _way != default ? Vector2.Normalize(_way) : default;
    }

    protected override void OnCreate()
    {
        _agent = Need<NavAgent>();
        _legs = Get<PlayerMovement>();
        if (_legs is null)
            return;

        _agent.UpdatePosition = _agent.UpdateRotation = false;
        _legs.Warped += ForgetWay;
    }

    protected override void OnDestroy() => _legs?.Warped -= ForgetWay;

    protected override void OnEnable() => _agent.Enabled = true;

    protected override void OnDisable() => _agent.Enabled = false;

    private void GoTo(Vector3 place)
    {
        ActualTarget = place;
        _agent.Destination = Game.Current.Navigation.Sample(place, Beside, out var ground) ? ground : place;
    }

    private void ForgetWay()
    {
        _agent.ResetPath();
        TargetPosition = ActualTarget = Transform.Position;
    }
}
