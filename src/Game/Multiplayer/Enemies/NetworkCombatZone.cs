using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>
/// The spawners of one fight of a match, on and below its object. It is won when all of them are completed. All games
/// know its state. Its methods only act in the game that decides, so all games may call them.
/// </summary>
public sealed partial class NetworkCombatZone : NetworkBehaviour
{
    private readonly FloatRemoteValue _restoreDuration = new("network_combat_zone_restore_duration", 5);
    private CombatZoneState _shown;

    public Signal OnActive { get; } = [];
    public Signal OnCompleted { get; } = [];

    /// <summary>Raised when everything is as it was before the fight.</summary>
    public Signal OnRestored { get; } = [];

    [Networked(OnChanged = nameof(Follow))]
    public partial CombatZoneState CurrentState { get; private set; }

    [Runtime]
    public List<NetworkEnemySpawner> Spawners { get; } = [];

    public bool IsCompleted => CurrentState == CombatZoneState.Completed;

    public bool IsAnyEnemyInCombat => Spawners.Exists(static spawner => spawner.IsAnyEnemyInCombat);

    /// <summary>True if players have left it: it rests, or waits until somebody comes.</summary>
    public bool IsLeft => Rest.IsRunning;

    /// <summary>
    /// The time until everything is as before, once nobody fights there any more; none while players are there.
    /// </summary>
    [Networked]
    private partial TickTimer Rest { get; set; }

    private bool Decides => HasStateAuthority && (Object is not null || this.IsLedHere);

    public void SetupSpawner(NetworkEnemySpawner spawner) => Spawners.Add(spawner);

    /// <summary>Begins the fight anew.</summary>
    public void Activate()
    {
        if (!Decides)
            return;

        (CurrentState, Rest) = (CombatZoneState.Active, TickTimer.None);
        foreach (var spawner in Spawners)
            spawner.StartSpawn();
    }

    /// <summary>
    /// Begins the fight because players have come, or goes on with it if they had only left it. A new leader gets one
    /// object after the other, so it may take more than one call.
    /// </summary>
    public void Play()
    {
        if (CurrentState == CombatZoneState.Initial && Spawners.TrueForAll(static spawner => spawner.IsLedHere))
            Activate();
        else if (CurrentState == CombatZoneState.Restoring)
            Resume();
    }

    public void Resume()
    {
        if (!Decides)
            return;

        (CurrentState, Rest) = (CombatZoneState.Active, TickTimer.None);
        foreach (var spawner in Spawners)
            spawner.Resume();
    }

    /// <summary>Called when all players have left it: soon everything is as it was before.</summary>
    public void StartRestoreCooldown()
    {
        if (!Decides || CurrentState != CombatZoneState.Active)
            return;

        foreach (var spawner in Spawners)
            spawner.Pause();
        Rest = TickTimer.FromSeconds(_restoreDuration.Value);
        CurrentState = CombatZoneState.Restoring;
    }

    /// <summary>Takes its enemies away. The fight can be won again.</summary>
    public void Restore()
    {
        if (!Decides)
            return;

        CurrentState = CombatZoneState.Initial;
        foreach (var spawner in Spawners)
            spawner.Restore();
    }

    public void Complete()
    {
        if (Decides)
            CurrentState = CombatZoneState.Completed;
    }

    /// <inheritdoc cref="NetworkEnemySpawner.ForceComplete"/>
    public void ForceComplete(bool canComplete)
    {
        if (!canComplete && Decides)
            CurrentState = CombatZoneState.Initial;
        foreach (var spawner in Spawners)
            spawner.ForceComplete(canComplete);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        GameObject.Tag = CombatZone.ZoneTag;
        Spawners.AddRange(GetAllInChildren<NetworkEnemySpawner>(inactive: true));
    }

    /// <summary>
    /// Counts the spawners that are completed. It remembers nothing, so that the next game to decide knows it as well.
    /// </summary>
    protected override void NetworkTick()
    {
        if (CurrentState is not (CombatZoneState.Active or CombatZoneState.Restoring) || !Decides)
            return;

        if (
            Spawners.Count > 0
            && Spawners.TrueForAll(static spawner => spawner.CurrentState == EnemySpawner.State.Completed)
        )
            Complete();
        else if (CurrentState == CombatZoneState.Restoring && IsAnyEnemyInCombat)
            Rest = TickTimer.FromSeconds(_restoreDuration.Value);
        else if (CurrentState == CombatZoneState.Restoring && Rest.IsExpired)
            Restore();
    }

    private void Follow()
    {
        var before = _shown;
        _shown = CurrentState;
        if (_shown == CombatZoneState.Completed)
            OnCompleted.Raise();
        else if (_shown == CombatZoneState.Initial)
            OnRestored.Raise();
        else if (_shown == CombatZoneState.Active && before != CombatZoneState.Restoring)
            OnActive.Raise();
    }
}
