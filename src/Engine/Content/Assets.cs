using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The configuration assets of the running game.</summary>
public static class Assets
{
    private static readonly PerGame<AssetStore> Store = new(static () => new AssetStore(Game.Current));

    /// <summary>
    /// The body of an asset property. The object exists before it is filled, so assets may refer to each other in
    /// circles; OnLoad runs when the outermost one is filled.
    /// </summary>
    public static T Asset<T>(Action<T> fill, [CallerMemberName] string name = "")
        where T : ConfigAsset, new() => Store.Value.Get(fill, name);

    /// <summary>An asset that only this run of the game knows, such as a random offer.</summary>
    public static T Create<T>(string name, Action<T>? fill = null)
        where T : ConfigAsset, new()
    {
        var asset = new T { Name = name, Guid = Guid.NewGuid() };
        fill?.Invoke(asset);
        asset.Load();
        return asset;
    }

    /// <summary>The only asset of a type, or the first.</summary>
    public static T? Single<T>()
        where T : ConfigAsset => All<T>().FirstOrDefault();

    /// <summary>All assets of a type, in the order of their names.</summary>
    public static IEnumerable<T> All<T>()
        where T : ConfigAsset =>
        Registry
            .All.AllAssets.Where(static entry => entry.Type.IsAssignableTo(typeof(T)))
            .Select(static entry => (T)entry.ReadAsset());

    /// <summary>An asset by its key, which is its name unless it has a <see cref="KeyAttribute"/>.</summary>
    public static T? Find<T>(string key)
        where T : ConfigAsset => Registry.Asset(key) as T;

    /// <summary>The asset with that identity, wherever it is declared.</summary>
    public static ConfigAsset? Find(Guid guid) => Store.Value.Find(guid) ?? Registry.All.FindAsset(guid)?.ReadAsset();

    /// <summary>
    /// The first asset whose class has that name. Give the namespace, too, if two share the short name.
    /// </summary>
    public static ConfigAsset? FindByType(string typeName) =>
        Registry
            .All.AllAssets.Find(entry => entry.Type.FullName == typeName || entry.Type.Name == typeName)
            ?.ReadAsset();
}
