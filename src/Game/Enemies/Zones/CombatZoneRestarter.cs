using Torvik.Hero;
using Torvik.Mining;

namespace Torvik.Enemies.Zones;

/// <summary>
/// Lets the combat zone beside it be fought for again some time after it was won, also when the game was closed
/// meanwhile. It waits until its prizes have been fetched and the player has gone: a player who opens a chest is not
/// attacked.
/// </summary>
public sealed class CombatZoneRestarter : Component
{
    /// <summary>The distance from the middle of the zone at which the player doesn't see it any more.</summary>
    private const float OutOfSight = 26;

    private CombatZone _combatZone = null!;
    private DateTimeSaveContextProperty _timeLeftData = null!;
    private CombatZoneCooldownCounter? _counter;
    private Routine? _timeUpdate;

    /// <summary>Seconds until the zone can be fought for again.</summary>
    public int Cooldown { get; set; } = 600;

    /// <summary>The pool of the counter that shows the time that is left; null shows none.</summary>
    public PoolData? CountersPool { get; set; }

    /// <summary>The offset of the counter from the middle of the zone.</summary>
    public Vector3 CounterAside { get; init; }

    private TimeSpan TimeLeft => _timeLeftData.Value - ServerTimeGetter.BestNow;

    private bool IsPlayerNear =>
        PlayerFacade.Nearest(Transform.Position) is { } player
        && Vectors.FlatDistance(player.Transform.Position, Transform.Position) < OutOfSight;

    protected override void OnCreate()
    {
        _combatZone = Need<CombatZone>();
        _timeLeftData = new DateTimeSaveContextProperty(this, CaveKeys.Of(this, "combat_zone_cooldown"));
    }

    protected override void OnEnable() => _combatZone.OnCompleted.Add(OnCombatZoneCompleted);

    protected override void OnStart()
    {
        if (_combatZone.IsCompleted)
            StartCounting();
    }

    protected override void OnDisable()
    {
        _combatZone.OnCompleted.Remove(OnCombatZoneCompleted);
        StopCounting();
    }

    private void OnCombatZoneCompleted()
    {
        BeginPause();
        StartCounting();
    }

    private void BeginPause() => _timeLeftData.Settle(ServerTimeGetter.BestNow.AddSeconds(Cooldown));

    private void StartCounting()
    {
        if (_timeUpdate is not null)
            return;

        _timeUpdate = Every(1, UpdateTimeValues);
        UpdateTimeValues();
    }

    private void UpdateTimeValues()
    {
        // A clock that was wrong at the victory must not lock the zone for years.
        if (TimeLeft > TimeSpan.FromSeconds(Cooldown))
            BeginPause();
        var left = TimeLeft;
        var isPrizeThere = _combatZone.IsPrizeAwaited || _combatZone.Prizes.Exists(static prize => prize.IsWaiting);
        // Over a chest, the counter would look as if the chest can't be opened yet.
        if (left > TimeSpan.Zero && !isPrizeThere)
        {
            ShowCounter(left);
            return;
        }

        HideCounter();
        if (left > TimeSpan.Zero || isPrizeThere || IsPlayerNear)
            return;
        StopCounting();
        _combatZone.ClearData();
    }

    private void StopCounting()
    {
        _timeUpdate?.Stop();
        _timeUpdate = null;
        HideCounter();
    }

    private void ShowCounter(TimeSpan left)
    {
        if (!_counter.Exists() && CountersPool != null)
            _counter = Pools.Get<CombatZoneCooldownCounter>(
                CountersPool,
                GameObject,
                Transform.Position + CounterAside
            );
        _counter.OrNull()?.UpdateText(left);
    }

    private void HideCounter()
    {
        if (_counter.Exists())
            Pools.TryReturn(CountersPool!, _counter);
        _counter = null;
    }
}
