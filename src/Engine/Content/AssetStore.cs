using System.Reflection;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>The assets that one game has made so far.</summary>
internal sealed class AssetStore
{
    /// <summary>The assets by the name of the declaring member, which several classes may share.</summary>
    private readonly Dictionary<string, List<Entry>> _byName = [];
    private readonly List<ConfigAsset> _loaded = [];
    private readonly List<ConfigAsset> _filled = [];
    private int _depth;

    public AssetStore(Game game) => game.Ended += UnloadAll;

    /// <summary>
    /// The identity of a member's asset. It is the same on every machine and in every version that has the member.
    /// </summary>
    public static Guid GuidOf(Type content, string member) =>
        new(MD5.HashData(Encoding.UTF8.GetBytes($"{content.FullName}.{member}")));

    public T Get<T>(Action<T> fill, string name)
        where T : ConfigAsset, new()
    {
        if (!_byName.TryGetValue(name, out var namesakes))
            _byName.Add(name, namesakes = []);
        if (Find(namesakes, fill) is { } known)
            return (T)known;

        var asset = new T { Name = name, Guid = GuidOf(ContentOf(fill.Method), name) };
        namesakes.Add(new(fill, fill.Method, asset));
        Fill(asset, fill);
        return asset;
    }

    /// <summary>Also finds assets that are made with a number, such as the effects of a skill's levels.</summary>
    public ConfigAsset? Find(Guid guid) => _loaded.Find(asset => asset.Guid == guid);

    private static ConfigAsset? Find(List<Entry> namesakes, Delegate fill)
    {
        foreach (var entry in namesakes)
        {
            if (entry.Fill.Equals(fill))
                return entry.Asset;
        }
        // A lambda that captures something is a new one at every read of its property. To ask for its method is slower.
        foreach (var entry in namesakes)
        {
            if (entry.Method == fill.Method)
                return entry.Asset;
        }
        return null;
    }

    private static Type ContentOf(MethodInfo fill)
    {
        var type = fill.DeclaringType!;
        while (type.IsDefined(typeof(CompilerGeneratedAttribute), false) && type.DeclaringType is { } outer)
            type = outer;
        return type;
    }

    private void Fill<T>(T asset, Action<T> fill)
        where T : ConfigAsset
    {
        _depth++;
        try
        {
            fill(asset);
            _filled.Add(asset);
        }
        catch
        {
            // The next reader shall meet the error too, not half an asset.
            _byName[asset.Name].RemoveAll(entry => entry.Asset == asset);
            throw;
        }
        finally
        {
            _depth--;
        }
        if (_depth == 0)
            LoadFilled();
    }

    private void LoadFilled()
    {
        ConfigAsset[] filled = [.. _filled];
        _filled.Clear();
        _loaded.AddRange(filled);
        foreach (var asset in filled)
            asset.Load();
    }

    private void UnloadAll()
    {
        for (int i = _loaded.Count - 1; i >= 0; i--)
            _loaded[i].Unload();
        _loaded.Clear();
    }

    private readonly record struct Entry(Delegate Fill, MethodInfo Method, ConfigAsset Asset);
}
