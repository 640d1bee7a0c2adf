using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Targets;

namespace Torvik.Multiplayer;

/// <summary>
/// What a bot has noticed. Like a person, it doesn't weigh its whole situation sixty times a second. Nor does it see
/// each mark on the floor at once, or know for certain whether it will win a fight.
/// </summary>
public sealed class BotAttention : Component
{
    /// <summary>Seconds for which it is angry with an attacker after a blow.</summary>
    private const float SecondsOfGrudge = 7;

    /// <summary>Seconds between two blows that hit, from an enemy whose blows it avoids now and then.</summary>
    private const float BlowSeconds = 2.6f;

    /// <summary>The most enemies that strike at the same time, however many stand about.</summary>
    private const float MostStrikers = 2;

    /// <summary>The most enemies that one of its blows hits, when they stand close together.</summary>
    private const float MostHit = 2;

    /// <summary>Seconds for which it remembers an enemy that is out of sight.</summary>
    private const float Memory = 5;

    /// <summary>A factor on its chances against enemies that have beaten it, until it has become stronger.</summary>
    private const float Respect = .45f;

    /// <summary>
    /// Seconds for which it misjudges its chances in the same way, and how much it can misjudge them.
    /// </summary>
    private const float SecondsOfMood = 8;
    private const float MostMisjudgement = .2f;

    /// <summary>How much better its chances seem to a greedy bot than they are.</summary>
    private const float Overconfidence = .15f;

    /// <summary>
    /// Seconds for which it avoids a place from which it has run, and the radius of that place in world units.
    /// </summary>
    private const float SecondsOfFear = 25;
    private const float FearedRadius = 11;

    private readonly Dictionary<string, int> _lostAgainst = [];
    private readonly List<(Vector3 Place, double Until)> _feared = [];
    private readonly List<(GameObject Enemy, double Seen)> _known = [];
    private Bot _bot = null!;
    private IHittable _hittable = null!;
    private GameObject? _offender;
    private double _offended;
    private double _nextLook;
    private double _noticesAt;
    private double _nextMood;
    private float _mood;

    /// <summary>The damage that its weapon does in a second, as far as the bot has had it in hand.</summary>
    private float _strength;
    private bool _isStruckAt;

    /// <summary>True in frames in which it weighs anew what to do.</summary>
    [Runtime]
    public bool IsLooking { get; private set; } = true;

    /// <summary>True once it has noticed that a blow is going to land where it stands.</summary>
    public bool IsInDanger => _isStruckAt && Time.Now >= _noticesAt;

    /// <summary>The last attacker, for as long as the bot remembers the blow; null if there is none.</summary>
    public GameObject? Offender =>
        Time.Now - _offended < SecondsOfGrudge && _offender.Exists() && _offender.Get<IHealth>() is { IsDead: false }
            ? _offender
            : null;

    /// <summary>
    /// What it thinks of a fight with all enemies that it knows of: 0 is hopeless, .5 open, 1 child's play.
    /// </summary>
    [Runtime]
    public float Odds { get; private set; } = 1;

    /// <summary>World units to the nearest enemy that it knows of; infinite without any.</summary>
    public float Room => RoomAt(Transform.Position);

    /// <inheritdoc cref="Room"/>
    public float RoomAt(Vector3 spot)
    {
        var room = float.PositiveInfinity;
        foreach (var (enemy, _) in _known)
            if (enemy.Exists())
                room = Math.Min(room, Vectors.FlatDistance(enemy.Transform.Position, spot));
        return room;
    }

    /// <summary>Whether it has run away from this place a short while ago.</summary>
    public bool IsFeared(Vector3 place)
    {
        foreach (var (feared, until) in _feared)
            if (Time.Now < until && Vectors.FlatDistance(feared, place) < FearedRadius)
                return true;
        return false;
    }

    /// <summary>Notes that it runs from the enemies that it knows of, so that it avoids their places.</summary>
    public void Fear()
    {
        _feared.RemoveAll(static one => Time.Now >= one.Until);
        foreach (var (enemy, _) in _known)
            if (enemy.Exists() && !IsFeared(enemy.Transform.Position))
                _feared.Add((enemy.Transform.Position, Time.Now + SecondsOfFear));
    }

