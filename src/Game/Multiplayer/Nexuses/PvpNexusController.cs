using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>
/// Gives the nexus of a side its health, and makes its staff stronger as the match goes on: see the
/// <see cref="LevelableSpawner"/> below it.
/// </summary>
public sealed partial class PvpNexusController : NetworkBehaviour
{
    private LevelableSpawner _levelableSpawner = null!;

    public required PvpNexusConfig PvpNexusConfig { get; init; }

    /// <summary>Seconds since the match has begun; 0 before that.</summary>
    public float Age => StartTick == 0 ? 0 : (NetworkClock.Current.Tick - StartTick) * NetworkClock.TickSeconds;

    /// <summary>The tick at which the match has begun; 0 before that.</summary>
    [Networked]
    private partial int StartTick { get; set; }

    public void LevelUp() => _levelableSpawner.LevelUp();

    protected override void OnCreate()
    {
        base.OnCreate();
        _levelableSpawner = GetInChildren<LevelableSpawner>()!;
    }

    protected override void NetworkTick()
    {
        base.NetworkTick();
        if (StartTick == 0)
        {
            TryStarting();
            return;
        }
        var level = _levelableSpawner.CurrentIndex;
        if (_levelableSpawner.IsMaxIndex || level >= PvpNexusConfig.GameTimeLevelUp.Count)
            return;
        if (Age >= PvpNexusConfig.GameTimeLevelUp[level])
            LevelUp();
    }

    private void TryStarting()
    {
        var health = GetInChildren<LegacyHealth>()!;
        if (health.MaxValue != PvpNexusConfig.MaxHealth || health.IsDead)
            health.Setup(PvpNexusConfig.MaxHealth, PvpNexusConfig.MaxHealth);
        if (NetworkMapGameFlow.Instance is not { IsPlaying: true })
            return;

        StartTick = NetworkClock.Current.Tick;
        _levelableSpawner.StartSpawners();
    }
}
