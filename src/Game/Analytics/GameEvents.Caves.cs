/*
 * Sends the events of the caves: kills, chests, elixirs, quests, the map, boosters and the bonus
 * cave. Each method puts its arguments under fixed keys and passes them to CustomEvent, which adds
 * the player's level and status and sends the whole to DevToDev and EventSender. Both kinds of
 * kill go through ReportKill, which adds the hero's gear. ChestOpened reads the noted place of the
 * player; the other methods here that name a cave or an area get it from their caller.
 */
using Torvik.Hero;

namespace Torvik.Analytics;

/// <content>Fights, finds and the way through the caves.</content>
public static partial class GameEvents
{
    public static void EnemyKilled(string enemyId) => ReportKill("enemy_killed", "enemy_id", enemyId);

    public static void KilledBoss(string id) => ReportKill("boss_killed", "id", id);

    /// <param name="healthShare">The part of his health that the player had left, from 0 to 1.</param>
    public static void ElixirUsed(string caveName, string areaId, float healthShare) =>
        CustomEvent("elixir_used", ("cave_name", caveName), ("id_area", areaId), ("health_share", healthShare));

    /// <summary>
    /// AreaData gives the place that was noted last, so a chest opened in town goes out with the
    /// cave "none" and the area "town".
    /// </summary>
    public static void ChestOpened(string type) => CustomEvent("chest_opened", [("type", type), .. AreaData]);

    public static void QuestCompleted(string type, string questId) =>
        CustomEvent("quest_completed", ("type", type), ("id_quest", questId));

    /// <param name="spinType">"free" or "ad".</param>
    public static void BonusCaveSpin(string spinType) => CustomEvent("bonus_cave_spin", ("type_spin", spinType));

    public static void BonusCaveAction(string action) => CustomEvent("bonus_cave_action", ("action", action));

    public static void MapInteraction(string action, string caveName, string areaId) =>
        CustomEvent("map", ("action", action), ("cave_name", caveName), ("id_area", areaId));

    public static void BoosterReceived(string type, string source, string areaId, string caveName) =>
        CustomEvent(
            "booster_received",
            ("type", type),
            ("source", source),
            ("id_area", areaId),
            ("cave_name", caveName)
        );

    /// <summary>
    /// The key of the id differs by event, "enemy_id" for enemies and "id" for bosses, so it is
    /// passed in beside the id.
    /// </summary>
    private static void ReportKill(string eventName, string idName, string id)
    {
        // A kill without a hero is still sent, with 0 for weapon, pickaxe and damage.
        var player = PlayerFacade.Instance;
        CustomEvent(
            eventName,
            (idName, id),
            ("weapon", player?.WeaponUpgrade.Level ?? 0),
            ("pickaxe", player?.PickaxeUpgrade.Level ?? 0),
            ("damage", player?.Attack.Combat.TotalDamage ?? 0)
        );
    }
}
