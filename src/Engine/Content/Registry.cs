using System.Reflection;

namespace Engine;

/// <summary>
/// All content of the program by key. It finds classes marked <see cref="ContentAttribute"/>, so there is no common
/// list to keep up to date.
/// </summary>
public sealed class Registry
{
    private const BindingFlags PublicStatic = BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly;

    private static readonly Lock Changing = new();

    [ProcessWide("the program's content is the same for all games")]
    private static Assembly[] _assemblies = [];

    [ProcessWide("made of the assemblies")]
    private static Registry? _all;

    public readonly List<Entry> AllTemplates = [];
    public readonly List<Entry> AllAssets = [];

    /// <summary>What is wrong with the content as a whole, such as a key that is used twice.</summary>
    public readonly List<string> Faults = [];

    // A short key that several members share is null here: only their full keys find them.
    private readonly Dictionary<string, Entry?> _templates = [];
    private readonly Dictionary<string, Entry?> _assets = [];
    private readonly Dictionary<string, List<SceneFunction>> _scenes = [];
    private readonly Dictionary<string, PropertyInfo> _icons = new(StringComparer.OrdinalIgnoreCase);
    private readonly Type[] _startHooks;

    private Registry(Assembly[] assemblies)
    {
        Type[] types =
        [
            .. assemblies
                .SelectMany(assembly => assembly.GetTypes())
                .OrderBy(type => type.FullName, StringComparer.Ordinal),
        ];
        foreach (var type in types.Where(type => type.IsDefined(typeof(ContentAttribute), false)))
            AddContentOf(type);
        _startHooks =
        [
            .. types
                .Where(type => type.IsSubclassOf(typeof(StartHook)) && !type.IsAbstract)
                .OrderBy(type => type.GetCustomAttribute<OrderAttribute>()?.Value ?? 0),
        ];
        foreach (var functions in _scenes.Values)
            functions.Sort();
    }

    public static Registry All
    {
        get
        {
            lock (Changing)
                return _all ??= new Registry(_assemblies);
        }
    }

    public IEnumerable<string> AllScenes => _scenes.Keys;

    public IEnumerable<Sprite> AllIcons => _icons.Values.Select(ReadIcon);

    /// <summary>Adds the content of assemblies; one that is known already changes nothing.</summary>
    public static void Use(params Assembly[] assemblies)
    {
        lock (Changing)
        {
            Assembly[] together = [.. _assemblies.Union(assemblies)];
            if (together.Length == _assemblies.Length)
                return;
            _assemblies = together;
            _all = null;
        }
    }

    /// <summary>A file that is packed into a content assembly.</summary>
    /// <returns>Null when there is none.</returns>
    public static string? ReadPackedText(string path)
    {
        using var stream = OpenPacked(path);
        return stream == null ? null : new StreamReader(stream).ReadToEnd();
    }

    /// <inheritdoc cref="ReadPackedText"/>
    public static Stream? OpenPacked(string path) =>
        _assemblies
            .Select(assembly => assembly.GetManifestResourceStream(path))
            .FirstOrDefault(static one => one != null);

    /// <summary>All files that are packed under a folder.</summary>
    public static IEnumerable<string> ReadPackedTexts(string folder) =>
        from assembly in _assemblies
        from path in assembly.GetManifestResourceNames()
        where path.StartsWith(folder, StringComparison.Ordinal)
        select ReadPackedText(path)!;

    public static string KeyOf(MemberInfo member)
    {
        if (member.Name.Contains('<'))
            throw new InvalidOperationException(
                "A template must be a named static function, not a lambda: it needs a name and one identity."
            );
        return member.GetCustomAttribute<KeyAttribute>()?.Key ?? member.Name;
    }

    /// <param name="key">The function's name or its <see cref="KeyAttribute"/>, or "Class.Function".</param>
    public static Template Template(string key) =>
        All._templates.GetValueOrDefault(key) is { } entry
            ? ((MethodInfo)entry.Member).CreateDelegate<Template>()
            : throw new KeyNotFoundException($"No template (or more than one) '{key}'.");

