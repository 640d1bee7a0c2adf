using System.Runtime.CompilerServices;

namespace Orlith;

/// <summary>The configuration document. It gives out typed settings objects and keeps them up to date.</summary>
public sealed class Config : PropertyTree
{
    // The settings that are in use. When no code uses them any more, the next request reads them anew.
    private readonly ConditionalWeakTable<PropertyTree, WeakReference<object>> _read = [];

    public Config() { }

    public Config(PropertyTree document)
        : base(document) { }

    /// <summary>
    /// The settings under a key, one object for all callers. Values that the document lacks have their default.
    /// </summary>
    public T GetConfigNode<T>(string key)
        where T : class, new() => (T)GetConfigNode(typeof(T), key);

    /// <inheritdoc cref="GetConfigNode{T}(string)"/>
    public object GetConfigNode(Type type, string key)
    {
        var tree = Find(key);
        if (_read.TryGetValue(tree, out var known) && known.TryGetTarget(out var live))
        {
            if (type.IsInstanceOfType(live))
                return live;
            Log.ErrorFormat(
                "Requested property tree as type '{0}' is incompatible with instance cache (type '{1}'). This error might be caused because an incorrect type or property tree key was selected for getting a deserialized property tree from Config.",
                type,
                live.GetType()
            );
        }
        return Read(type, key, tree);
    }

    /// <summary>The settings of a class that knows its own key.</summary>
    public T GetConfigNode<T>()
        where T : ConfigNode, new() => GetConfigNode<T>(new T().Key);

    public override void Update(PropertyTree patch)
    {
        base.Update(patch);
        foreach (var (name, changes) in patch.PropertyTrees)
        {
            if (
                PropertyTrees.TryGetValue(name, out var tree)
                && _read.TryGetValue(tree, out var known)
                && known.TryGetTarget(out var live)
            )
                ConfigPusher.Push(live, changes);
        }
    }

    /// <summary>
    /// Replaces the whole content by another document: what that one lacks is gone. Settings in use are read anew where
    /// they differ.
    /// </summary>
    public void Become(PropertyTree document)
    {
        var read = _read
            .Select(static pair => (pair.Key, pair.Value, Json.GetJsonFromPropertyTree(pair.Key)))
            .ToArray();
        KeepOnly(document);
        base.Update(document);
        foreach (var (tree, known, before) in read)
        {
            if (known.TryGetTarget(out var live) && Json.GetJsonFromPropertyTree(tree) != before)
                Renew(live, tree);
        }
    }

    /// <summary>Forgets the settings that were read, so that the next requests read them anew.</summary>
    public void ClearWeakReferences() => _read.Clear();

    /// <summary>
    /// The part of the document with that key. If it lacks one, it gets an empty part, so that changes reach those
    /// settings too.
    /// </summary>
    private PropertyTree Find(string key)
    {
        if (ContainsPropertyTreeKey(key))
            return GetPropertyTree(key)!;

        Log.InfoFormat("Could not find property tree data under {0}. Defaulting values!", key);
        RemoveProperty(key);
        return AddPropertyTree(key, new PropertyTree())!;
    }

    private object Read(Type type, string key, PropertyTree tree)
    {
        object? settings = null;
        try
        {
            settings = Deserialize(type, tree);
        }
        catch (Exception error)
        {
            Log.ErrorFormat(
                "Error while deserializing config for key {0}:\n{1}\n{2}\n{3}. Defaulting values",
                key,
                error.GetType().Name,
                error.Message,
                error.StackTrace
            );
        }
        settings ??= Activator.CreateInstance(type)!;
        (settings as ConfigNode)?.Validate();
        _read.AddOrUpdate(tree, new WeakReference<object>(settings));
        return settings;
    }

    private static void Renew(object settings, PropertyTree tree)
    {
        if (settings is ConfigNode { WantsExternalUpdates: false })
            return;

        var fresh = Deserialize(settings.GetType(), tree)!;
        foreach (var member in JsonMember.Of(settings.GetType()))
            member.Set(settings, member.Get(fresh));
        (settings as ConfigNode)?.RaiseUpdatedExternally();
    }

    private static object? Deserialize(Type type, PropertyTree tree) =>
        new JsonDeserializer(StringNullTreatment.Default, nullKeepsDefault: true).Read(type, tree);
}
