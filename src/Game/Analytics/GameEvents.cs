using Device;

namespace Torvik.Analytics;

/// <summary>
/// The game's named events. All report how far the player has come, and many where he is. So the events that move him
/// from place to place keep his place up to date.
/// </summary>
public static partial class GameEvents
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

    /// <summary>The event name of the cave in which the player is; "none" in town.</summary>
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

    /// <summary>The place of the player, for events that report it.</summary>
    public static ReadOnlySpan<(string Name, object? Value)> AreaData =>
        new[] { ("name_cave", (object?)CurrentCave), ("id_area", CurrentArea) };

    /// <summary>Sends only the name, without the parameters that all named events have.</summary>
    public static void CustomEvent(string eventName)
    {
        DevToDev.CustomEvent(eventName);
        EventSender.Track(eventName);
    }

    /// <param name="parameters">Texts, numbers and booleans, in the order in which they are sent.</param>
    public static void CustomEvent(string eventName, params ReadOnlySpan<(string Name, object? Value)> parameters)
    {
        var all = new Dictionary<string, object?>();
        foreach (var (name, value) in parameters)
            all[name] = value;
        all["caves_numer"] = Player.Level;
        all["player_status"] = AnalyticsDebugUser.Status.ToString();
        DevToDev.CustomEvent(eventName, all);
        EventSender.Track(eventName, all);
    }

    /// <summary>Notes that the player has come to an area, without a report.</summary>
    public static void AreaEntered(string areaId, string areaType)
    {
        CurrentArea = areaId;
        CurrentAreaType = areaType;
    }

    /// <summary>
    /// Notes that the player has left an area. A camp notices only when he is in town that he has gone home from it.
    /// </summary>
    public static void AreaLeft()
    {
        if (CurrentCave == Nowhere)
            CameHome();
        else
            AreaEntered("cave", "resources");
    }

    /// <summary>Reports an action at the player's place.</summary>
    public static void AreaAction(string action) =>
        CustomEvent("area_action", [("action", action), ("type_area", CurrentAreaType), .. AreaData]);

    /// <summary>Notes that the player has come to an area, and reports an action there.</summary>
    public static void AreaAction(string action, string areaType, string areaId)
    {
        AreaEntered(areaId, areaType);
        AreaAction(action);
    }

    public static void CaveOpened(string caveName)
    {
        CurrentCave = caveName;
        CurrentArea = "cave";
        CustomEvent("cave_opened", ("cave_name", caveName));
    }

    /// <param name="backpackFullness">How full the backpack is, from 0 to 1.</param>
    public static void ReturnedToMainScreen(float backpackFullness)
    {
        CustomEvent(
            "returned_main_screen",
            ("cave_name", CurrentCave),
            ("id_area", CurrentArea),
            ("backpack_fullness", backpackFullness)
        );
        CameHome();
    }

    /// <summary>Notes that the player is in town, without a report, for example after a match.</summary>
    public static void CameHome()
    {
        CurrentCave = Nowhere;
        AreaEntered(Town, Hub);
    }

    /// <summary>Reports that the terms were accepted, once in the life of a saved game.</summary>
    public static void TermsAccepted()
    {
        if (IsTermsAccepted)
            return;
        CustomEvent("terms_accepted");
        TermsAcceptedProperty.Value.Value = true;
    }
}
