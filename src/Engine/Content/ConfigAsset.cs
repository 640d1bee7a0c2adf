namespace Engine;

/// <summary>A configuration asset: shared by reference inside one game, made anew for the next game.</summary>
public abstract class ConfigAsset
{
    private bool _isLoaded;

    /// <summary>The name of the member that declares it, unless another is authored.</summary>
    public string Name { get; set; } = "";

    /// <summary>
    /// The identity of the asset. It is the same in every game and on every machine; copies have one of their own.
    /// </summary>
    public Guid Guid { get; internal set; }

    /// <summary>
    /// A copy of the authored values with an identity of its own; references to other assets stay shared.
    /// </summary>
    public T CloneAs<T>(string? name = null)
        where T : ConfigAsset
    {
        var copy = (T)Cloner.CopyAuthored(this);
        copy.Name = name ?? Name;
        copy.Guid = Guid.NewGuid();
        copy.Load();
        return copy;
    }

    /// <summary>Ends the use of a copy. The game does it with its own assets when it ends.</summary>
    public void Unload()
    {
        if (!_isLoaded)
            return;
        _isLoaded = false;
        OnUnload();
    }

    public override string ToString() => $"{Name}({GetType().Name})";

    /// <summary>
    /// Called once, before the first use; all assets that it refers to are filled. Subscribe to events here.
    /// </summary>
    protected virtual void OnLoad() { }

    /// <summary>Called once, when the asset is no longer used.</summary>
    protected virtual void OnUnload() { }

    internal void Load()
    {
        _isLoaded = true;
        OnLoad();
    }
}
