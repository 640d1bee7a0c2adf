/*
 * Adds up game time by what the player is doing and counts his returns to town. Add gives the time
 * since the last call to the state that NameOf finds now, and ToString lists the totals, longest
 * first.
 */
using Torvik.Hero;
using Torvik.Places;
using Torvik.StandingStill;

namespace Torvik.Content.Journey.Tests;

/// <summary>What the player spends his time on.</summary>
internal sealed class Pastimes
{
    private readonly Dictionary<string, double> _seconds = [];
    /// <summary>
    /// Starts at construction, so the first call of Add also counts the time before it.
    /// </summary>
    private double _last = Time.Now;
    private bool _wasInTown;
    private int _trips;

    /// <summary>Call it after each frame.</summary>
    public void Add(PlayerFacade player)
    {
        var what = NameOf(player);
        _seconds[what] = _seconds.GetValueOrDefault(what) + Time.Now - _last;
        _last = Time.Now;
        // Only the change into town counts. A player who is there at the first call has made one
        // trip.
        if (player.IsInTown && !_wasInTown)
            _trips++;
        _wasInTown = player.IsInTown;
    }

    public void Clear()
    {
        // The time and place of the last call are kept, so a player already in town doesn't count
        // as coming home again.
        _seconds.Clear();
        _trips = 0;
    }

    public override string ToString() =>
        $"{_trips} trips home, "
        + string.Join(
            ", ",
            _seconds
                .Where(static pastime => pastime.Value >= 1)
                .OrderByDescending(static pastime => pastime.Value)
                .Select(static pastime => $"{pastime.Key} {TimeSpan.FromSeconds(pastime.Value):h\\:mm\\:ss}")
        );

    /// <summary>
    /// The first match wins, so the order matters: a dead player in a combat zone is fainting, not
    /// fighting.
    /// </summary>
    private static string NameOf(PlayerFacade player) =>
        player switch
        {
            { Health.IsDead: true } => "fainting",
            { Control.IsLocked: true } => $"held by {player.Control}",
            { IsInCombatZone: true } => "fighting",
            { IsAttacking: true } => "digging",
            { IsRocksNear: true } => "between rocks",
            _ when CaveTrigger.IsPlayerInCave => player.IsMoving ? "walking" : "waiting",
            _ when PlayerUiTriggerInteractor.Instance is { CurrentState: PlayerUiTriggerInteractor.State.Selected } =>
                "trading",
            _ => player.IsMoving ? "walking in town" : "waiting in town",
        };
}
