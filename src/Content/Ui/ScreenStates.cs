using Torvik.Ui;

namespace Torvik.Content;

/// <summary>The modes of the screen.</summary>
[Content]
public static class ScreenStates
{
    /// <summary>For walking about, digging and fighting.</summary>
    public static UiAnimState Gameplay => New();
    public static UiAnimState Shop => New();
    public static UiAnimState Blacksmith => New();
    public static UiAnimState Healer => New();
    public static UiAnimState Rover => New();
    public static UiAnimState Inventory => New();

    /// <summary>Something lost long ago has been found.</summary>
    public static UiAnimState Relic => New();

    /// <summary>The price of a bridge.</summary>
    public static UiAnimState Bridge => New();

    /// <summary>The price for calling a lift.</summary>
    public static UiAnimState Elevator => New();

    public static UiAnimState Minimap => New();
    public static UiAnimState Skills => New();

    /// <summary>The map of Ambrose's course.</summary>
    public static UiAnimState Drill => New();

    /// <summary>The player chooses one of three knacks.</summary>
    public static UiAnimState Knacks => New();

    public static UiAnimState Chores => New();
    public static UiAnimState Pass => New();
    public static UiAnimState Wheel => New();

    /// <summary>The board of the Night Shift.</summary>
    public static UiAnimState Matches => New();

    /// <summary>Better tools for one match.</summary>
    public static UiAnimState MatchTools => New();

    /// <summary>Temps for one match.</summary>
    public static UiAnimState Temps => New();

    /// <summary>A match is won or lost.</summary>
    public static UiAnimState MatchOver => New();

    /// <summary>The summary of a match.</summary>
    public static UiAnimState MatchSummary => New();

    /// <summary>The shop for gems and daily wares; <see cref="Shop"/> is the stall for ore.</summary>
    public static UiAnimState GemShop => New();
    public static UiAnimState Achievements => New();
    public static UiAnimState Leaders => New();

    /// <summary>After the digger has fainted.</summary>
    public static UiAnimState Death => New();

    /// <summary>Nothing over the picture.</summary>
    public static UiAnimState Cutscene => New();

    /// <summary>Only the backpack is shown, while others empty or fill it.</summary>
    public static UiAnimState BackpackOnly => New();

    private static UiAnimState New([System.Runtime.CompilerServices.CallerMemberName] string name = "") =>
        Assets.Asset<UiAnimState>(static _ => { }, name);
}
