namespace Velmora;

public enum LoadEvent
{
    /// <summary>Once, when the object comes to life.</summary>
    Create,

    /// <summary>Whenever the object is switched on.</summary>
    Enable,
}

public enum UnloadEvent
{
    /// <summary>Only with the object itself.</summary>
    Destroy,

    /// <summary>Whenever the object is switched off.</summary>
    Disable,
}

/// <summary>Has the <see cref="GameObjectLoader"/> beside it load and unload with the life of their object.</summary>
public sealed class GameObjectAutoLoader : Component
{
    private GameObjectLoader _loader = null!;

    public LoadEvent LoadEvent { get; set; }

    public UnloadEvent UnloadEvent { get; set; }

    /// <summary>Unless something is there, or on its way.</summary>
    public void Load()
    {
        if (!_loader.IsAnyLoaded && !_loader.IsLoading)
            _loader.Load();
    }

    public void Unload() => _loader.UnloadAll();

    protected override void OnCreate()
    {
        _loader = Need<GameObjectLoader>();
        if (LoadEvent == LoadEvent.Create)
            Load();
    }

    protected override void OnEnable()
    {
        if (LoadEvent == LoadEvent.Enable)
            Load();
    }

    protected override void OnDisable()
    {
        if (UnloadEvent == UnloadEvent.Disable)
            Unload();
    }
}
