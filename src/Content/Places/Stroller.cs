/*
 * Moves a figure between random places and has it react to the player on the way. Stroll runs as a
 * coroutine and sets the goals, while OnFrame feeds the animation and then either startles the
 * figure or pushes it aside, depending on ShyRadius. Both steer the one NavAgent, so a flight
 * replaces the goal that Stroll has set.
 */
using Torvik.Hero;

namespace Torvik.Content.Places;

/// <summary>Walks from place to place all day, with rests between.</summary>
public sealed class Stroller : Component
{
    public static readonly AnimFloat Pace = new("Pace");

    const float FlightSpeed = 3;
    const float FlightDistance = 6;

    /// <summary>From the middle of the player to its own.</summary>
    const float LeastDistance = 1.3f;
    const float StepAsideSpeed = 5;

    NavAgent _agent = null!;
    Animator _animator = null!;
    float _speed;
    bool _isFleeing;

    public required IReadOnlyList<Vector3> Places { get; init; }

    /// <summary>Seconds at each place, on average.</summary>
    public float Rest { get; init; } = 4;

    /// <summary>Runs from a player who comes nearer; 0 is afraid of nobody.</summary>
    public float ShyRadius { get; init; }
    public Signal OnStartled { get; } = [];
    public Signal OnArrived { get; } = [];

    protected override void OnCreate()
    {
        _agent = Need<NavAgent>();
        _animator = Need<Animator>();
        _speed = _agent.Speed;
    }

    protected override void OnEnable() => Run(Stroll());

    protected override void OnFrame()
    {
        var velocity = _agent.Velocity with { Y = 0 };
        // Measured against the walking speed kept at creation, not the agent's current one, so a
        // flight can bring it up to 3. That first speed must not be 0.
        _animator.Set(Pace, velocity.Length() / _speed);
        if (ShyRadius > 0)
            WatchPlayer();
        else
            MakeWay();
    }

    /// <summary>Nobody walks through the player, nor stands in its way.</summary>
    void MakeWay()
    {
        if (PlayerFacade.Instance is not { } player)
            return;

        var away = Transform.Position - player.Transform.Position;
        var missing = LeastDistance - away.Length();
        if (missing <= 0)
            return;

        // Straight above or below the player there is no flat direction to normalise, so its own
        // right side is taken.
        var aside = away.Flat() == default ? Transform.Right : Vector3.Normalize(away.Flat());
        // Capped by time: with .3 missing and frames of .02 seconds it moves .1 at once and needs
        // about three frames.
        _agent.NextPosition += aside * MathF.Min(missing, StepAsideSpeed * Time.Delta);
    }

    void WatchPlayer()
    {
        if (_isFleeing && _agent.HasArrived)
        {
            _isFleeing = false;
            _agent.Speed = _speed;
        }
        if (_isFleeing || PlayerFacade.Instance is not { } player)
            return;

        var away = (Transform.Position - player.Transform.Position) with { Y = 0 };
        if (away.LengthSquared() > ShyRadius * ShyRadius || away == default)
            return;

        _isFleeing = true;
        _agent.Speed = _speed * FlightSpeed;
        _agent.Destination = Transform.Position + Vector3.Normalize(away) * FlightDistance;
        OnStartled.Raise();
    }

    IEnumerator<Wait> Stroll()
    {
        while (true)
        {
            // With the default of 4 this gives 1.2 to 6.8 seconds, so that several figures don't
            // set off together.
            yield return Wait.Seconds(Rest * Dice.Range(.3f, 1.7f));
            _agent.Destination = Dice.Pick(Places);
            yield return Wait.Until(() => _agent.HasArrived);
            OnArrived.Raise();
        }
    }
}
