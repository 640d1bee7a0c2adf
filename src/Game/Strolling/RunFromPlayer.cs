/*
 * Sets a faster speed and one destination at the start, then waits for arrival or the time limit,
 * both of which count as success. OnEnd gives the agent its usual speed back.
 */
using Torvik.Hero;

namespace Torvik.Strolling;

/// <summary>Runs some way off, straight away from the player, unless somebody bars the way.</summary>
public sealed class RunFromPlayer : ActionTask
{
    private const float Haste = 3;
    private const float Distance = 6;
    private const float LongestSeconds = 2.5f;

    private NavAgent _agent = null!;
    private float _speed;
    private double _end;

    public Signal OnStartled { get; } = [];

    protected override void OnWake()
    {
        _agent = Need<NavAgent>();
        // Taken once here and not at each start, so that runs don't build on each other: a speed
        // of 2 becomes 6 every time.
        _speed = _agent.Speed;
    }

    protected override void OnStart()
    {
        var away = PlayerFacade.Instance is { } player ? Transform.Position - player.Transform.Position : default;
        _agent.Speed = _speed * Haste;
        _end = Time.Now + LongestSeconds;
        _agent.Destination = Transform.Position + away.Flat().Normalized() * Distance;
        OnStartled.Raise();
    }

    protected override TaskResult OnUpdate() =>
        _agent.HasArrived || Time.Now > _end ? TaskResult.Success : TaskResult.Running;

    protected override void OnEnd()
    {
        _agent.Speed = _speed;
        // The time limit can end the run on the way, and the rest of the path must not be walked.
        _agent.ResetPath();
    }
}
