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
        Machine.GiveBackMemory();
        Display.Current.IsPreparing = true;
        await Seconds(seconds);
        // A cave that was asked for meanwhile needs the page longer.
        if (!CaveLoader.IsLoading)
            Hide();
    }
}
