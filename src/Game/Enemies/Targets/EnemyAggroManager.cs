using Torvik.Combat;

namespace Torvik.Enemies.Targets;

/// <summary>
/// Lets the <see cref="Enemy"/> beside it choose: not whoever is nearest, but whom it has most against. Blows make it
/// angry with whoever strikes, and it calms down again; a building annoys it a little all the time.
/// </summary>
public sealed class EnemyAggroManager : Component
{
    public const int PlayerAggroCap = 50;
    private const int PlayerAggroDecay = 5;
    private const int NexusAggro = 6;

    private readonly List<(GameObject Aggressor, float Aggro)> _grudges = [];
    private IHittable _hittable = null!;
    private IHealth _health = null!;
    private GameObject? _top;
    private double _focusesOnNexusUntil;

    /// <summary>One of those whom it sees; of those whom it likes as little, whom it was after already, or the nearest.</summary>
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
        return _top = top;
    }

    public void AddAggro(GameObject aggressor, int amount)
    {
        var index = _grudges.FindIndex(grudge => grudge.Aggressor == aggressor);
        if (index < 0)
            _grudges.Add((aggressor, Math.Min(amount, PlayerAggroCap)));
        else
            _grudges[index] = (aggressor, Math.Min(_grudges[index].Aggro + amount, PlayerAggroCap));
    }

    /// <summary>For so many seconds nobody can distract it from a building.</summary>
    public void ForceFocusOnNexus(float seconds) => _focusesOnNexusUntil = Time.Now + seconds;

    protected override void OnCreate()
    {
        (_hittable, _health) = (Need<IHittable>(), Need<IHealth>());
        _hittable.HitInfoEvent += AddAggroFromHitInfo;
    }

    protected override void OnDestroy() => _hittable.HitInfoEvent -= AddAggroFromHitInfo;

    /// <summary>Nothing is left of it in its next life.</summary>
    protected override void OnDisable()
    {
        _grudges.Clear();
        (_top, _focusesOnNexusUntil) = (null, 0);
    }

    protected override void OnFrame()
    {
        for (var i = _grudges.Count - 1; i >= 0; i--)
        {
            var (aggressor, aggro) = _grudges[i];
            aggro -= PlayerAggroDecay * Time.Delta;
            if (aggro <= 0 || !aggressor.Exists() || aggressor.Get<IHealth>() is { IsDead: true })
                _grudges.RemoveAt(i);
            else
                _grudges[i] = (aggressor, aggro);
        }
    }

    private float AggroOf(GameObject target)
    {
        var type = AggroAggressor.Of(target);
        if (type == AggressorType.Nexus && Time.Now < _focusesOnNexusUntil)
            return float.MaxValue;
        if (type != AggressorType.Player)
            return NexusAggro;

        foreach (var grudge in _grudges)
            if (grudge.Aggressor == target)
                return grudge.Aggro;
        return 0;
    }

    /// <summary>The weak are as angry about a small blow as the strong about a hard one.</summary>
    private void AddAggroFromHitInfo(HitInfo hit)
    {
        if (hit.Offender is { } aggressor)
            AddAggro(aggressor, Math.Max(hit.AggroAmount, PlayerAggroCap * hit.Amount / Math.Max(1, _health.MaxValue)));
    }
}
