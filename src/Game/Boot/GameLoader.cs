using System.Diagnostics;
using Oskel;
using Torvik.Analytics;
using Torvik.Caves;
using Torvik.Localization;
using Torvik.Privacy;
using Torvik.States;
using Torvik.Ui;

namespace Torvik.Boot;

/// <summary>Brings the player into the game, at the start and after a match.</summary>
public static class GameLoader
{
    public const string MainSceneName = "Main Scene";

    private const float SecondsUntilHide = 0.5f;

    /// <summary>
    /// Loads the game. The loading page should already cover the screen; it goes when the scene is loaded.
    /// </summary>
    public static void Load() => LoadAsync().Forget();

    private static async Task LoadAsync()
    {
        try
        {
            ChosenLanguage.Restore();
            // The player may have switched the sound on another device.
            SoundsController.Instance.Muted = false;
            // The device remembers the highest level, and not the progress, which may come from another device.
            Player.SaveLevel(CaveLoadSettingsCollection.Instance.HighestUnlocked);
            var town = Game.Current.Scenes.Begin(MainSceneName);
            // After an update, slow machines take seconds to build the models, and the player would stand in the sky.
            // This doesn't matter for a new player, who begins in a cave.
            town.WaitsForModels = Display.Current.HasRenderer && Beginning.IsOver;
            await town.Task;
            await FirstQuestionsDesk.WaitUntilFree();
            LoadingPage.Instance?.HideAfter(SecondsUntilHide);
            LoadingHints.CanShowHints = true;
            await Frames.Until(() => LoadingPage.Instance?.IsActive != true);
            var age = DateTime.Now - Process.GetCurrentProcess().StartTime;
            GameLog.Current.Message($"The player can begin, {age.TotalSeconds:0.0} s after the program was started.");
        }
        catch (LoadException error)
        {
            Game.Current.Report(error, nameof(GameLoader));
            AskToRetry();
        }
    }

    private static void AskToRetry()
    {
        WindowsManager.Generic.GenericPopup.Show();
        GenericPopup.Instance?.Show(
            LocalizationController.GetString("load_failed_header", "Something is stuck"),
            LocalizationController.GetString("load_failed", "The game could not be loaded. Try again?"),
            Load
        );
    }
}
