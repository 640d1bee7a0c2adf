namespace Velmora;

/// <summary>Settings that know the assets of a class by their ids.</summary>
public abstract class ConfigAssetCollection<T, TItem> : ConfigAssetSingleton<T>
    where T : ConfigAssetCollection<T, TItem>, new()
    where TItem : ConfigAssetWithId
{
    private IReadOnlyList<TItem>? _list;
    private Dictionary<string, TItem>? _byId;

    /// <summary>
    /// The assets that content has chosen, or otherwise all declared ones, so that a new one needs no line here.
    /// </summary>
    [Authored]
    public IReadOnlyList<TItem> List
    {
        get => _list ??= [.. Assets.All<TItem>()];
        set
        {
            _list = value;
            _byId = null;
        }
    }

    /// <summary>The asset for unknown ids.</summary>
    public TItem? Default { get; set; }

    /// <returns>The first with that id, or else <see cref="Default"/>.</returns>
    public TItem? GetConfig(string id) => (_byId ??= Index()).GetValueOrDefault(id, Default!);

    private Dictionary<string, TItem> Index()
    {
        var byId = new Dictionary<string, TItem>();
        foreach (var item in List)
            byId.TryAdd(item.Id, item);
        return byId;
    }
}
