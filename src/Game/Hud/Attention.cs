using Torvik.Caves;
using Torvik.Dialogues;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Luck;
using Torvik.Mining;
using Torvik.Multiplayer;
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>Things that the player can look at, so that other news has to wait.</summary>
[Flags]
public enum Sight
{
    /// <summary>A screen or window from which he can't walk away.</summary>
    Screen = 1,

    /// <summary>A character's words in a bubble.</summary>
    Bubble = 1 << 1,

    /// <summary>Words in large letters at the foot of the picture.</summary>
    Talk = 1 << 2,

    /// <summary>Cards that he has just got, one after the other, and prizes that still leap out of a chest.</summary>
    Cards = 1 << 3,

    /// <summary>Several prizes that he has won, over everything else.</summary>
    Winnings = 1 << 4,

    /// <summary>The news that a floor is open or a heap of rocks cleared.</summary>
    Notice = 1 << 5,

    /// <inheritdoc cref="PlayerFacade.Films"/>
    Film = 1 << 6,

    /// <inheritdoc cref="PlayerFacade.IsAbsorbed"/>
    Fight = 1 << 7,

    /// <inheritdoc cref="MultiplayerGame.IsUnderWay"/>
    Match = 1 << 8,
}

/// <summary>
/// Says what the player looks at. Code that shows something by itself, in the middle of play, asks here first and
/// waits.
/// </summary>
public static class Attention
{
    /// <summary>Whether the player sees one of these, or is about to.</summary>
    public static bool IsOn(Sight any)
    {
        return Asks(Sight.Screen) && ButtonFocus.HoldsPlayer
            || Asks(Sight.Bubble) && SpeechBubble.IsAnyShown
            || Asks(Sight.Talk) && DialogueDisplayer.Instance is { IsShown: true }
            || Asks(Sight.Cards)
                && (ChestRewardDropper.IsAnyEmptying || InventoryCollectedView.Instance is { IsDealing: true })
            || Asks(Sight.Winnings) && WinningsView.IsOverAll
            || Asks(Sight.Notice) && IsNoticeShown
            || Asks(Sight.Film) && PlayerFacade.Instance is { Films.IsLocked: true }
            || Asks(Sight.Fight) && PlayerFacade.Instance is { IsAbsorbed: true }
            || Asks(Sight.Match) && MultiplayerGame.IsUnderWay;

        // HasFlag creates garbage in each frame until it is compiled with optimisation.
        bool Asks(Sight one) => (any & one) != 0;
    }

    private static bool IsNoticeShown =>
        FloorNotice.Instance is { Panel.IsShown: true } || ChunkCompletedNotificationView.Instance is { IsShown: true };
}
