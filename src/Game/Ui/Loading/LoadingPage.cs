using Torvik.Boot;
using Torvik.Caves;

namespace Torvik.Ui;

/// <summary>
/// Covers the screen while a scene, a cave or the town loads: show <c>WindowsManager.Generic.LoadingWindow</c>, load,
/// and call <see cref="HideAfter"/>.
/// </summary>
public sealed class LoadingPage : WindowSingleton<LoadingPage>
{
    /// <param name="seconds">Of game time.</param>
    public void HideAfter(float seconds) => HideLater(seconds).Forget();

    protected override void OnShow() => GameStateController.Instance.SetGameState(GameState.LOADING);

    private async Job HideLater(float seconds)
    {
        GiveBackMemory();
        Display.Current.IsPreparing = true;
        await Seconds(seconds);
        // A cave that was asked for meanwhile needs the page longer.
        if (!CaveLoader.IsLoading)
            Hide();
    }

    /// <summary>A load leaves several times of what the game then needs. Behind the page nobody notices the stop.</summary>
    private static void GiveBackMemory()
    {
        // Without a picture many games may share the process.
        if (Display.Current.HasRenderer)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }
}
