namespace Torvik.Strolling;

/// <summary>Walks to and fro between two groups of places without resting.</summary>
public sealed class Pedestrian : Component
{
    private NavAgent _agent = null!;
    private float _speed;
    private bool _goesLeft;

    public required IReadOnlyList<Vector3> LeftPoints { get; init; }
    public required IReadOnlyList<Vector3> RightPoints { get; init; }

    /// <summary>The distance from a place at which it turns back, in world units.</summary>
    public float DistanceCheck { get; set; } = .1f;

    protected override void OnCreate()
    {
        _agent = Need<NavAgent>();
        _speed = _agent.Speed;
        _goesLeft = DistanceTo(LeftPoints[0]) > DistanceTo(RightPoints[0]);
        ChooseNext();
    }

    protected override void OnFrame()
    {
        if (DistanceTo(_agent.Destination) < DistanceCheck || _agent.HasArrived)
        {
            _goesLeft = !_goesLeft;
            ChooseNext();
        }
        // If the scene has no TimeManager, asking for the instance would search the whole scene in each frame.
        _agent.Speed = _speed * (TimeManager.InstanceExists ? TimeManager.Instance!.GameplayTimeScale : 1);
    }

    private float DistanceTo(Vector3 place) => Vectors.FlatDistance(Transform.Position, place);

    private void ChooseNext() => _agent.Destination = Dice.Pick(_goesLeft ? LeftPoints : RightPoints);
}
