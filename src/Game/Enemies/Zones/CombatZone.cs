using Torvik.Commentary;
using Torvik.Enemies.Specials;
using Torvik.Enemies.Targets;
using Torvik.Hero;
using Torvik.Minimap;

namespace Torvik.Enemies.Zones;

/// <summary>
/// A camp of enemies. It wakes when the player comes, and rests and heals when he leaves. It is won when all its
/// enemies are dead and all its buildings have fallen.
/// </summary>
public sealed class CombatZone : PlayerDetectorNoEvents
{
    /// <summary>The tag by which others know the colliders of zones.</summary>
    public const string ZoneTag = "CombatZone";

    public const string RestoreDurationKey = "combat_zone_restore_duration";

    private ZoneSpawners _spawners = null!;
    private ICombatZoneBuildings? _buildings;
    private MinimapDiscoverIconMarker? _marker;
    private float? _ownRestoreDuration;
    private float _timeAlone;
    private double _prizeTime;
    private bool _hasFought;

    private bool _hasPlayerFainted;

    public CombatZone() => NoticesFellows = true;

    /// <summary>
    /// The distance from the middle at which the player wakes it even while he digs. Nobody is attacked in a camp's
    /// doorway.
    /// </summary>
    public float WakeDistance { get; set; } = 5;

    /// <summary>
    /// True if its enemies guard the rocks in its room: the first blow at one of them wakes the camp, too.
    /// </summary>
    public bool GuardsRocks { get; set; }

    /// <summary>
    /// Seconds for which it stays as it is once the player has left it. After that it is as it was before the fight.
    /// </summary>
    public FloatRemoteValue RestoreDuration { get; init; } = new(RestoreDurationKey, 5);

    /// <summary>True if it fights from the start and after every rest, whether the player is there or not.</summary>
    public bool SpawnOnStart { get; set; }

    /// <summary>True if the player's coming doesn't wake it: other code calls <see cref="Activate"/>.</summary>
    public bool ManualSpawn { get; set; }

    /// <summary>True if its buildings have to fall, too, before it is won.</summary>
    public bool BuildingCountToComplete { get; set; } = true;

    /// <summary>Seconds from the victory until the first prize comes: players first see the last guard faint.</summary>
    public float SecondsToPrize { get; set; } = 1;

    public Signal OnActive { get; } = [];
    public Signal OnCompleted { get; } = [];

    /// <summary>Raised when it is as it was before the fight.</summary>
    public Signal OnRestored { get; } = [];

    public event Action? PlayerEntered;
    public event Action? PlayerExited;

    public event Action<IEnemy>? EnemySpawned
    {
        add => _spawners.EnemySpawned += value;
        remove => _spawners.EnemySpawned -= value;
    }

    public event Action<IEnemy>? EnemyDied
    {
        add => _spawners.EnemyDied += value;
        remove => _spawners.EnemyDied -= value;
    }

    [Runtime]
    public CombatZoneSave Save { get; private set; } = null!;

    [Runtime]
    public CombatZoneState CurrentState { get; private set; }

    public IReadOnlyList<IEnemySpawner> Spawners => _spawners.All;

    public bool IsCompleted => Save.IsCompleted;

    /// <summary>True when it has just been won, and the camera still shows the beaten guards.</summary>
    public bool IsPrizeAwaited => Time.Now < _prizeTime;

    /// <summary>True if no more enemies come, though it may not be won yet.</summary>
    public bool IsLull => CurrentState == CombatZoneState.Completed || _spawners.AreLull;

    /// <summary>True if the player has left it, and some of its enemies still fight him.</summary>
    public bool IsFollowing => CurrentState == CombatZoneState.Restoring && !IsLull && _spawners.IsAnyEnemyInCombat;

    /// <summary>The things that the player gets for winning it.</summary>
    [Runtime]
    public List<IZonePrize> Prizes { get; } = [];

    /// <summary>The experience that the deaths of all its enemies are worth in a match.</summary>
    public float TotalCombatZoneExpFromEnemies => Spawners.Sum(static spawner => spawner.TotalExpFromEnemies);

    public int SpawnedEnemiesCount => Spawners.Sum(static spawner => spawner.MobAmountToSpawn);

    private float SecondsToRest => _ownRestoreDuration ?? RestoreDuration.Value;

    /// <returns>The zone that surrounds a place; null if there is none.</returns>
    public static CombatZone? At(Vector3 place)
    {
        var here = new List<Collider>();
        Game.Current.Physics.Overlap(place, .1f, here);
        return here.Find(static collider => collider.GameObject.Tag == ZoneTag)?.Get<CombatZone>();
    }

    public void Activate()
    {
        CurrentState = CombatZoneState.Active;
        OnActive.Raise();
        _spawners.StartSpawn();
        // Skills can destroy a building from outside, before any enemy is awake.
        _buildings?.StopRuins();
    }

    /// <summary>Wins the zone at once.</summary>
    public void Complete()
    {
        // The victory is saved together with the prizes that wait from now on.
        DataSaveManager.Instance.Together(Win, waits: false);
        VoiceEvents.Instance?.CombatZoneDone();
        TellPlayer();
    }

    /// <summary>Forgets that it was won: it can be fought for again.</summary>
    public void ClearData()
    {
        _marker.OrNull()?.ChangeStatusToDiscovered();
        Save.ClearData();
        Restore();
    }

    /// <summary>From now on it rests for that many seconds, whatever the remote value is.</summary>
    public void SetRestoreDuration(float newDuration) => _ownRestoreDuration = newDuration;

