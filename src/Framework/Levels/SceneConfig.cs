namespace Velmora.Levels;

/// <summary>Loads the scene of a level, one at a time, and takes it away again.</summary>
public sealed class SceneConfig : ConfigAsset
{
    private SceneLoad? _load;

    /// <summary>The name as written in <see cref="InSceneAttribute"/>.</summary>
    public string SceneName { get; set; } = "";

    /// <param name="add">Whether the other scenes stay.</param>
    /// <param name="beforeActivation">Called when everything is built, before any of it comes to life.</param>
    /// <exception cref="LoadException">There is no such scene.</exception>
    public async Task LoadSceneAsync(
        CancellationToken cancellation = default,
        bool add = true,
        Action? beforeActivation = null
    )
    {
        UnloadScene();
        var load = _load = Game.Current.Scenes.Begin(SceneName, add);
        load.AllowActivation = beforeActivation is null;
        try
        {
            while (!load.IsDone)
            {
                if (!load.AllowActivation && load.IsReady)
                {
                    beforeActivation!();
                    load.AllowActivation = true;
                }
                await Frames.Next(cancellation);
            }
        }
        catch (OperationCanceledException)
        {
            UnloadScene();
            throw;
        }
        await load.Task;
    }

    public void UnloadScene()
    {
        _load?.Release();
        _load = null;
    }
}
