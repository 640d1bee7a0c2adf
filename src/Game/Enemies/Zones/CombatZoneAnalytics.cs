/*
 * Translates a combat zone's enter, exit and completion signals into game events, with `HasBoss`
 * choosing between the boss and the monsters wording.
 */
using Torvik.Analytics;

namespace Torvik.Enemies.Zones;

/// <summary>
/// Tells other code when the player is among monsters, and reports won fights and all that happens around bosses.
/// </summary>
public sealed class CombatZoneAnalytics : AnalyticsComponent<CombatZone>
{
    private const string Boss = "boss";
    private const string Monsters = "monsters";

    /// <summary>
    /// Read anew at each event, so a change between entering and winning makes the two reports
    /// disagree.
    /// </summary>
    public bool HasBoss { get; set; }

    protected override void RegisterEventSending(CombatZone reported)
    {
        reported.PlayerEntered += OnEntered;
        reported.PlayerExited += OnExited;
        reported.OnCompleted.Add(OnCompleted);
    }

    private void OnEntered()
    {
        GameEvents.AreaEntered(AnalyticsId, HasBoss ? Boss : Monsters);
        if (HasBoss)
            GameEvents.AreaAction("enter", Boss, AnalyticsId);
    }

    private void OnExited()
    {
        // A plain zone reports only that the area was left; a boss zone sends its "exit" action
        // first.
        if (HasBoss)
            GameEvents.AreaAction("exit", Boss, AnalyticsId);
        GameEvents.AreaLeft();
    }

    private void OnCompleted()
    {
        // A boss victory sends two events, "boss_killed" and then `KilledBoss`; a plain one sends
        // just "battle_won".
        GameEvents.AreaAction(HasBoss ? "boss_killed" : "battle_won", HasBoss ? Boss : Monsters, AnalyticsId);
        if (HasBoss)
            GameEvents.KilledBoss(AnalyticsId);
    }
}