    protected override void OnCreate()
    {
        base.OnCreate();
        GameObject.Tag = ZoneTag;
        Save = Need<CombatZoneSave>();
        _marker = Get<MinimapDiscoverIconMarker>();
        _buildings = Get<ICombatZoneBuildings>();
        _spawners = new ZoneSpawners(this);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _spawners.Follow();
        _spawners.Completed += TryComplete;
        Offences.Current.RockStruck += OnRockStruck;
        if (_buildings != null)
            _buildings.AllBuildingsDestroyed += TryComplete;
    }

    protected override void OnStart()
    {
        base.OnStart();
        Begin();
    }

    protected override void OnDisable()
    {
        // A cave can be unloaded while the player is in its zone, and nothing reports that exit.
        CombatZoneRegister.UnRegister(this);
        if (IsInside)
            TellPlayer();
        base.OnDisable();
        _spawners.Unfollow();
        _spawners.Completed -= TryComplete;
        Offences.Current.RockStruck -= OnRockStruck;
        if (_buildings != null)
            _buildings.AllBuildingsDestroyed -= TryComplete;
    }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        PlayerEntered?.Invoke();
        if (CurrentState == CombatZoneState.Restoring)
            StopRest();
        if (!ManualSpawn)
            _marker.OrNull()?.Discover();
        if (CurrentState == CombatZoneState.Active)
            Meet();
        else
            TryWake();
    }

    protected override void OnPlayerLostDetection()
    {
        base.OnPlayerLostDetection();
        CombatZoneRegister.UnRegister(this);
        PlayerExited?.Invoke();
        if (!Save.IsCompleted)
            EndFight();
        _hasPlayerFainted = false;
        TellPlayer();
    }

    protected override void OnFrame()
    {
        if (IsInside)
        {
            TryWake();
            _hasPlayerFainted |= PlayerFacade.Instance is { IsMultiplayer: false, Health.IsDead: true };
        }
        if (CurrentState != CombatZoneState.Restoring)
            return;

        if (_spawners.IsAnyEnemyInCombat)
        {
            _timeAlone = 0;
            return;
        }
        // A player who is shown something can't come back in time.
        if (PlayerFacade.Instance is { Films.IsLocked: true })
            return;
        _timeAlone += Time.Delta;
        if (_timeAlone >= SecondsToRest)
            Restore();
    }

    /// <summary>
    /// Tells the player whether he is still in a fight. Zones may touch: a player who leaves one of them can still
    /// fight in the other.
    /// </summary>
    private static void TellPlayer()
    {
        if (PlayerFacade.Instance is { } player)
            player.IsInCombatZone = CombatZoneRegister.IsPlayerFighting;
    }

    private void Win()
    {
        Save.IsCompleted = true;
        _prizeTime = Time.Now + SecondsToPrize;
        CombatZoneRegister.Win(this);
        SetAsCompleted();
        // The player must not faint before his prize because of shots that beaten enemies left behind or have just
        // thrown.
        Game.Current.Scenes.FindAll<LobbedShot>().ForEach(static shot => shot.Cancel());
        Game.Current.Scenes.FindAll<AreaEffects>().ForEach(static area => area.End());
        OnCompleted.Raise();
    }

    private void TryWake()
    {
        // Some waypoints and rafts lead into camps. A player who has just landed is not attacked, nor one who is shown
        // something, such as the part of a relic that he has dug out at the edge of the camp.
        if (PlayerFacade.Nearest(Transform.Position) is not { HasJustArrived: false, Films.IsLocked: false } player)
            return;
        if (player.IsRocksNear && Vectors.FlatDistance(player.Transform.Position, Transform.Position) > WakeDistance)
            return;

        Wake();
    }

    private void OnRockStruck(Vector3 rock, GameObject digger)
    {
        if (GuardsRocks && IsInside)
            Wake();
    }

    private void Wake()
    {
        if (ManualSpawn || CurrentState != CombatZoneState.Initial)
            return;

        Activate();
        Meet();
    }

    private void Meet()
    {
        CombatZoneRegister.Register(this);
        TellPlayer();
    }

    private void Begin()
    {
        if (Save.IsCompleted)
        {
            SetAsCompleted();
            _buildings?.HideAll();
        }
        else if (SpawnOnStart && CurrentState == CombatZoneState.Initial)
        {
            Activate();
        }
    }

    private void SetAsCompleted()
    {
        CurrentState = CombatZoneState.Completed;
        _marker.OrNull()?.Complete();
    }

    private void TryComplete()
    {
        var hasFought = CurrentState is CombatZoneState.Active or CombatZoneState.Restoring;
        if (hasFought && _spawners.AreCompleted && !AreBuildingsLeft())
            Complete();
    }

    private bool AreBuildingsLeft() => BuildingCountToComplete && _buildings is { IsAllBuildingsDestructed: false };

    private void EndFight()
    {
        // The bed is only a few steps away: without this, a lost fight would go on where it ended.
        if (_hasPlayerFainted)
            Restore();
        else
            Rest();
    }

    private void Rest()
    {
        _hasFought = CurrentState == CombatZoneState.Active;
        _spawners.Pause();
        CurrentState = CombatZoneState.Restoring;
        _timeAlone = 0;
    }

    private void StopRest()
    {
        CurrentState = _hasFought ? CombatZoneState.Active : CombatZoneState.Initial;
        if (_hasFought)
            _spawners.Resume();
    }

    private void Restore()
    {
        CurrentState = CombatZoneState.Initial;
        _spawners.Restore();
        _buildings?.Restore();
        if (SpawnOnStart)
            Begin();
        OnRestored.Raise();
    }
}
