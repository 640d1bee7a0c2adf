using Torvik.Combat;
using Torvik.Enemies.Attacks;
using Torvik.Hero;

namespace Torvik.Machines;

/// <summary>
/// Marks the ground that it will strike, and strikes it now and then. It rests while the player is far away.
/// </summary>
public abstract class MarkedTrap : Component
{
    /// <summary>Its damage to enemies, as a number of blows of the player's weapon.</summary>
    private const int BlowsWorth = 3;

    private AttackField? _mark;
    private float _time;

    /// <summary>Seconds from one blow to the next warning.</summary>
    public float InactiveTime { get; init; } = 2;

    /// <summary>Seconds of warning.</summary>
    public float WarningTime { get; init; } = 1;

    /// <summary>Seconds by which its first warning comes later, so that several traps take turns.</summary>
    public float StartingDelay { get; init; }

    /// <summary>The part of the player's full health that it takes.</summary>
    public float DamagePercent { get; init; } = .1f;

    public Signal OnWarning { get; } = [];

    protected bool IsWarning => _mark is not null;

    protected abstract AttackField MarkGround();

    protected override void OnEnable() => _time = -StartingDelay;

    protected override void OnDisable() => EndWarning();

    protected bool IsPlayerWithin(float distance) =>
        PlayerFacade.Instance is { } player
        && Vectors.FlatDistance(player.Transform.Position, Transform.Position) < distance;

    /// <summary>Counts a frame of its pause or its warning.</summary>
    /// <returns>The marked ground when the blow is due; otherwise null.</returns>
    protected AttackField? PassFrame()
    {
        _time += Time.Delta;
        if (_mark is null && _time >= InactiveTime)
        {
            _time = 0;
            _mark = MarkGround();
            OnWarning.Raise();
        }
        if (_mark is null)
            return null;

        _mark.Filled = MathF.Min(1, _time / WarningTime);
        if (_time < WarningTime)
            return null;
        _time = 0;
        return _mark;
    }

    protected void EndWarning()
    {
        _mark.OrNull()?.HideFor(this);
        _mark = null;
    }

    protected HitInfo HitFor(PlayerFacade player) =>
        new() { Amount = player.Health.PartOf(DamagePercent), Source = GameObject };

    protected HitInfo HitForStaff(PlayerFacade player) =>
        new() { Amount = player.Attack.Combat.TotalDamage * BlowsWorth, Source = GameObject };
}

internal static class TrapDamage
{
    /// <summary>Calculates a part of the full health, so that traps hurt the strong as much as the weak.</summary>
    public static int PartOf(this IHealth health, float percent) => Math.Max(1, (int)(health.MaxValue * percent));
}
