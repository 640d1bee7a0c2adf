namespace Torvik.Multiplayer;

/// <summary>Loads the places of matches while the picture keeps moving, so that the leading game does not fall silent.</summary>
public sealed class CustomSceneManager : Component
{
    /// <summary>Milliseconds of work a frame. Nobody sees the frames then, but the others must hear of this game.</summary>
    private const double LoadingBudget = 60;

    private SceneLoad? _load;

    /// <summary>Of the loader, at any other time.</summary>
    private double _usualBudget;

    /// <summary>The places by their numbers, from 1 on: the same in all games.</summary>
    public required IReadOnlyList<string> Scenes { get; init; }

    /// <summary>Between the load and the moment in which its shared objects join the match.</summary>
    public int PostLoadDelayFrames { get; set; } = 1;

    /// <summary>This game is in that place of the match afterwards.</summary>
    /// <exception cref="InvalidOperationException">There is no such place.</exception>
    public async Job SwitchScene(NetworkRunner runner, int newScene)
    {
        if (!TryFindScene(newScene, out var key))
            throw new InvalidOperationException($"Not going to load {newScene}: unable to find the scene");

        var scenes = Game.Current.Scenes;
        // Whoever opened the place itself is there already.
        if (!NetworkRunner.IsExpected || scenes.Active.Name != key)
        {
            var loader = Game.Current.Loader;
            loader.Budget = LoadingBudget;
            _load = scenes.Begin(key);
            _load.AllowActivation = false;
            // Slow machines take as long for them as for the countdown, and the match would begin without ground.
            _load.WaitsForModels = Display.Current.HasRenderer;
            // Whoever is the last to come is led on at once, and would see one place turn into the other below it.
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
        // Until then the clock shows how long the player has been at home, and whatever is timed by it would wait as long.
        await NextFrame();
    }

    public bool TryFindScene(int number, out string key)
    {
        var isKnown = number >= 0 && number <= Scenes.Count && Scenes.Count > 0;
        key = isKnown ? Scenes[Math.Max(0, number - 1)] : "";
        return isKnown;
    }

    protected override void OnCreate() => _usualBudget = Game.Current.Loader.Budget;

    /// <summary>Another scene is about to be loaded instead.</summary>
    protected override void OnDestroy()
    {
        Game.Current.Loader.Budget = _usualBudget;
        if (_load is { IsDone: false })
            _load.Release();
    }
}
