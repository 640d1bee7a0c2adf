using Torvik.Localization;
using Torvik.Multiplayer;
using Torvik.Ui;

namespace Torvik.Content.Matches.Screens;

/// <summary>For whoever has to go before the match is over.</summary>
public sealed class MatchExit : Component
{
    /// <summary>Its appearance tells whether the player may go now.</summary>
    public required UiAnimScalable Button { get; init; }

    public void Ask()
    {
        WindowsManager.Generic.GenericPopup.Show();
        GenericPopup.Instance!.Show(
            new PopupSettings(
                LocalizationController.GetString("match_go_home"),
                LocalizationController.GetString("match_leave_text"),
                LocalizationController.GetString("yes"),
                LocalizationController.GetString("no")
            ),
            yesClicked: Leave
        );
    }

    protected override void OnFrame()
    {
        var input = InputState.Current;
        var isAsked = input.WasBackPressed && !input.IsChoosing || input.Pad.WasPressed(PadButton.Start);
        if (isAsked && !input.IsChoosing && Button.State == UiAnimScalable.States.Showed)
            Ask();
    }

    /// <summary>Unlike those who are lost, who leaves is not led back here.</summary>
    private static void Leave()
    {
        if (NetworkMapGameFlow.Instance is not { IsOver: false } match)
            return;
        LastMultiplayerSession.EndSession(deleteSave: true);
        match.BackToLobby();
    }
}
