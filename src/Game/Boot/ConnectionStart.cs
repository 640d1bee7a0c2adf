using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Boot;

/// <summary>Gives the lost connection its popup.</summary>
public sealed class ConnectionStart : StartHook
{
    public override void BeforeFirstScene()
    {
        ServerTimeGetter.Offline = Tell;
        // Whoever has mended it in another window finds the game going on.
        ServerTimeGetter.Online = static () => NoInternetPopup.Instance?.Hide();
    }

    private static void Tell(Action checkAgain)
    {
        WindowsManager.Generic.NoInternetPopup.Show();
        NoInternetPopup.Instance!.Show(
            LocalizationController.GetString("connection_failed_header", "Connection failed"),
            LocalizationController.GetString("connection_failed", "Please check your internet connection"),
            checkAgain
        );
    }
}
