namespace Torvik.Strolling;

/// <summary>Walks from place to place all day, and rests in between.</summary>
public sealed class Wander : RoutineTask
{
    /// <summary>The number of errands from one visit to the <see cref="EndPoint"/> to the next.</summary>
    private const int ErrandsBetween = 4;

    /// <summary>The number of places that it considers until it finds one that it can reach.</summary>
    private const int Ideas = 12;

    private const float SecondsBetweenLooks = .5f;

    /// <summary>World units that it has to cover between two looks to count as getting on.</summary>
    private const float Headway = .3f;

    /// <summary>
    /// The number of looks without headway after which it chooses another place. In a narrow way two can block each
    /// other, so it then squeezes past.
    /// </summary>
    private const int Patience = 5;

    private readonly NavPath _way = new();
    private NavAgent _agent = null!;
    private Vector3 _home;
    private int _errands;

    public required IReadOnlyList<Vector3> Places { get; init; }

    /// <summary>Where it goes after some errands, and whenever it can reach no other place.</summary>
    public Func<Vector3>? EndPoint { get; init; }

    /// <summary>How often it goes to any place at all instead, from 0 to 1.</summary>
    public float Whims { get; init; }

    /// <summary>Seconds that it rests at each place, on average.</summary>
    public float Rest { get; init; } = 4;

    public Signal OnArrived { get; } = [];

    protected override void OnWake()
    {
        _agent = Need<NavAgent>();
        _home = Transform.Position;
    }

    /// <summary>Chooses a place that can be reached, or its home.</summary>
    private Vector3 ChoosePlace()
    {
        var isFree = _errands % ErrandsBetween == 0;
        for (var i = 0; i < Ideas; i++)
        {
            var place =
                isFree && EndPoint is { } end ? end()
                : Dice.Happens(Whims) && Game.Current.Navigation.FindSurface(Transform.Position) is { } ground
                    ? NavMeshUtils.GetRandomNavMeshPoint(ground, Ideas)
                : Dice.Pick(Places);
            if (_agent.CalculatePath(place, _way))
                return place;
        }
        return EndPoint?.Invoke() ?? _home;
    }

    protected override IEnumerator<Wait> Perform()
    {
        while (true)
        {
            yield return Wait.Seconds(Rest * Dice.Range(.3f, 1.7f));
            _errands++;
            do
            {
                _agent.Destination = ChoosePlace();
                yield return Wait.For(Walk());
                // If several characters block the only way out of a corner, choosing another place helps nobody. So it
                // stops avoiding them.
                _agent.Avoids = _agent.HasArrived;
            } while (!_agent.HasArrived);
            OnArrived.Raise();
        }
    }

    private IEnumerator<Wait> Walk()
    {
        for (var looks = 0; looks < Patience && !_agent.HasArrived; looks++)
        {
            var before = Transform.Position;
            yield return Wait.Seconds(SecondsBetweenLooks);
            if (Vectors.FlatDistance(before, Transform.Position) <= Headway)
                continue;

            looks = -1;
            _agent.Avoids = true;
        }
    }
}
