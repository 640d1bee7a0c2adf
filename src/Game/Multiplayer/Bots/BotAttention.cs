using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;

namespace Torvik.Multiplayer;

/// <summary>
/// What a bot has noticed. Nobody weighs his whole situation sixty times a second, sees each mark on the floor at once, or
/// knows for certain whether he will win a fight.
/// </summary>
public sealed class BotAttention : Component
{
    /// <summary>Seconds for which it has something against whoever has struck it.</summary>
    private const float SecondsOfGrudge = 7;

    /// <summary>Seconds between two blows of somebody who isn't disturbed.</summary>
    private const float BlowSeconds = 1.6f;

    /// <summary>How many get to strike at the same time, however many stand about.</summary>
    private const float MostStrikers = 2.5f;

    /// <summary>What it thinks of its chances against those who have beaten it, until it has become stronger.</summary>
    private const float Respect = .45f;

    private readonly Dictionary<string, int> _lostAgainst = [];
    private Bot _bot = null!;
    private IHittable _hittable = null!;
    private GameObject? _offender;
    private double _offended;
    private double _nextLook;
    private double _noticesAt;
    private bool _isStruckAt;

    /// <summary>In this frame it weighs anew what to do.</summary>
    [Runtime]
    public bool IsLooking { get; private set; } = true;

    /// <summary>It has noticed that a blow is going to land where it stands.</summary>
    public bool IsInDanger => _isStruckAt && Time.Now >= _noticesAt;

    /// <summary>Whoever has struck it last, as long as it remembers that.</summary>
    public GameObject? Offender =>
        Time.Now - _offended < SecondsOfGrudge && _offender.Exists() && _offender.Get<IHealth>() is { IsDead: false }
            ? _offender
            : null;

    /// <summary>What it thinks of a fight with all whom it sees: 0 is hopeless, .5 open, 1 child's play.</summary>
    [Runtime]
    public float Odds { get; private set; } = 1;

    protected override void OnCreate()
    {
        base.OnCreate();
        _bot = Need<Bot>();
        _hittable = Need<IHittable>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        _hittable.HitInfoEvent += Resent;
        _bot.Health.Died += Learn;
    }

    protected override void OnDestroy()
    {
        _hittable.HitInfoEvent -= Resent;
        _bot.Health.Died -= Learn;
        base.OnDestroy();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        WatchFloor();
        IsLooking = Time.Now >= _nextLook;
        if (!IsLooking)
            return;

        _nextLook = Time.Now + _bot.Skill.Reaction * Dice.Range(.5f, 1);
        Odds = Estimate();
    }

    private void WatchFloor()
    {
        var isStruckAt = AttackField.IsAnyShown && AttackField.IsAnyAt(Transform.Position);
        if (isStruckAt && !_isStruckAt)
            _noticesAt = Dice.Happens(.35f + .6f * _bot.Skill.Aim)
                ? Time.Now + _bot.Skill.Reaction * Dice.Range(.7f, 1.5f)
                : double.PositiveInfinity;
        _isStruckAt = isStruckAt;
    }

    /// <summary>Compares how long they would need for it with how long it would need for them.</summary>
    private float Estimate()
    {
        var (health, damage, isFeared) = (0f, 0f, false);
        foreach (var seen in _bot.EnemyDetector.AllDetected)
        {
            if (seen.GameObject.Get<IHealth>() is not { IsDead: false } theirs)
                continue;
            health += theirs.CurrentValue;
            damage += StrengthOf(seen.GameObject);
            isFeared |= _lostAgainst.TryGetValue(KindOf(seen.GameObject), out var level) && level >= Level;
        }
        if (health <= 0)
            return 1;

        var combat = _bot.PlayerAttack.Combat;
        var toWin = health / Math.Max(1, combat.TotalDamage * combat.TotalAttackSpeed);
        var toLose = Math.Max(0, _bot.Health.CurrentValue) / Math.Max(1, damage / BlowSeconds);
        var odds = toLose / (toLose + toWin);
        return isFeared ? odds * Respect : odds;
    }

    private int Level => _bot.CombatUpgrade.Level;

    private float StrengthOf(GameObject enemy)
    {
        var count = Math.Max(1, _bot.EnemyDetector.AllDetected.Count / MostStrikers);
        return enemy.Get<Enemy>() is { } one
            ? one.Damage * one.AttackSpeed / count
            : enemy.Get<Hero.Attacks.PlayerCombat>()?.TotalDamage ?? 0;
    }

    private static string KindOf(GameObject enemy) => enemy.Get<Enemy>()?.Template?.Name ?? enemy.Name;

    private void Resent(HitInfo hit)
    {
        if (hit.Offender is not { } offender || offender == GameObject)
            return;

        _offender = offender;
        _offended = Time.Now;
    }

    /// <summary>Whoever has beaten it isn't challenged again with the same weapon.</summary>
    private void Learn(IHealth health)
    {
        foreach (var seen in _bot.EnemyDetector.AllDetected)
            _lostAgainst[KindOf(seen.GameObject)] = Level;
    }
}
