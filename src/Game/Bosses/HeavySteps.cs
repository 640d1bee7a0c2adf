using Torvik.Enemies;

namespace Torvik.Bosses;

/// <summary>Shakes the picture when a heavy body walks, so that the player feels its steps.</summary>
public sealed class HeavySteps : Component
{
    /// <summary>World units a second. A slower body only shifts its weight.</summary>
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
