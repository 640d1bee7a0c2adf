using Torvik.Combat;
using Torvik.Enemies.Attacks;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Machines;

/// <summary>
/// A spot on the floor that hurts now and then: spikes, steam, falling ice. The red ring of all announced blows shows where
/// and when, but clerks don't read: whoever lures them onto it has an ally. It rests while the player is far away.
/// </summary>
public sealed class FloorTrap : Component
{
    private const float NearEnough = 15;

    /// <summary>To clerks one of its blows is as good as so many of the player's weapon.</summary>
    private const int BlowsWorth = 3;

    private static readonly uint Staff = Layers.Mask(WorldLayers.Enemies);

    private readonly List<IDetectable> _staffOnIt = [];
    private AttackField? _field;
    private float _time;

    public float Radius { get; init; } = 1.7f;

    /// <summary>Seconds from one blow to the next warning.</summary>
    public float InactiveTime { get; init; } = 2;

    /// <summary>Seconds for which it warns.</summary>
    public float WarningTime { get; init; } = 1;

    /// <summary>Seconds by which its first warning comes later, so that a row of them strikes one after the other.</summary>
    public float StartingDelay { get; init; }

    /// <summary>The part of the full health that a blow takes.</summary>
    public float DamagePercent { get; init; } = .1f;

    public Signal OnWarning { get; } = [];
    public Signal OnStrike { get; } = [];

    private bool IsPlayerNear =>
        PlayerFacade.Instance is { } player
        && Vectors.FlatDistance(player.Transform.Position, Transform.Position) < NearEnough;

    protected override void OnEnable()
    {
        base.OnEnable();
        _time = -StartingDelay;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        EndWarning();
    }

    protected override void OnFrame()
    {
        if (_field is null && !IsPlayerNear)
            return;

        _time += Time.Delta;
        if (_field is null && _time >= InactiveTime)
        {
            _time = 0;
            _field = AttackField.Show(this, AttackShape.Circle(Radius), Transform.Position);
            OnWarning.Raise();
        }
        if (_field is null)
            return;

        _field.Filled = MathF.Min(1, _time / WarningTime);
        if (_time >= WarningTime)
            Strike(_field);
    }

    private void Strike(AttackField field)
    {
        OnStrike.Raise();
        if (PlayerFacade.Instance is { } player)
        {
            field.Strike(new HitInfo { Amount = player.Health.PartOf(DamagePercent), Source = GameObject });
            StrikeStaff(new HitInfo { Amount = player.Attack.Combat.TotalDamage * BlowsWorth, Source = GameObject });
        }
        EndWarning();
        _time = 0;
    }

    private void StrikeStaff(HitInfo hit)
    {
        _staffOnIt.Clear();
        DetectorExtensions.Detect(Transform.Position, Radius, [], Staff, _staffOnIt);
        foreach (var clerk in _staffOnIt)
            clerk.GameObject.Hit(hit);
    }

    private void EndWarning()
    {
        _field.OrNull()?.HideFor(this);
        _field = null;
    }
}

internal static class TrapDamage
{
    /// <summary>Traps hurt the strong as much as the weak.</summary>
    public static int PartOf(this IHealth health, float percent) => Math.Max(1, (int)(health.MaxValue * percent));
}
