using Torvik.Hero;

namespace Torvik.Strolling;

/// <summary>Runs some way off, straight away from the player.</summary>
public sealed class RunFromPlayer : ActionTask
{
    private const float Haste = 3;
    private const float Distance = 6;

    private NavAgent _agent = null!;
    private float _speed;

    public Signal OnStartled { get; } = [];

    protected override void OnWake()
    {
        _agent = Need<NavAgent>();
        _speed = _agent.Speed;
    }

    protected override void OnStart()
    {
        var away = PlayerFacade.Instance is { } player ? Transform.Position - player.Transform.Position : default;
        _agent.Speed = _speed * Haste;
        _agent.Destination = Transform.Position + away.Flat().Normalized() * Distance;
        OnStartled.Raise();
    }

    protected override TaskResult OnUpdate() => _agent.HasArrived ? TaskResult.Success : TaskResult.Running;

    protected override void OnEnd() => _agent.Speed = _speed;
}
