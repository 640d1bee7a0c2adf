using Torvik.Combat;
using Velmora.Leaderboards;

namespace Torvik.Honours;

/// <summary>Measures how long an enemy stands after the first hit. If he heals fully, the time starts anew.</summary>
public sealed class FightClock : Component
{
    private IHealth _health = null!;
    private float _seconds;

    public required LeaderboardDefinition Board { get; init; }

    protected override void OnCreate()
    {
        _health = Get<IHealth>()!;
        _health.Died += OnDied;
    }

    protected override void OnDestroy() => _health.Died -= OnDied;

    protected override void OnFrame() => _seconds = _health.IsFull ? 0 : _seconds + Time.Delta;

    private void OnDied(IHealth health)
    {
        // A match doesn't count: the player has others beside him, and other tools.
        if (NetworkRunner.Current is null)
            LeaderboardsManager.Instance.ReportScore(Board, Math.Max(1, (int)MathF.Ceiling(_seconds)));
    }
}
