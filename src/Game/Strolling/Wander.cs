namespace Torvik.Strolling;

/// <summary>Walks from place to place all day, with rests between.</summary>
public sealed class Wander : RoutineTask
{
    /// <summary>From one visit to the <see cref="EndPoint"/> to the next.</summary>
    private const int ErrandsBetween = 4;

    /// <summary>Places that it thinks of until it finds a good one.</summary>
    private const int Ideas = 12;

    private const float SecondsBetweenLooks = .5f;

    /// <summary>World units from one look to the next that count as getting on.</summary>
    private const float Headway = .3f;

    /// <summary>Looks without headway. In a narrow way two can be in each other's: then it squeezes past.</summary>
    private const int Patience = 5;

    private readonly NavPath _way = new();
    private NavAgent _agent = null!;
    private Vector3 _home;
    private int _errands;

    public required IReadOnlyList<Vector3> Places { get; init; }

    /// <summary>Where it goes after some errands, and where it can do none.</summary>
    public Func<Vector3>? EndPoint { get; init; }

    /// <summary>How often it goes just anywhere instead, from 0 to 1.</summary>
    public float Whims { get; init; }

    /// <summary>Seconds at each place, on average.</summary>
    public float Rest { get; init; } = 4;

    public Signal OnArrived { get; } = [];

    protected override void OnWake()
    {
        _agent = Need<NavAgent>();
        _home = Transform.Position;
    }

    /// <summary>Somewhere that can be reached, or home.</summary>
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
                // Where several stand in the only way out of a corner, thinking of another place helps nobody.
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
