using Torvik.Multiplayer;
using Torvik.Ui;

namespace Torvik.Content.Matches;

/// <summary>The way out for players who have to go before the match is over.</summary>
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

    /// <summary>Hides the question: once the match is over, nobody has to stay to bring something home.</summary>
    private static void Withdraw() => GenericPopup.Instance?.Hide();

    /// <summary>
    /// Unlike players who are lost, those who leave are not led back here. They can always leave: a dishonest fellow
    /// may take away anything in the place, even the summary.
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
