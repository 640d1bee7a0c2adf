namespace Torvik.Enemies.Zones;

/// <summary>The combat zones in which the player stands and has been fighting.</summary>
public static class CombatZoneRegister
{
    private static readonly PerGame<State> OfGame = new(() => new State());

    public static IReadOnlyList<CombatZone> RegisteredCombatZones => OfGame.Value.Zones;

    public static bool IsPlayerInAnyCombatZone => OfGame.Value.Zones.Count > 0;

    /// <summary>True while the player is in a zone that is not won yet.</summary>
    public static bool IsPlayerFighting =>
        OfGame.Value.Zones.Exists(static zone => zone.CurrentState != CombatZoneState.Completed);

    /// <summary>
    /// True while he is in a zone that is not won yet, but no more enemies come. Those that are left only lie in wait.
    /// </summary>
    public static bool IsLull => IsPlayerFighting && OfGame.Value.Zones.TrueForAll(static zone => zone.IsLull);

    /// <summary>True if he has left a zone, but some of its enemies still come after him.</summary>
    public static bool IsPlayerFollowed => OfGame.Value.LastLeft.OrNull() is { IsFollowing: true };

    /// <summary>
    /// True while the player looks at the beaten guards, or at the prize: no other news may disturb that.
    /// </summary>
    public static bool IsPrizeAwaited =>
        OfGame.Value.Zones.Exists(IsPrizeNear) || OfGame.Value.LastWon.OrNull() is { } zone && IsPrizeNear(zone);

    /// <summary>
    /// True if a prize of one of these zones has not been taken yet. It may be there or still to come.
    /// </summary>
    public static bool IsPrizeLeft =>
        OfGame.Value.Zones.Exists(static zone => zone.Prizes.Exists(static prize => prize.IsWaiting));

    /// <summary>True if a zone was won after that moment, and its prize has not been taken yet.</summary>
    public static bool IsPrizeLeftSince(double time) =>
        time < OfGame.Value.LastVictory
        && OfGame.Value.LastWon.OrNull() is { } zone
        && zone.Prizes.Exists(static prize => prize.IsWaiting);

    public static event Action? RegisteredCountChanged
    {
        add => OfGame.Value.Changed += value;
        remove => OfGame.Value.Changed -= value;
    }

    public static void Register(CombatZone zone)
    {
        var state = OfGame.Value;
        if (state.Zones.Contains(zone))
            return;

        state.Zones.Add(zone);
        state.Changed?.Invoke();
    }

    public static void UnRegister(CombatZone zone)
    {
        var state = OfGame.Value;
        if (!state.Zones.Remove(zone))
            return;

        state.LastLeft = zone;
        state.Changed?.Invoke();
    }

    /// <summary>
    /// Notes the zone that was won last. The player may be outside it: guards follow players who run away, and may fall
    /// there.
    /// </summary>
    public static void Win(CombatZone zone) => (OfGame.Value.LastWon, OfGame.Value.LastVictory) = (zone, Time.Now);

    private static bool IsPrizeNear(CombatZone zone) =>
        zone.IsPrizeAwaited || zone.Prizes.Exists(static prize => prize.IsComing);

    private sealed class State
    {
        public readonly List<CombatZone> Zones = new(2);
        public CombatZone? LastLeft;
        public CombatZone? LastWon;
        public double LastVictory;
        public Action? Changed;
    }
}
