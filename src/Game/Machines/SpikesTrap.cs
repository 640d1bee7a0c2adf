namespace Torvik.Machines;

/// <summary>
/// Spikes that come out of the floor with the <see cref="FloorTrap"/> beside it: first a little, then all the way.
/// </summary>
public sealed class SpikesTrap : Component
{
    private const float SecondsOut = .1f;
    private const float SecondsShown = .5f;
    private const float SecondsIn = .25f;

    private FloorTrap _trap = null!;
    private Tween _move;

    public required Transform Spikes { get; init; }

    /// <summary>The heights of the spikes: hidden, during the warning, and when they hurt.</summary>
    public float HiddenY { get; init; } = -1;
    public float WarningY { get; init; } = -.5f;
    public float DamageY { get; init; }

    protected override void OnCreate()
    {
        _trap = Need<FloorTrap>();
        _trap.OnWarning.Add(Warn);
        _trap.OnStrike.Add(ThrustOut);
    }

    protected override void OnEnable() => Spikes.LocalPosition = Spikes.LocalPosition with { Y = HiddenY };

    protected override void OnDisable()
    {
        CancelCalls();
        _move.Kill();
    }

    private void Warn() => MoveTo(WarningY, SecondsOut);

    private void ThrustOut()
    {
        MoveTo(DamageY, SecondsOut);
        Later(SecondsShown, Hide);
    }

    private void Hide() => MoveTo(HiddenY, SecondsIn);

    private void MoveTo(float height, float seconds)
    {
        _move.Kill();
        _move = Spikes.LocalMoveYTo(height, seconds);
    }
}
