namespace Engine;

/// <summary>
/// A scene that is being loaded. Its trees are built over several frames while the old scenes live on. Then those go,
/// and the new objects are created over several frames and enabled in one.
/// </summary>
public sealed class SceneLoad : LoadHandle<Scene>
{
    private const float Built = 0.7f;
    private const float Ready = 0.75f;
    private const int CreatedPerStep = 8;

    private readonly bool _add;

    internal SceneLoad(string key, bool add)
        : base(key, static handle => ((SceneLoad)handle).Load(), add ? Unload : null)
    {
        _add = add;
    }

    /// <summary>While false, a load that is ready waits with the change to the new scene.</summary>
    public bool AllowActivation { get; set; } = true;

    /// <summary>
    /// Whether the old scene stays until all models of the new one are built. Otherwise they appear when they are
    /// ready.
    /// </summary>
    public bool WaitsForModels { get; set; }

    /// <summary>True once everything is built and only <see cref="AllowActivation"/> is missing.</summary>
    public bool IsReady => Progress >= Ready;

    private IEnumerator<LoadStep> Load()
    {
        MeetTrouble();
        var roots = new List<GameObject>();
        foreach (float progress in Registry.BuildScene(Key, roots))
            yield return new LoadStep(progress * Built);
        var building = WaitsForModels ? Models.PrepareAsync(roots.SelectMany(Models.Of)) : null;
        while (!AllowActivation || building is { IsCompleted: false })
            yield return new LoadStep(Ready, IsWaiting: true);

        var scenes = Game.Current.Scenes;
        Result = scenes.Open(Key, _add);
        var entry = new SceneEntry(Result, roots);
        try
        {
            while (!entry.Create(CreatedPerStep))
                yield return new LoadStep(Ready + (1 - Ready) * entry.Progress);
        }
        finally
        {
            // If it is released at this point, the load ends at once: the old scenes are gone, and half a scene is of
            // no use.
            entry.Enable();
            scenes.TellLoaded(Result);
        }
    }

    private static void Unload(Scene scene) => Game.Current.Scenes.Unload(scene);
}
