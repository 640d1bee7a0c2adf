using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>The configuration assets of the running game.</summary>
public static class Assets
{
    private static readonly PerGame<Store> Current = new(static () => new Store());

    /// <summary>
    /// The body of an asset property. The object exists before it is filled, so assets may refer to each other in
    /// circles; OnLoad runs when the outermost one is filled.
    /// </summary>
    public static T Asset<T>(Action<T> fill, [CallerMemberName] string name = "")
        where T : ConfigAsset, new()
    {
        var store = Current.Value;
        if (store.ByFill.TryGetValue(fill, out var known))
            return (T)known;
        var asset = new T { Name = name, Guid = GuidOf(fill, name) };
        store.Fill(asset, fill);
        return asset;
    }

    /// <summary>The only asset of a type, or the first.</summary>
    public static T? Single<T>()
        where T : ConfigAsset => All<T>().FirstOrDefault();

    public static IEnumerable<T> All<T>()
        where T : ConfigAsset =>
        Registry
            .All.AllAssets.Where(entry => entry.Type.IsAssignableTo(typeof(T)))
            .Select(entry => (T)entry.ReadAsset());

    private static Guid GuidOf(Delegate fill, string name)
    {
        var content = fill.Method.DeclaringType!;
        content = content.DeclaringType ?? content;
        return new Guid(MD5.HashData(Encoding.UTF8.GetBytes($"{content.FullName}.{name}")));
    }

    private sealed class Store
    {
        public readonly Dictionary<Delegate, ConfigAsset> ByFill = [];
        private readonly List<ConfigAsset> _filled = [];
        private int _depth;

        public void Fill<T>(T asset, Action<T> fill)
            where T : ConfigAsset
        {
            ByFill.Add(fill, asset);
            _depth++;
            try
            {
                fill(asset);
            }
            finally
            {
                _depth--;
            }
            _filled.Add(asset);
            if (_depth == 0)
                LoadFilled();
        }

        private void LoadFilled()
        {
            ConfigAsset[] filled = [.. _filled];
            _filled.Clear();
            foreach (var asset in filled)
                asset.Load();
        }
    }
}
