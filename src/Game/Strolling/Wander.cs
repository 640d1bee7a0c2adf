namespace Torvik.Strolling;

/// <summary>Walks from place to place all day, with rests between.</summary>
public sealed class Wander : RoutineTask
{
    /// <summary>Places that it thinks of until it finds a good one.</summary>
    private const int Ideas = 12;

    private NavAgent _agent = null!;

    public required IReadOnlyList<Vector3> Places { get; init; }

    /// <summary>How often it goes just anywhere instead, from 0 to 1.</summary>
    public float Whims { get; init; }

    /// <summary>Seconds at each place, on average.</summary>
    public float Rest { get; init; } = 4;

    public Signal OnArrived { get; } = [];

    protected override void OnWake() => _agent = Need<NavAgent>();

    private Vector3 ChoosePlace() =>
        Dice.Happens(Whims) && Game.Current.Navigation.FindSurface(Transform.Position) is { } ground
            ? NavMeshUtils.GetRandomNavMeshPoint(ground, Ideas)
            : Dice.Pick(Places);

    protected override IEnumerator<Wait> Perform()
    {
        while (true)
        {
            yield return Wait.Seconds(Rest * Dice.Range(.3f, 1.7f));
            _agent.Destination = ChoosePlace();
            yield return Wait.Until(() => _agent.HasArrived);
            OnArrived.Raise();
        }
    }
}
