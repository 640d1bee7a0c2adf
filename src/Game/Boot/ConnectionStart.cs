using Torvik.Localization;
using Torvik.Multiplayer;
using Torvik.Ui;

namespace Torvik.Boot;

/// <summary>Shows a message when the connection is lost.</summary>
public sealed class ConnectionStart : StartHook
{
    public override void BeforeFirstScene()
    {
        ServerTimeGetter.Offline = Tell;
        // If the player has repaired the connection in another window, the game simply goes on.
        ServerTimeGetter.Online = static () => NoInternetPopup.Instance?.Hide();
    }

    private static void Tell(Action checkAgain)
    {
        if (MultiplayerGame.InstanceExists)
        {
            WaitForHome(checkAgain).Forget();
            return;
        }
        WindowsManager.Generic.NoInternetPopup.Show();
        NoInternetPopup.Instance!.Show(
            LocalizationController.GetString("connection_failed_header", "Connection failed"),
            LocalizationController.GetString("connection_failed", "Please check your internet connection"),
            checkAgain
        );
    }

    /// <summary>
    /// Checks again after the match. That may go on in a network of its own, and waits for nobody who reads a message.
    /// </summary>
    private static async Task WaitForHome(Action checkAgain)
    {
        await Frames.Until(static () => !MultiplayerGame.InstanceExists);
        checkAgain();
    }
}