    internal static bool IsKeyOf(string key, Template template) =>
        All._templates.GetValueOrDefault(key)?.Member == template.Method;

    /// <returns>Null when there is none.</returns>
    public static ConfigAsset? Asset(string key) => All._assets.GetValueOrDefault(key)?.ReadAsset();

    /// <summary>The sprite called Icon in a content class.</summary>
    /// <param name="name">The name of the class, in any case.</param>
    /// <returns>Null when there is none.</returns>
    public static Sprite? Icon(string name) =>
        All._icons.GetValueOrDefault(name) is { } property ? ReadIcon(property) : null;

    /// <summary>Builds all roots, then joins them. Nothing runs before they are added to a scene.</summary>
    public static IReadOnlyList<GameObject> BuildScene(string key)
    {
        var roots = new List<GameObject>();
        foreach (float _ in BuildScene(key, roots)) { }
        return roots;
    }

    /// <summary>Builds a scene a root at a time. A broken one is reported and a stand-in takes its place.</summary>
    /// <returns>The progress from 0 to 1 after each root.</returns>
    internal static IEnumerable<float> BuildScene(string key, List<GameObject> roots)
    {
        if (!All._scenes.TryGetValue(key, out var functions))
            throw new KeyNotFoundException($"No scene '{key}'.");
        for (int i = 0; i < functions.Count; i++)
            foreach (var root in functions[i].Build())
            {
                roots.Add(root);
                yield return (float)i / functions.Count;
            }
        var parts = new SceneParts(roots);
        foreach (var function in functions)
            function.Join(parts);
    }

    internal StartHook[] CreateStartHooks() =>
        [.. _startHooks.Select(type => (StartHook)Activator.CreateInstance(type)!)];

    internal Entry? FindAsset(Guid guid) =>
        AllAssets.Find(entry => AssetStore.GuidOf(entry.Member.DeclaringType!, entry.Member.Name) == guid);

    private static Sprite ReadIcon(PropertyInfo property) => (Sprite)property.GetValue(null)!;

    private void AddContentOf(Type type)
    {
        foreach (var method in type.GetMethods(PublicStatic).Where(method => !method.IsSpecialName))
        {
            if (method.ReturnType == typeof(GameObject) && method.GetParameters().Length == 0)
                Add(new Entry(method, typeof(GameObject)), _templates, AllTemplates);
            foreach (var place in method.GetCustomAttributes<InSceneAttribute>())
                AddToScene(place, method);
        }
        foreach (var property in type.GetProperties(PublicStatic))
            if (property.PropertyType.IsAssignableTo(typeof(ConfigAsset)))
                Add(new Entry(property, property.PropertyType), _assets, AllAssets);
            else if (property.Name == "Icon" && property.PropertyType == typeof(Sprite))
                if (!_icons.TryAdd(type.Name, property))
                    Faults.Add($"icon '{type.Name}' twice, also in {type.FullName}");
    }

    private void AddToScene(InSceneAttribute place, MethodInfo method)
    {
        if (!_scenes.TryGetValue(place.Scene, out var functions))
            _scenes.Add(place.Scene, functions = []);
        functions.Add(new SceneFunction(place.Order, method));
    }

    private void Add(Entry entry, Dictionary<string, Entry?> byKey, List<Entry> all)
    {
        all.Add(entry);
        byKey[entry.FullKey] = entry;
        if (!byKey.TryGetValue(entry.Key, out var other) || other == entry)
        {
            byKey[entry.Key] = entry;
            return;
        }
        if (entry.Member.IsDefined(typeof(KeyAttribute)))
            Faults.Add($"key '{entry.Key}' twice: {other?.FullKey} and {entry.FullKey}");
        byKey[entry.Key] = null;
    }

    /// <summary>A template or an asset.</summary>
    public sealed record Entry(MemberInfo Member, Type Type)
    {
        public string Key { get; } = KeyOf(Member);
        public string FullKey { get; } = $"{Member.DeclaringType!.Name}.{Member.Name}";

        internal ConfigAsset ReadAsset() => (ConfigAsset)((PropertyInfo)Member).GetValue(null)!;
    }
}
