/*
 * Sends the events of town and its screens: trade, the smith, the healer, skills, the store, the
 * rating popup and ads. Nearly all go through the CustomEvent that takes parameters and so carry
 * the player's level and status; Discord uses the one that sends a bare name. ViewScreen and the
 * ad events made by ReportAd add the noted place of the player, which the methods that move him
 * must have set before. Nothing here changes that place or any other state.
 */
namespace Torvik.Analytics;

/// <content>Buying, selling and what else happens in town and on its screens.</content>
public static partial class GameEvents
{
    /// <param name="doubled">True if a film has doubled the price of the ore.</param>
    public static void Shop(string currency, bool doubled, int amount) =>
        CustomEvent("shop", ("type_currency", currency), ("double", doubled), ("amount", amount));

    /// <param name="currency">The currency; "ad" if a film paid.</param>
    public static void Smith(string currency, string weaponType, int pickaxeLevel, int weaponLevel) =>
        CustomEvent(
            "smith",
            ("currency", currency),
            ("type_weapon", weaponType),
            ("level_pickaxe", pickaxeLevel),
            ("level_weapon", weaponLevel)
        );

    /// <param name="currency">"ad" or "exchange".</param>
    /// <param name="elixirSource">"healer" or "icon_tap".</param>
    public static void HealerAction(string currency, int amount, string elixirSource) =>
        CustomEvent("healer", ("currency", currency), ("amount", amount), ("elixir_source", elixirSource));

    public static void BuildingAdded(string buildingName) =>
        CustomEvent("building_added", ("buildingName", buildingName));

    /// <summary>
    /// The id of the purchase is sent under the key "source".
    /// </summary>
    public static void CurrencySpent(string currency, string purchaseId, int amount) =>
        CustomEvent("currency_spent", ("currency", currency), ("source", purchaseId), ("amount", amount));

    /// <summary>
    /// The empty list is there for a reason: it picks the overload with parameters, which adds
    /// "caves_numer" and "player_status". Without it, only the name would be sent.
    /// </summary>
    public static void IdleCollected() => CustomEvent("mine_collected", []);

    /// <param name="action">"equip", "upgrade" or "unlock".</param>
    /// <param name="type">"skill_combat" or "skill_mining".</param>
    public static void SkillsAction(string action, string type, string skillName) =>
        CustomEvent("skills_action", ("action", action), ("type", type), ("skill_name", skillName));

    /// <summary>
    /// The cave is the noted one, "none" in town, and its key here is "caveName".
    /// </summary>
    public static void ViewScreen(string section) =>
        CustomEvent("view_screen", ("section", section), ("caveName", CurrentCave));

    /// <param name="currency">The currency of the payment.</param>
    public static void StoreItemTap(string itemName, int itemPrice, string currency) =>
        CustomEvent("store_item_tap", ("itemName", itemName), ("itemPrice", itemPrice), ("currency", currency));

    public static void StoreOpened() => CustomEvent("store_opened", []);

    /// <summary>
    /// With no second argument, the overload for a bare name is chosen, so this event carries
    /// neither level nor status.
    /// </summary>
    public static void Discord() => CustomEvent("discord");

    public static void RateMePopupShowed() => CustomEvent("rate_alert_shown", []);

    /// <param name="option">"rate_us" or "later".</param>
    public static void RateMePopupClicked(string option) => CustomEvent("rate_alert_click", ("option", option));

    /// <summary>
    /// The caller passes the counters of started ads here and those of finished ads to AdFinished.
    /// ReportAd only reads them, so an ad that should be included must be counted before the call.
    /// </summary>
    public static void AdStarted(Counter startedInterstitials, Counter startedRewarded) =>
        ReportAd("ad_started", startedInterstitials, startedRewarded);

    public static void AdFinished(Counter finishedInterstitials, Counter finishedRewarded) =>
        ReportAd("ad_finished", finishedInterstitials, finishedRewarded);

    /// <summary>
    /// If the currency is null, its key is still handed on, with null as the value.
    /// </summary>
    public static void AdWatched(string rewardType, string? currency, int amount) =>
        CustomEvent("ad_watched", ("reward_type", rewardType), ("currency", currency), ("amount", amount));

    /// <summary>
    /// Adds up both kinds of ads. With 12 interstitials and 5 rewarded films in all, of which 2 and
    /// 1 were in this session, "total" is 17 and "total_in_session" is 3. The two kinds are sent
    /// apart only for the whole time, not for the session.
    /// </summary>
    private static void ReportAd(string eventName, Counter interstitials, Counter rewarded) =>
        CustomEvent(
            eventName,
            [
                ("interstitials", interstitials.Total),
                ("rewarded", rewarded.Total),
                ("total", interstitials.Total + rewarded.Total),
                ("total_in_session", interstitials.InSession + rewarded.InSession),
                .. AreaData,
            ]
        );
}
