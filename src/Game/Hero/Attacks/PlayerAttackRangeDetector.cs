using Torvik.Combat;

namespace Torvik.Hero.Attacks;

/// <summary>What the player can reach and see: rocks for the pickaxe, enemies for the weapon.</summary>
public sealed class PlayerAttackRangeDetector : Component
{
    /// <summary>The distance from the player to the edge of a rock that he reaches once he faces it.</summary>
    private const float FacedReach = 2.3f;

    /// <summary>Twice as far as the player sees: a fight goes on while an enemy only takes a run-up.</summary>
    private const float OutOfMind = 18;

    private readonly List<IMineable> _rocksInReach = new(256);
    private PlayerAttackBehaviour? _behaviour;
    private bool _isInCombat = true;

    /// <summary>Detects rocks that the pickaxe reaches.</summary>
    public required TriggerDetector MiningHitDetector { get; set; }

    /// <summary>Detects rocks a little further away.</summary>
    public required TriggerDetector NearRocksDetector { get; set; }

    /// <summary>Detects enemies in sight.</summary>
    public required TriggerDetector EnemyDetector { get; set; }

    /// <summary>Detects enemies that the weapon reaches.</summary>
    public required TriggerDetector CombatHitDetector { get; set; }

    /// <summary>The detectors that only work in a fight, and those that only work outside of fights.</summary>
    public GameObject? CombatDetectors { get; set; }
    public GameObject? OutOfCombatDetectors { get; set; }

    public bool IsEnemyDetectedInFieldOfView => EnemyDetector.IsAnyDetected;
    public bool IsAnyEnemyInHitRange => CombatHitDetector.IsAnyDetected;
    public bool IsAnyRocksNearPlayer => NearRocksDetector.IsAnyDetected;
    public bool IsAbleToHitRock => MiningHitDetector.IsAnyDetected;
    public bool IsAnyDetected => IsAnyEnemyInHitRange || IsAbleToHitRock;

    public Transform? ClosestEnemy => EnemyDetector.GetClosest()?.GameObject.Transform;

    /// <summary>The rock to which the player turns: one that he reaches, or will reach once he faces it.</summary>
    public Transform? ClosestRock
    {
        get
        {
            if (MiningHitDetector.GetClosest() is { } reached)
                return reached.GameObject.Transform;

            // Rocks are of all sizes, and what counts is the distance to the edge.
            var near = NearRocksDetector.GetClosest()?.GameObject;
            return
                near?.Get<Collider>() is { } rock
                && Vectors.FlatDistance(rock.ClosestPoint(Transform.Position), Transform.Position) < FacedReach
                ? near.Transform
                : null;
        }
    }

    /// <summary>The rocks that the pickaxe reaches now. It is always the same list.</summary>
    public IReadOnlyList<IMineable> RocksInReach => _rocksInReach;

    public void SetHitDetectorSize(float size) => CombatHitDetector.GameObject.Transform.LocalScale = new Vector3(size);

    /// <summary>Forgets everything, for example after a jump to another place.</summary>
    public void Clear()
    {
        CombatHitDetector.Clear();
        MiningHitDetector.Clear();
        EnemyDetector.Clear();
        NearRocksDetector.Clear();
    }

    protected override void OnCreate()
    {
        _behaviour = GetInParents<PlayerAttackBehaviour>();
        MiningHitDetector.ObjectDetected += AddRock;
        MiningHitDetector.ObjectLostDetection += RemoveRock;
    }

    // A player who comes back to life has to detect everything anew that is still in its old place.
    protected override void OnEnable() => ToggleTriggers(true);

    protected override void OnDisable() => ToggleTriggers(false);

    protected override void OnStart()
    {
        if (_behaviour is null)
            return;

        SwitchGroups();
        _behaviour.IsInCombatChanged += SwitchGroups;
    }

    // An enemy that rushes or leaps has no collider for that time. Nothing reports that it has left, and it enters anew
    // if it ends in reach.
    protected override void OnFrame()
    {
        var inReach = CombatHitDetector.AllDetected;
        for (var i = inReach.Count - 1; i >= 0; i--)
            if (inReach[i].GameObject.Get<Collider>() is { Enabled: false })
                CombatHitDetector.Remove(inReach[i]);

        var inSight = EnemyDetector.AllDetected;
        for (var i = inSight.Count - 1; i >= 0; i--)
            if (Vectors.FlatDistance(inSight[i].GameObject.Transform.Position, Transform.Position) > OutOfMind)
                EnemyDetector.Remove(inSight[i]);
    }

    protected override void OnDestroy()
    {
        if (_behaviour is not null)
            _behaviour.IsInCombatChanged -= SwitchGroups;
        MiningHitDetector.ObjectDetected -= AddRock;
        MiningHitDetector.ObjectLostDetection -= RemoveRock;
    }

    private void ToggleTriggers(bool areOn)
    {
        foreach (
            var detector in (ReadOnlySpan<IDetector>)
                [MiningHitDetector, NearRocksDetector, EnemyDetector, CombatHitDetector]
        )
            if (detector.GameObject.Exists() && detector.GameObject.Get<Collider>() is { } trigger)
                trigger.Enabled = areOn;
    }

    private void AddRock(IDetectable detected)
    {
        if (detected is IMineable rock)
            _rocksInReach.Add(rock);
    }

    private void RemoveRock(IDetectable lost)
    {
        if (lost is IMineable rock)
            _rocksInReach.Remove(rock);
    }

    private void SwitchGroups()
    {
        var isInCombat = _behaviour!.IsInCombat;
        if (isInCombat == _isInCombat)
            return;

        _isInCombat = isInCombat;
        Switch(OutOfCombatDetectors, !isInCombat);
        Switch(CombatDetectors, isInCombat);
    }

    private static void Switch(GameObject? group, bool isOn)
    {
        if (!group.Exists())
            return;

        group.Active = isOn;
        if (isOn)
            return;

        foreach (var detector in group.GetAllInChildren<TriggerDetector>(inactive: true))
            detector.Clear();
    }
}
