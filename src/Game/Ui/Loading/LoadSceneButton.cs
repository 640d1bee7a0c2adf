namespace Torvik.Ui;

/// <summary>Loads another scene behind the loading page.</summary>
public sealed class LoadSceneButton : Component
{
    private const string MenuSceneName = "Menu";

    private static readonly WindowConfig.Options HideOptions = new(0.5f, 0.5f, -1);

    public required WindowConfig LoadingWindow { get; init; }
    public string SceneName { get; set; } = "";

    /// <summary>Only chooses the scene.</summary>
    public void LoadScene(string name) => SceneName = name;

    public void LoadMenuScene()
    {
        SceneName = MenuSceneName;
        LoadingWindow.Shown += ShowLoadingEnd;
        LoadingWindow.Show();
    }

    private void ShowLoadingEnd()
    {
        LoadingWindow.Shown -= ShowLoadingEnd;
        // The button goes with the old scene, so nothing here may depend on it afterwards.
        var window = LoadingWindow;
        Game.Current.Scenes.Begin(SceneName).Completed += load =>
        {
            if (load.Succeeded)
                window.Hide(HideOptions);
        };
    }
}
