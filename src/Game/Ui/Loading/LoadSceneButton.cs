namespace Torvik.Ui;

/// <summary>Opens another scene, behind the loading page.</summary>
public sealed class LoadSceneButton : UIButton
{
    private static readonly WindowConfig.Options HideOptions = new(0.5f, 0.5f, -1);

    public required string SceneName { get; init; }

    /// <summary>Opens a scene as a click does. It doesn't need the button, which goes with its own scene.</summary>
    public static void Load(string sceneName)
    {
        var page = WindowsManager.Generic.LoadingWindow;
        page.Shown += Begin;
        page.Show();

        void Begin()
        {
            page.Shown -= Begin;
            // If the load fails, the player is back where he was.
            Game.Current.Scenes.Begin(sceneName).Completed += _ => page.Hide(HideOptions);
        }
    }

    protected override void OnClicked() => Load(SceneName);
}
