namespace Torvik.Content.Places;

/// <summary>Walks from place to place all day, with rests between.</summary>
public sealed class Stroller : Component
{
    public static readonly AnimFloat Pace = new("Pace");

    NavAgent _agent = null!;
    Animator _animator = null!;

    public required IReadOnlyList<Vector3> Places { get; init; }

    /// <summary>Seconds at each place, on average.</summary>
    public float Rest { get; init; } = 4;

    protected override void OnCreate()
    {
        _agent = Need<NavAgent>();
        _animator = Need<Animator>();
    }

    protected override void OnEnable() => Run(Stroll());

    protected override void OnFrame()
    {
        var velocity = _agent.Velocity with { Y = 0 };
        _animator.Set(Pace, velocity.Length() / _agent.Speed);
    }

    IEnumerator<Wait> Stroll()
    {
        while (true)
        {
            yield return Wait.Seconds(Rest * Dice.Range(.3f, 1.7f));
            _agent.Destination = Dice.Pick(Places);
            yield return Wait.Until(() => _agent.HasArrived);
        }
    }
}
