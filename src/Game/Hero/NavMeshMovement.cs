using Torvik.Combat;

namespace Torvik.Hero;

/// <summary>Walks somebody who plays along by itself: over the walkable ground, and only roughly where it wants to go.</summary>
public sealed class NavMeshMovement : Component, IMovement
{
    private const float LeastSpeed = .1f;
    private const float TurnSpeed = 5;

    /// <summary>Added to the stopping distance: from there it looks at what it has come for.</summary>
    private const float Near = 2;

    /// <summary>Whoever stands on its target finds no place that is nearer.</summary>
    private const int MostDraws = 16;
    private const float Deviation = .5f;

    private readonly NavPath _path = new();
    private NavAgent _agent = null!;

    public bool IsMoving => _agent.Velocity.Length() > LeastSpeed;

    public Vector2 MoveDirection => new(_agent.Velocity.X, _agent.Velocity.Z);

    public PlayerLookAtMode CurrentLookAtMode => PlayerLookAtMode.MoveThenAttack;

    public bool AimTarget { get; set; }

    /// <summary>What it wants to get to.</summary>
    [Runtime]
    public Vector3 TargetPosition { get; private set; }

    /// <summary>Where it goes instead.</summary>
    [Runtime]
    public Vector3 ActualTarget { get; private set; }

    public void SetLookAtMode(PlayerLookAtMode mode) { }

    public void Warp(Vector3 position) => _agent.Warp(position);

    public void SetDestination(Vector3 destination)
    {
        TargetPosition = destination;
        GoTo(destination);
    }

    /// <summary>Goes to some place about its target.</summary>
    /// <param name="deviation">Two thirds of the places lie within it.</param>
    public void DeviateTargetPosition(float deviation) =>
        GoTo(
            TargetPosition with
            {
                X = Dice.Gauss(TargetPosition.X, deviation),
                Z = Dice.Gauss(TargetPosition.Z, deviation),
            }
        );

    /// <summary>Thinks again if the place that it goes to is farther from the target than it is itself.</summary>
    public void CheckProximity()
    {
        var own = Vector3.Distance(Transform.Position, TargetPosition);
        for (var i = 0; i < MostDraws && Vector3.Distance(ActualTarget, TargetPosition) > own; i++)
            DeviateTargetPosition(Deviation);
    }

    /// <summary>To be called in each frame: turns to the target once it is there.</summary>
    public void LookAtNearTarget()
    {
        if (Vectors.FlatDistance(ActualTarget, Transform.Position) <= _agent.StoppingDistance + Near)
            LookAtPosition(TargetPosition);
    }

    /// <summary>The same for any place.</summary>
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

    public bool IsPathValid(Vector3 targetPosition) =>
        Get<IHealth>() is not { IsDead: true } && _agent.CalculatePath(targetPosition, _path);

    protected override void OnCreate()
    {
        base.OnCreate();
        _agent = Need<NavAgent>();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _agent.Enabled = true;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _agent.Enabled = false;
    }

    private void GoTo(Vector3 place)
    {
        ActualTarget = place;
        _agent.Destination = place;
    }
}
