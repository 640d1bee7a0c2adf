using Device;

namespace Torvik.Analytics;

/// <summary>
/// The game's named events. All carry how far the player has come and where he is, so the events that move him from
/// place to place keep that up to date.
/// </summary>
public static class GameEvents
{
    private const string Town = "town";
    private const string Hub = "hub";
    private const string Nowhere = "none";

    private static readonly PerGame<Place> Here = new(() => new Place());

    private static readonly PerGame<IDataProperty<bool>> TermsAcceptedProperty = new(() =>
        DataSaveManager.Instance.GetProperty("is_terms_accepted", false)
    );

    private sealed class Place
    {
        public string Cave = Nowhere;
        public string Area = Town;
        public string AreaType = Hub;
    }

    public static string CurrentCave
    {
        get => Here.Value.Cave;
        set => Here.Value.Cave = value;
    }

    public static string CurrentArea
    {
        get => Here.Value.Area;
        set => Here.Value.Area = value;
    }

    /// <summary>"hub", "resources", "monsters", "boss", "bridge", "multiplayer" and the like.</summary>
    public static string CurrentAreaType
    {
        get => Here.Value.AreaType;
        set => Here.Value.AreaType = value;
    }

    public static bool IsTermsAccepted => TermsAcceptedProperty.Value.Value;

    public static void CustomEvent(string eventName)
    {
        DevToDev.CustomEvent(eventName);
        EventSender.Track(eventName);
    }

    public static void CustomEvent(string eventName, CustomEventParameters parameters)
    {
        parameters.Add("caves_numer", Player.Level);
        parameters.Add("player_status", AnalyticsDebugUser.Status.ToString());
        DevToDev.CustomEvent(eventName, parameters.Values);
        EventSender.Track(eventName, parameters.Values);
    }

    public static CustomEventParameters AddAreaData(CustomEventParameters parameters)
    {
        parameters.Add("name_cave", CurrentCave);
        parameters.Add("id_area", CurrentArea);
        return parameters;
    }

    /// <summary>Moves the player without a report.</summary>
    public static void AreaEntered(string areaId, string areaType)
    {
        CurrentArea = areaId;
        CurrentAreaType = areaType;
    }

    public static void AreaAction(string action) =>
        CustomEvent("area_action", AddAreaData(new() { { "action", action }, { "type_area", CurrentAreaType } }));

    public static void AreaAction(string action, string areaType, string areaId)
    {
        AreaEntered(areaId, areaType);
        AreaAction(action);
    }

    public static void CaveOpened(string caveName)
    {
        CurrentCave = caveName;
        CurrentArea = "cave";
        CustomEvent("cave_opened", new() { { "cave_name", caveName } });
    }

    /// <param name="backpackFullness">From 0 to 1.</param>
    public static void ReturnedToMainScreen(float backpackFullness)
    {
        CustomEvent(
            "returned_main_screen",
            new()
            {
                { "cave_name", CurrentCave },
                { "id_area", CurrentArea },
                { "backpack_fullness", backpackFullness },
            }
        );
        CurrentCave = Nowhere;
        AreaEntered(Town, Hub);
    }

    /// <param name="healthShare">From 0 to 1.</param>
    public static void ElixirUsed(string caveName, string areaId, float healthShare) =>
        CustomEvent(
            "elixir_used",
            new()
            {
                { "cave_name", caveName },
                { "id_area", areaId },
                { "health_share", healthShare },
            }
        );

    /// <param name="elixirSource">"healer" or "icon_tap".</param>
    public static void HealerAction(string currency, int amount, string elixirSource) =>
        CustomEvent(
            "healer",
            new()
            {
                { "currency", currency },
                { "amount", amount },
                { "elixir_source", elixirSource },
            }
        );

    /// <param name="doubled">Whether a video doubled what the ore brought.</param>
    public static void Shop(string currency, bool doubled, int amount) =>
        CustomEvent(
            "shop",
            new()
            {
                { "type_currency", currency },
                { "double", doubled },
                { "amount", amount },
            }
        );

    /// <param name="currency">"ad" when a video paid.</param>
    public static void Smith(string currency, string weaponType, int pickaxeLevel, int weaponLevel) =>
        CustomEvent(
            "smith",
            new()
            {
                { "currency", currency },
                { "type_weapon", weaponType },
                { "level_pickaxe", pickaxeLevel },
                { "level_weapon", weaponLevel },
            }
        );

    public static void CurrencySpent(string currency, string purchaseId, int amount) =>
        CustomEvent(
            "currency_spent",
            new()
            {
                { "currency", currency },
                { "source", purchaseId },
                { "amount", amount },
            }
        );

    public static void BuildingAdded(string buildingName) =>
        CustomEvent("building_added", new() { { "buildingName", buildingName } });

    /// <param name="type">"skill_combat" or "skill_mining".</param>
    public static void SkillsAction(string action, string type, string skillName) =>
        CustomEvent(
            "skills_action",
            new()
            {
                { "action", action },
                { "type", type },
                { "skill_name", skillName },
            }
        );

    public static void QuestCompleted(string type, string questId) =>
        CustomEvent("quest_completed", new() { { "type", type }, { "id_quest", questId } });

    public static void ChestOpened(string type) => CustomEvent("chest_opened", AddAreaData(new() { { "type", type } }));

    /// <param name="spinType">"free" or "ad".</param>
    public static void BonusCaveSpin(string spinType) =>
        CustomEvent("bonus_cave_spin", new() { { "type_spin", spinType } });

    public static void RateMePopupShowed() => CustomEvent("rate_alert_shown", []);

    /// <param name="option">"rate_us" or "later".</param>
    public static void RateMePopupClicked(string option) =>
        CustomEvent("rate_alert_click", new() { { "option", option } });

    public static void AdWatched(string rewardType, string? currency, int amount) =>
        CustomEvent(
            "ad_watched",
            new()
            {
                { "reward_type", rewardType },
                { "currency", currency },
                { "amount", amount },
            }
        );

    public static void StoreOpened() => CustomEvent("store_opened", []);

    public static void StoreItemTap(string itemName, int itemPrice, string currency) =>
        CustomEvent(
            "store_item_tap",
            new()
            {
                { "itemName", itemName },
                { "itemPrice", itemPrice },
                { "currency", currency },
            }
        );

    public static void Discord() => CustomEvent("discord");

    /// <summary>Reports it once in the life of a saved game.</summary>
    public static void TermsAccepted()
    {
        if (IsTermsAccepted)
            return;
        CustomEvent("terms_accepted");
        TermsAcceptedProperty.Value.Value = true;
    }
}