    /// <summary>Lets it weigh at once what to do next, because something is done.</summary>
    public void LookAgain() => _nextLook = 0;

    protected override void OnCreate()
    {
        _bot = Need<Bot>();
        _hittable = Need<IHittable>();
    }

    protected override void OnStart()
    {
        _hittable.HitInfoEvent += Resent;
        _bot.Health.Died += Learn;
    }

    protected override void OnDestroy()
    {
        _hittable.HitInfoEvent -= Resent;
        _bot.Health.Died -= Learn;
    }

    protected override void OnFrame()
    {
        WatchFloor();
        // The pickaxe would do less damage, so only the best value so far counts.
        var combat = _bot.PlayerAttack.Combat;
        _strength = Math.Max(_strength, combat.TotalDamage * combat.TotalAttackSpeed);
        IsLooking = Time.Now >= _nextLook;
        if (!IsLooking)
            return;

        _nextLook = Time.Now + _bot.Skill.Reaction * Dice.Range(.5f, 1);
        if (Time.Now >= _nextMood)
            (_nextMood, _mood) = (Time.Now + SecondsOfMood, Dice.Gauss(0, MostMisjudgement * (1 - _bot.Skill.Aim)));
        Recall();
        Odds = Math.Clamp(Estimate() + _mood + Overconfidence * _bot.Skill.Greed, 0, 1);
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

    private void Recall()
    {
        foreach (var seen in _bot.EnemyDetector.AllDetected)
            Notice(seen.GameObject);
        // A bot that has fainted, or has got away, is far from its attacker by now.
        if (
            _offender.Exists()
            && (
                _offender.Get<IHealth>() is { IsDead: true }
                || Vectors.FlatDistance(_offender.Transform.Position, Transform.Position) > _bot.SightRadius * 1.3f
            )
        )
            _offender = null;
        // A kettle that boils over is no enemy: the bot only steps back from it.
        if (Offender is { } offender && AggroAggressor.Of(offender) != AggressorType.Nexus)
            Notice(offender);
        _known.RemoveAll(static one =>
            Time.Now - one.Seen > Memory || !one.Enemy.Exists() || one.Enemy.Get<IHealth>() is not { IsDead: false }
        );
    }

    private void Notice(GameObject enemy)
    {
        _known.RemoveAll(one => one.Enemy == enemy);
        _known.Add((enemy, Time.Now));
    }

    /// <summary>
    /// Estimates its chances: it compares how long the enemies would need to beat it with how long it would need to
    /// beat them.
    /// </summary>
    private float Estimate()
    {
        if (_known.Count == 0)
            return 1;

        var (health, damage, isFeared) = (0f, 0f, false);
        foreach (var (enemy, _) in _known)
        {
            health += enemy.Get<IHealth>()!.CurrentValue;
            damage += StrengthOf(enemy) / _known.Count;
            isFeared |= _lostAgainst.TryGetValue(KindOf(enemy), out var level) && level >= Level;
        }
        var toWin = health / Math.Max(1, _strength * Math.Min(MostHit, _known.Count));
        var toLose =
            Math.Max(0, _bot.Health.CurrentValue)
            / Math.Max(.1f, damage * Math.Min(MostStrikers, _known.Count) / BlowSeconds);
        var odds = toLose / (toLose + toWin);
        return isFeared ? odds * Respect : odds;
    }

    private int Level => _bot.CombatUpgrade.Level;

    private static float StrengthOf(GameObject enemy) =>
        enemy.Get<Enemy>() is { } one
            ? one.Damage * one.AttackSpeed
            : enemy.Get<Hero.Attacks.PlayerCombat>()?.TotalDamage ?? 0;

    private static string KindOf(GameObject enemy) => enemy.Get<Enemy>()?.Template?.Name ?? enemy.Name;

    private void Resent(HitInfo hit)
    {
        if (hit.Offender is not { } offender || offender == GameObject)
            return;

        _offender = offender;
        _offended = Time.Now;
    }

    /// <summary>Notes who has beaten it: it doesn't challenge them again with the same weapon.</summary>
    private void Learn(IHealth health)
    {
        foreach (var (enemy, _) in _known)
            if (enemy.Exists())
                _lostAgainst[KindOf(enemy)] = Level;
    }
}
