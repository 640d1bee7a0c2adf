using Torvik.Multiplayer;
using Torvik.Ui;

namespace Torvik.Content.Matches;

/// <summary>For whoever has to go before the match is over.</summary>
internal static class MatchExit
{
    public static void Ask()
    {
        GenericPopup.Ask(PopupSettings.YesOrNo("match_go_home", "match_leave_text"), yesClicked: Leave);
        if (NetworkMapGameFlow.Instance is not { } match)
            return;
        match.Finished -= Withdraw;
        match.Finished += Withdraw;
    }

    /// <summary>Once it is over, nobody has to stay to bring something home.</summary>
    private static void Withdraw() => GenericPopup.Instance?.Hide();

    /// <summary>
    /// Unlike those who are lost, who leaves is not led back here. He always can: a fellow who is no honest player may take
    /// away anything in the place, the summary too.
    /// </summary>
    private static void Leave()
    {
        LastMultiplayerSession.EndSession(deleteSave: true);
        if (NetworkMapGameFlow.Instance is { } match)
            match.GiveUp();
        else
            NetworkRunner.Current?.Shutdown();
    }
}
