namespace Torvik.Strolling;

/// <summary>Walks from place to place all day, with rests between.</summary>
public sealed class Wander : RoutineTask
{
    private NavAgent _agent = null!;

    public required IReadOnlyList<Vector3> Places { get; init; }

    /// <summary>Seconds at each place, on average.</summary>
    public float Rest { get; init; } = 4;

    public Signal OnArrived { get; } = [];

    protected override void OnWake() => _agent = Need<NavAgent>();

    protected override IEnumerator<Wait> Perform()
    {
        while (true)
        {
            yield return Wait.Seconds(Rest * Dice.Range(.3f, 1.7f));
            _agent.Destination = Dice.Pick(Places);
            yield return Wait.Until(() => _agent.HasArrived);
            OnArrived.Raise();
        }
    }
}
