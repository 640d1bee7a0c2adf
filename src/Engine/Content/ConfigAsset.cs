namespace Engine;

/// <summary>A configuration asset: shared by reference inside one game, made anew for the next game.</summary>
public abstract class ConfigAsset
{
    /// <summary>The name of the member that declares it, unless another is authored.</summary>
    public string Name { get; set; } = "";

    /// <summary>The same in every game and on every machine.</summary>
    public Guid Guid { get; internal set; }

    /// <summary>A copy of the values with an identity of its own; references to other assets stay shared.</summary>
    public T CloneAs<T>(string? name = null)
        where T : ConfigAsset
    {
        var copy = (T)Cloner.CopyPlain(this);
        copy.Name = name ?? Name;
        copy.Guid = Guid.NewGuid();
        copy.Load();
        return copy;
    }

    /// <summary>Once, before the first use; all assets that it refers to are filled.</summary>
    protected virtual void OnLoad() { }

    protected virtual void OnUnload() { }

    internal void Load() => OnLoad();

    internal void Unload() => OnUnload();
}
