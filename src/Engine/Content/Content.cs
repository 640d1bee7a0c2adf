/*
 * Finds game content by reflection and builds objects, scenes and configuration assets from it on
 * demand. Registered assemblies are scanned for marked classes at the first read of the registry,
 * which maps keys to template methods, asset properties and scene functions. A template is run to
 * make a tree, which is then placed under a parent or in the active scene. Reading an asset
 * property runs its fill function once and keeps the result in a store, so later reads share one
 * object. Assemblies must be registered before their keys are looked up.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>A template is a named static function that builds a tree. Two references are equal when they name the same function.</summary>
public delegate GameObject Template();

/// <summary>Marks a static class whose public members are found by the registry: methods GameObject() = templates, properties of ConfigAsset types = assets.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ContentAttribute : Attribute;

/// <summary>Another key than the member's name ("Configs/LayerConfig").</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
public sealed class KeyAttribute(string key) : Attribute
{
    public string Key => key;
}

/// <summary>This function's object is one of the roots of that scene. Everybody adds roots in their own file.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class InSceneAttribute(string scene, int order = 0) : Attribute
{
    public string Scene => scene;
    public int Order => order;
}

public static class Templates
{
    public static GameObject Spawn(
        this Template t,
        GameObject? parent = null,
        Vector3? at = null,
        Quaternion? turn = null
    )
    {
        var g = t();
        if (g.Name == "")
            g.Name = t.Key();
        return Place(g, parent, at, turn);
    }

    public static T Spawn<T>(this Template t, GameObject? parent = null, Vector3? at = null, Quaternion? turn = null)
        where T : class => Spawn(t, parent, at, turn).Need<T>();

    /// <summary>
    /// Both at and turn are given in world space and converted to the parent's space. The pose is
    /// set before the object is added, so whatever Add triggers already meets it in its final
    /// place.
    /// </summary>
    internal static GameObject Place(GameObject g, GameObject? parent, Vector3? at, Quaternion? turn)
    {
        if (at is { } p)
            g.Transform.LocalPosition = parent == null ? p : parent.Transform.ToLocalPoint(p);
        // The conjugate of a unit quaternion is its inverse, so this removes the parent's
        // rotation: with the parent and r both turned 90 degrees about Y, the local rotation is
        // none.
        if (turn is { } r)
            g.Transform.LocalRotation = parent == null ? r : Quaternion.Conjugate(parent.Transform.Rotation) * r;
        if (parent != null)
            parent.Add(g);
        else
            Game.Current.Scenes.Active.Add(g);
        return g;
    }

    public static string Key(this Template t) => Registry.KeyOf(t.Method);
}

public sealed class Registry
{
    public sealed record Entry(string Key, string FullKey, MemberInfo Member, Type Type);

    /// <summary>
    /// Null as a value marks a short key that several members share; a lookup then gives the same
    /// result as for an unknown key.
    /// </summary>
    readonly Dictionary<string, Entry?> _templates = [],
        _assets = [];
    readonly Dictionary<string, List<(int, string, MethodInfo)>> _scenes = [];
    public readonly List<Entry> AllTemplates = [],
        AllAssets = [];
    public readonly List<string> Faults = [];
    static Registry? _only;
    static readonly List<Assembly> Assemblies = [];

    public static void Use(params Assembly[] a)
    {
        foreach (var x in a)
            if (!Assemblies.Contains(x))
            {
                Assemblies.Add(x);
                // Drops the finished scan, so the next read of All scans every assembly again. A
                // Registry that somebody still holds doesn't gain the new content.
                _only = null;
            }
    }

    public static Registry All => _only ??= new Registry();

    Registry()
    {
        // Sorting by full name makes the order of classes independent of the order in which
        // assemblies were registered; Assets.Single relies on it when several classes declare a
        // match.
        foreach (
            var type in Assemblies
                .SelectMany(a => a.GetTypes())
                .Where(t => t.IsDefined(typeof(ContentAttribute), false))
                .OrderBy(t => t.FullName, StringComparer.Ordinal)
        )
        {
            foreach (var m in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly))
            {
                // Property getters and operators are methods too and would otherwise be examined
                // here.
                if (m.IsSpecialName)
                    continue;
                if (m.ReturnType == typeof(GameObject) && m.GetParameters().Length == 0)
                    Put(_templates, AllTemplates, m, typeof(GameObject));
                foreach (var s in m.GetCustomAttributes<InSceneAttribute>())
                {
                    if (!_scenes.TryGetValue(s.Scene, out var l))
                        _scenes.Add(s.Scene, l = []);
                    l.Add((s.Order, type.FullName + "." + m.Name, m));
                }
            }
            foreach (var p in type.GetProperties(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly))
                if (p.PropertyType.IsAssignableTo(typeof(ConfigAsset)))
                    Put(_assets, AllAssets, p, p.PropertyType);
        }
        // Tuples compare by order number first, then by full function name, so equal numbers still
        // give a fixed order.
        foreach (var l in _scenes.Values)
            l.Sort();
    }

    /// <summary>
    /// With A.Sword and B.Sword, "Sword" first leads to A's entry and turns null when B's arrives,
    /// while both full keys keep working. A third Sword finds the null, which also differs from its
    /// entry, and the key stays null. A clash is reported as a fault when the later member has an
    /// authored key; shared plain names are allowed.
    /// </summary>
    void Put(Dictionary<string, Entry?> map, List<Entry> all, MemberInfo m, Type t)
    {
        var e = new Entry(KeyOf(m), m.DeclaringType!.Name + "." + m.Name, m, t);
        all.Add(e);
        map[e.FullKey] = e;
        if (map.TryGetValue(e.Key, out var other) && other != e)
        {
            if (m.IsDefined(typeof(KeyAttribute)))
                Faults.Add($"key '{e.Key}' twice: {other?.FullKey} and {e.FullKey}");
            map[e.Key] = null;
        } // the short name is ambiguous: only Class.Name finds it
        else
            map[e.Key] = e;
    }

    public static string KeyOf(MemberInfo m)
    {
        // Lambdas and local functions have '<' in their method names, which a declared C# name
        // cannot contain.
        if (m.Name.Contains('<'))
            throw new InvalidOperationException(
                "A template must be a named static function, not a lambda: it needs a name and one identity."
            );
        return m.GetCustomAttribute<KeyAttribute>()?.Key ?? m.Name;
    }

    public static Template Template(string key) =>
        All._templates.GetValueOrDefault(key) is { } e
            ? ((MethodInfo)e.Member).CreateDelegate<Template>()
            : throw new KeyNotFoundException($"No template (or more than one) '{key}'.");

    /// <summary>All roots are built first, then the wiring functions of the scene (static void F(SceneParts all)) set references between them; only then does anything run.</summary>
    public static IEnumerable<GameObject> BuildScene(string key)
    {
        if (!All._scenes.TryGetValue(key, out var l))
            throw new KeyNotFoundException($"No scene '{key}'.");
        // ToArray runs each function once, here. A lazy query would build new objects at every
        // enumeration, and the wiring would set references on others than those returned. Roots
        // are not named after their key as in Spawn.
        var roots = l.Where(x => x.Item3.ReturnType == typeof(GameObject))
            .Select(x => x.Item3.CreateDelegate<Template>()())
            .ToArray();
        var parts = new SceneParts(roots);
        foreach (var x in l)
            if (x.Item3.ReturnType == typeof(void))
                x.Item3.CreateDelegate<Action<SceneParts>>()(parts);
        return roots;
    }

    public static ConfigAsset? Asset(string key) =>
        All._assets.GetValueOrDefault(key) is { } e ? (ConfigAsset)((PropertyInfo)e.Member).GetValue(null)! : null;
}

/// <summary>A configuration asset: shared by reference inside one game, made anew for the next game.</summary>
public abstract class ConfigAsset
{
    public string Name { get; set; } = "";
    public Guid Guid { get; internal set; }

    protected virtual void OnLoad() { }

    internal void Load() => OnLoad();

    protected virtual void OnUnload() { }

    /// <summary>A copy of the values; references to other assets stay shared.</summary>
    public T CloneAs<T>(string? name = null)
        where T : ConfigAsset
    {
        var c = (T)Cloner.CopyPlain(this);
        c.Name = name ?? Name;
        // The copy gets its name and identity before Load, so OnLoad can rely on both.
        c.Guid = Guid.NewGuid();
        c.Load();
        return c;
    }
}

public static class Assets
{
    sealed class Store
    {
        public readonly Dictionary<Delegate, ConfigAsset> ByFill = [];
        public readonly List<ConfigAsset> Fresh = [];
        public int Depth;
    }

    static readonly PerGame<Store> Current = new(() => new());

    /// <summary>The body of an asset property. The object exists before it is filled, so assets may refer to each other in circles; OnLoad runs when the outermost fill is done.</summary>
    public static T Asset<T>(Action<T> fill, [CallerMemberName] string name = "")
        where T : ConfigAsset, new()
    {
        var store = Current.Value;
        // Delegates are equal when method and target are, so a lambda that captures nothing finds
        // its asset again at each read.
        if (store.ByFill.TryGetValue(fill, out var known))
            return (T)known;
        // The fill must be a lambda: its method sits in a hidden class nested in the content
        // class, hence two steps outward. An MD5 hash has the 16 bytes that a Guid needs.
        var a = new T
        {
            Name = name,
            Guid = new Guid(
                MD5.HashData(Encoding.UTF8.GetBytes(fill.Method.DeclaringType!.DeclaringType!.FullName + "." + name))
            ),
        };
        // Stored before it is filled, so that a circle ends: if A's fill reads B and B's reads A,
        // B receives the unfinished A instead of starting it again.
        store.ByFill.Add(fill, a);
        store.Depth++;
        try
        {
            fill(a);
        }
        finally
        {
            // Must run even when a fill throws; otherwise Depth would not get back to 0 and no
            // later asset would be loaded.
            store.Depth--;
        }
        store.Fresh.Add(a);
        if (store.Depth == 0)
        {
            // OnLoad may read further assets, which at Depth 0 come through here themselves and
            // change Fresh; hence the copy. For A that reads B, Fresh is B, A, so B is loaded
            // first.
            var fresh = store.Fresh.ToArray();
            store.Fresh.Clear();
            foreach (var f in fresh)
                f.Load();
        }
        return a;
    }

    public static T? Single<T>()
        where T : ConfigAsset => All<T>().FirstOrDefault();

    /// <summary>
    /// Compares the declared type of the property, not that of the object. Evaluation is lazy:
    /// assets are made as the sequence is read, so Single makes just the first match and what it
    /// refers to.
    /// </summary>
    public static IEnumerable<T> All<T>()
        where T : ConfigAsset =>
        Registry
            .All.AllAssets.Where(e => e.Type.IsAssignableTo(typeof(T)))
            .Select(e => (T)((PropertyInfo)e.Member).GetValue(null)!);
}

public static class Building
{
    /// <summary>Names a part inside an initializer, for the references of later parts.</summary>
    public static T As<T>(this T part, out T name)
        where T : class => name = part;
}

public sealed class SceneParts(GameObject[] roots)
{
    public T Get<T>()
        where T : class =>
        roots.Select(r => r.GetInChildren<T>(true)).FirstOrDefault(t => t != null)
        ?? throw new InvalidOperationException($"The scene has no {typeof(T).Name}.");

    /// <summary>
    /// "Hud/Bar/Fill" takes the root called Hud and asks it for "Bar/Fill"; a path without a slash
    /// means the root itself. With two roots of one name, the first is used.
    /// </summary>
    public GameObject Get(string path)
    {
        int i = path.IndexOf('/');
        var r = roots.FirstOrDefault(r => r.Name == (i < 0 ? path : path[..i]));
        return (i < 0 ? r : r?.Find(path[(i + 1)..]))
            ?? throw new InvalidOperationException($"The scene has no '{path}'.");
    }
}
