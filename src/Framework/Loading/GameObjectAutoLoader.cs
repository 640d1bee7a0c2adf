namespace Velmora;

/// <summary>Has the <see cref="GameObjectLoader"/> beside it load and unload with the life of their object.</summary>
public sealed class GameObjectAutoLoader : Component
{
    private GameObjectLoader _loader = null!;

    /// <summary>Loads when the object is switched on and unloads when it is off; otherwise once for its whole life.</summary>
    public bool FollowsActivity { get; set; }

    protected override void OnCreate()
    {
        _loader = Need<GameObjectLoader>();
        if (!FollowsActivity)
            _loader.Load();
    }

    protected override void OnEnable()
    {
        if (FollowsActivity && !_loader.IsAnyLoaded && !_loader.IsLoading)
            _loader.Load();
    }

    protected override void OnDisable()
    {
        if (FollowsActivity)
            _loader.UnloadAll();
    }
}
