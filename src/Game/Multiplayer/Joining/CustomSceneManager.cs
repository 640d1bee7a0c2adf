namespace Torvik.Multiplayer;

/// <summary>
/// Loads the maps of matches while the picture keeps moving, so that the leading game does not fall silent.
/// </summary>
public sealed class CustomSceneManager : Component
{
    /// <summary>
    /// Milliseconds for loading in each frame. Players don't see the frames then, but the other games must hear of this
    /// one.
    /// </summary>
    private const double LoadingBudget = 60;

    private SceneLoad? _load;

    /// <summary>The loader's budget at any other time.</summary>
    private double _usualBudget;

    /// <summary>The maps by their numbers, from 1 on: the same in all games.</summary>
    public required IReadOnlyList<string> Scenes { get; init; }

    /// <summary>Frames between the load and the moment at which the shared objects of the map join the match.</summary>
    public int PostLoadDelayFrames { get; set; } = 1;

    /// <summary>Brings this game to a map of the match.</summary>
    /// <exception cref="InvalidOperationException">There is no such map.</exception>
    public async Job SwitchScene(NetworkRunner runner, int newScene)
    {
        if (!TryFindScene(newScene, out var key))
            throw new InvalidOperationException($"Not going to load {newScene}: unable to find the scene");

        var scenes = Game.Current.Scenes;
        // A player who has opened the map itself is already there.
        if (!NetworkRunner.IsExpected || scenes.Active.Name != key)
        {
            var loader = Game.Current.Loader;
            loader.Budget = LoadingBudget;
            _load = scenes.Begin(key);
            _load.AllowActivation = false;
            // Slow machines need as long for the models as for the countdown, and the match would begin without any
            // ground.
            _load.WaitsForModels = Display.Current.HasRenderer;
            // The last player to come is led on at once. Without this wait, he would see one map turn into the other
            // below the window.
            await Until(() => _load.IsReady && !ConnectingWindow.IsFalling || _load.IsDone);
            NetworkRunner.IsExpected = _load.AllowActivation = true;
            await Until(() => _load.IsDone);
            loader.Budget = _usualBudget;
            if (!_load.Succeeded)
                throw new InvalidOperationException($"Failed to load scene {newScene}: async op failed", _load.Error);
        }
        for (var frame = 0; frame < PostLoadDelayFrames; frame++)
            await NextFrame();
        runner.RegisterScene(scenes.Active);
        // Until the next frame, the clock still counts the time at home, and timers would wait that much longer.
        await NextFrame();
    }

    public bool TryFindScene(int number, out string key)
    {
        var isKnown = number >= 0 && number <= Scenes.Count && Scenes.Count > 0;
        key = isKnown ? Scenes[Math.Max(0, number - 1)] : "";
        return isKnown;
    }

    protected override void OnCreate() => _usualBudget = Game.Current.Loader.Budget;

    /// <summary>Stops loading, because another scene is about to be loaded instead.</summary>
    protected override void OnDestroy()
    {
        Game.Current.Loader.Budget = _usualBudget;
        if (_load is { IsDone: false })
            _load.Release();
    }
}
