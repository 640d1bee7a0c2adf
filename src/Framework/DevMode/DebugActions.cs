/*
 * Supplies buttons that DebugMethodRegistry finds by their attributes through reflection, so none
 * has to be registered.
 */
namespace Velmora.DevMode;

/// <summary>What the developer mode can do in every game.</summary>
internal static class DebugActions
{
    [DebugMethod("Clear All Saved Data & Quit", Category = "Data")]
    internal static void ClearAllData() => DataSaveManager.Instance.ClearAllDataAndQuit().Forget();

    [DebugMethod("Disable Dev Mode", Category = "Dev Mode")]
    internal static void DisableDevMode() => DevModeManager.Instance?.SetDevMode(false);

    /// <summary>
    /// Gives one button for each quality, in the order of the numbers. The status compares anew
    /// whenever it is asked, so "active" follows the current quality.
    /// </summary>
    [DebugActionsProvider]
    internal static IEnumerable<DebugMethodEntry> GetQualityLevelActions() =>
        Enum.GetValues<Quality>()
            .Select(static level => new DebugMethodEntry(
                $"Set: {level}",
                "Graphics",
                (int)level,
                () => Display.Current.Quality = level,
                () => Display.Current.Quality == level ? "active" : null
            ));
}
