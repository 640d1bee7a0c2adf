using Torvik.Caves;
using Torvik.Privacy;
using Torvik.States;
using Torvik.Ui;

namespace Torvik.Boot;

/// <summary>
/// Covers the screen while a scene, a cave or the town loads: wait for <see cref="Cover"/>, load, and call
/// <see cref="HideAfter"/>.
/// </summary>
public sealed class LoadingPage : WindowSingleton<LoadingPage>
{
    /// <summary>Shows the page. When the task is done, nothing else is seen.</summary>
    public static Task Cover()
    {
        var page = WindowsManager.Generic.LoadingWindow;
        page.Show();
        return Frames.Until(() => !page.Window.UIAnimation.IsAnimating);
    }

    /// <param name="seconds">Seconds of real time: the page goes also while the game stands still.</param>
    public void HideAfter(float seconds) => HideLater(seconds).Forget();

    protected override void OnShow() => GameStateController.Instance.SetGameState(GameState.LOADING);

    protected override void OnHide() => GameStateController.Instance.SetGameState(GameState.GAMEPLAY);

    private async Job HideLater(float seconds)
    {
        Display.Current.IsPreparing = true;
        await RealSeconds(seconds);
        Machine.GiveBackMemory();
        await FirstQuestionsDesk.WaitUntilFree();
        // A player who goes on to the next match sees nothing of the town.
        await Until(static () => !Multiplayer.ConnectingWindow.IsFalling);
        // If another cave was asked for by now, it still needs the page.
        if (!CaveLoader.IsLoading)
            WindowsManager.Generic.LoadingWindow.Hide();
    }
}
