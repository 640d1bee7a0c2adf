using Torvik.Enemies;

namespace Torvik.Bosses;

/// <summary>The player feels it in his own feet when something so heavy walks.</summary>
public sealed class HeavySteps : Component
{
    /// <summary>Slower than that it only shifts its weight, in units a second.</summary>
    private const float LeastSpeed = 1;

    private Enemy _self = null!;
    private float _way;

    /// <summary>World units from one step to the next.</summary>
    public required float Stride { get; init; }

    public Signal OnStep { get; } = [];

    protected override void OnCreate() => _self = Need<Enemy>();

    protected override void OnFrame()
    {
        var speed = _self.Agent.Enabled ? _self.Agent.Velocity.Flat().Length() : 0;
        _way = speed < LeastSpeed ? 0 : _way + speed * Time.Delta;
        if (_way < Stride)
            return;

        _way = 0;
        OnStep.Raise();
    }
}
