/*
 * Sends the events of the tavern, of multiplayer matches and of the arena. The methods about a
 * match mode read Config once and send nothing when it is null; the tavern and arena events go out
 * without that check. EnterTavern and StartMultiplayerGame also change the noted place of the
 * player, so later events that carry AreaData report the tavern or the mode until something else
 * moves him. Waves have no event of their own: they travel as actions of
 * "multiplayer_area_action".
 */
using System.Globalization;
using Torvik.Economy;
using Torvik.Multiplayer;

namespace Torvik.Analytics;

/// <content>Matches and the arena. Events about a match mode are not sent while none is active.</content>
public static partial class GameEvents
{
    private const string Multiplayer = "multiplayer";

    /// <summary>The mode that is played; null if there is none.</summary>
    public static MultiplayerGameConfig? Config => MultiplayerGameConfig.Active;

    public static void EnterTavern()
    {
        CustomEvent("multiplayer_tavern", ("tickets", Currency.Get("tickets").Value));
        // This notes the tavern as the player's place first and then sends "area_action", so that
        // event already carries the type "multiplayer" and the area "tavern". The noted cave stays
        // as it was.
        AreaAction("enter", Multiplayer, "tavern");
    }

    /// <summary>
    /// A free entry is sent with the price 0, whatever the mode costs. The tickets are those held
    /// at the moment of the call, so it matters whether the caller has already taken the payment.
    /// </summary>
    public static void JoinMultiplayerGame(bool isFree)
    {
        if (Config is { } mode)
            CustomEvent(
                "multiplayer_join",
                ("mode", mode.GameName),
                ("tickets", mode.Tickets.Value),
                ("price", isFree ? 0 : mode.Price)
            );
    }

    public static void StartMultiplayerGame()
    {
        // Leaving here without a mode also leaves the noted place untouched.
        if (Config is not { } mode)
            return;
        CustomEvent("multiplayer_start", ("mode", mode.GameName));
        // Only the place is noted here, without a second event. The mode's name becomes the area,
        // and CameHome sets it back to town after the match.
        AreaEntered(mode.GameName, Multiplayer);
    }

    /// <param name="result">"won" or "lose".</param>
    public static void FinishMultiplayerGame(string result)
    {
        if (Config is { } mode)
            CustomEvent("multiplayer_finish", ("mode", mode.GameName), ("result", result));
    }

    /// <param name="reason">"disconnected" or "waiting".</param>
    public static void LeaveMultiplayerGame(string reason)
    {
        if (Config is { } mode)
            CustomEvent("multiplayer_leave", ("mode", mode.GameName), ("reason", reason));
    }

    public static void MultiplayerAreaAction(string action, string id)
    {
        if (Config is { } mode)
            CustomEvent("multiplayer_area_action", ("mode", mode.GameName), ("action", action), ("id", id));
    }

    public static void WaveStarted(int waveIndex) => ReportWave("wave_started", waveIndex);

    /// <summary>
    /// The action is sent as "wave_finished", although the method speaks of completing.
    /// </summary>
    public static void WaveCompleted(int waveIndex) => ReportWave("wave_finished", waveIndex);

    public static void ArenaStarted(string mapId) => CustomEvent("arena_start", ("map_id", mapId));

    public static void RoundStarted(int roundNumber, int attemptNumber) =>
        CustomEvent("round_start", ("round_number", roundNumber), ("attempt_number", attemptNumber));

    public static void ArenaSkillSelect(string skill, int price, string currency, int roundNumber, int attemptNumber) =>
        CustomEvent(
            "skill_select",
            ("skill_name", skill),
            ("skill_price", price),
            ("price_currency", currency),
            ("round_number", roundNumber),
            ("attempt_number", attemptNumber)
        );

    public static void ArenaFinished(string result, int roundNumber) =>
        CustomEvent("arena_finish", ("result", result), ("round_number", roundNumber));

    /// <summary>
    /// The id of an area action is a text, so the index is written in the invariant culture and
    /// looks the same on every device. It is sent as given: index 0 becomes "0".
    /// </summary>
    private static void ReportWave(string action, int waveIndex) =>
        MultiplayerAreaAction(action, waveIndex.ToString(CultureInfo.InvariantCulture));
}
