using Torvik.Combat;

namespace Torvik.Enemies.Targets;

/// <summary>
/// Lets the <see cref="Enemy"/> beside it choose the target that annoys it most, not the nearest. Blows make it angry
/// with the attacker, and it calms down again. A building annoys it a little all the time.
/// </summary>
public sealed class EnemyAggroManager : Component
{
    /// <summary>
    /// The least anger after each blow against a boss, however strong he is. A player who goes on striking him
    /// distracts him from the building that he burns.
    /// </summary>
    private const int BossAggro = 6;

    /// <summary>The same for other enemies: none stands still to be shot, however little it hurts.</summary>
    private const int LeastAggro = 1;

    private readonly List<AggressorInfo> _aggroList = [];
    private IHittable _hittable = null!;
    private IHealth _health = null!;
    private GameObject? _top;
    private int _leastAggro;
    private double _focusesOnNexusUntil;

    /// <summary>Raised when it gets angry with somebody with whom it was at peace.</summary>
    public event Action? Provoked;

    private bool IsFocused => Time.Now < _focusesOnNexusUntil;

    /// <summary>
    /// The target in sight that annoys it most. Of several that annoy it equally, it chooses its present target, or
    /// else the nearest.
    /// </summary>
    public GameObject? GetTargetWithMostAggro(IDetector eyes)
    {
        GameObject? top = null;
        var (most, nearest) = (0f, float.PositiveInfinity);
        for (var i = 0; i < eyes.AllDetected.Count; i++)
        {
            var target = eyes.AllDetected[i].GameObject;
            var aggro = AggroOf(target);
            var distance = target == _top ? 0 : Vectors.FlatDistance(target.Transform.Position, Transform.Position);
            if (aggro > most || aggro == most && distance < nearest)
                (top, most, nearest) = (target, aggro, distance);
        }
        return _top =
            IsFocused && AggroAggressor.Of(top) != AggressorType.Nexus ? Aggrogator.GetNexus(GameObject) ?? top : top;
    }

    public bool IsAngryWith(GameObject somebody) => Find(somebody) is { IsForgiven: false };

    public void AddAggro(GameObject aggressor, int amount)
    {
        var info = Find(aggressor);
        if (info is null)
            _aggroList.Add(info = new AggressorInfo(aggressor));
        var wasCalm = info.CurrentAggro <= 0;
        info.Add(amount);
        if (wasCalm)
            Provoked?.Invoke();
    }

    /// <summary>For that many seconds nobody can distract it from a building, wherever that stands.</summary>
    public void ForceFocusOnNexus(float seconds) => _focusesOnNexusUntil = Time.Now + seconds;

    protected override void OnCreate()
    {
        (_hittable, _health) = (Need<IHittable>(), Need<IHealth>());
        _leastAggro = Get<IBossIntro>() is null ? LeastAggro : BossAggro;
        _hittable.HitInfoEvent += AddAggroFromHitInfo;
    }

    protected override void OnDestroy() => _hittable.HitInfoEvent -= AddAggroFromHitInfo;

    /// <summary>Forgets all anger, so that nothing of it is left in its next life.</summary>
    protected override void OnDisable()
    {
        _aggroList.Clear();
        (_top, _focusesOnNexusUntil) = (null, 0);
    }

    protected override void OnFrame()
    {
        foreach (var info in _aggroList)
            info.Decay(Time.Delta);
        _aggroList.RemoveAll(static info => info.IsForgiven);
    }

    private float AggroOf(GameObject target)
    {
        var type = AggroAggressor.Of(target);
        if (type == AggressorType.Nexus && IsFocused)
            return float.MaxValue;
        return type == AggressorType.Player ? Find(target)?.CurrentAggro ?? 0 : Aggrogator.NexusAggroCap;
    }

    private AggressorInfo? Find(GameObject aggressor)
    {
        foreach (var info in _aggroList)
            if (info.Aggressor == aggressor)
                return info;
        return null;
    }

    /// <summary>
    /// Makes it angry about a hit. What counts is the part of its health: the weak are as angry about a small blow as
    /// the strong about a hard one.
    /// </summary>
    private void AddAggroFromHitInfo(HitInfo hit)
    {
        if (hit.Offender is not { } aggressor)
            return;
        var part = Aggrogator.PlayerAggroCap * hit.Amount / Math.Max(1, _health.MaxValue);
        AddAggro(aggressor, Math.Max(_leastAggro, Math.Max(hit.AggroAmount, part)));
    }
}
