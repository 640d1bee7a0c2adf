namespace Velmora;

public enum LoadEvent
{
    /// <summary>Once, when the object is created.</summary>
    Create,

    /// <summary>Each time the object is switched on.</summary>
    Enable,
}

public enum UnloadEvent
{
    /// <summary>Only when the object is destroyed.</summary>
    Destroy,

    /// <summary>Each time the object is switched off.</summary>
    Disable,
}

/// <summary>
/// Makes the <see cref="GameObjectLoader"/> on its object load and unload at certain events of the object's life.
/// </summary>
public sealed class GameObjectAutoLoader : Component
{
    private GameObjectLoader _loader = null!;

    public LoadEvent LoadEvent { get; set; }

    public UnloadEvent UnloadEvent { get; set; }

    /// <summary>Loads, unless something is loaded or being loaded.</summary>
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
