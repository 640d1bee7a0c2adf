using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Public state that is not authored: not copied by Clone, not read from data.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class RuntimeAttribute : Attribute;

/// <summary>Marks a property with code of its own as authored (its setter must be harmless before the component is created).</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>Authored members = public fields, public get/set auto-properties, and properties marked [Authored]. Clone, data files and the inspector all use this one list.</summary>
public sealed class Authored
{
    static readonly ConcurrentDictionary<Type, Authored[]> All = new();
    public required string Name;
    public required Type Type;
    public required Func<object, object?> Get;
    public required Action<object, object?> Set;

    public static Authored[] Of(Type t) =>
        All.GetOrAdd(
            t,
            static t =>
            {
                var l = new List<Authored>();
                for (var b = t; b != null && b != typeof(object); b = b.BaseType)
                {
                    int n = 0;
                    foreach (
                        var f in b.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
                    )
                        if (!f.IsInitOnly && !f.IsDefined(typeof(RuntimeAttribute)))
                            l.Insert(
                                n++,
                                new Authored
                                {
                                    Name = f.Name,
                                    Type = f.FieldType,
                                    Get = f.GetValue,
                                    Set = f.SetValue,
                                }
                            );
                    foreach (
                        var p in b.GetProperties(
                            BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly
                        )
                    )
                        if (
                            p.GetSetMethod() != null
                            && p.GetGetMethod() != null
                            && !p.IsDefined(typeof(RuntimeAttribute))
                            && (
                                p.IsDefined(typeof(AuthoredAttribute))
                                || b.GetField(
                                    $"<{p.Name}>k__BackingField",
                                    BindingFlags.NonPublic | BindingFlags.Instance
                                ) != null
                            )
                            && !l.Exists(a => a.Name == p.Name)
                        )
                            l.Insert(
                                n++,
                                new Authored
                                {
                                    Name = p.Name,
                                    Type = p.PropertyType,
                                    Get = p.GetValue,
                                    Set = p.SetValue,
                                }
                            );
                }
                return [.. l];
            }
        );
}

/// <summary>Copies a live tree: authored members only, references inside the tree lead to the copies, event lists included. The copy starts its own life.</summary>
public static class Cloner
{
    public static GameObject Clone(this GameObject original, GameObject? parent = null, Vector3? at = null)
    {
        var map = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var copy = Shell(original, map);
        foreach (var (from, to) in map.ToArray())
            if (from is Component c)
                foreach (var m in Authored.Of(c.GetType()))
                    m.Set(to, Copy(m.Get(from), map));
        Templates.Place(copy, parent, at, null);
        return copy;
    }

    public static T Clone<T>(this T original, GameObject? parent = null)
        where T : Component
    {
        var g = original.GameObject;
        int i = g.Parts.IndexOf(original);
        return (T)Clone(g, parent).Parts[i];
    }

    static GameObject Shell(GameObject o, Dictionary<object, object> map)
    {
        var g = new GameObject(
            o.Name,
            o.Transform.LocalPosition,
            default,
            o.Transform.LocalScale,
            o.Layer,
            o.Tag,
            o.Active
        );
        g.Transform.LocalRotation = o.Transform.LocalRotation;
        map[o] = g;
        map[o.Transform] = g.Transform;
        foreach (var c in o.Parts)
            map[c] = g.Add((Component)Activator.CreateInstance(c.GetType())!);
        foreach (var child in o)
            g.Add(Shell(child, map));
        return g;
    }

    internal static object CopyPlain(object o)
    {
        var map = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        return Fields(o, map);
    }

    static object? Copy(object? v, Dictionary<object, object> map)
    {
        if (v == null)
            return null;
        var t = v.GetType();
        if (t.IsPrimitive || t.IsEnum || v is string or Type or ConfigAsset or ISharedData)
            return v;
        if (map.TryGetValue(v, out var known))
            return known;
        if (v is Component or GameObject or Transform)
            return v; // outside the tree: shared
        if (v is Delegate d)
            return d.Target == null || !Moves(d.Target, map)
                ? d
                : Delegate.CreateDelegate(t, Copy(d.Target, map)!, d.Method);
        if (t.IsValueType)
            return HasReferences(t) ? Fields(v, map) : v;
        if (v is Array a)
        {
            var n = (Array)a.Clone();
            map[v] = n;
            if (!Flat(t.GetElementType()!))
                for (int i = 0; i < n.Length; i++)
                    n.SetValue(Copy(n.GetValue(i), map), i);
            return n;
        }
        if (v is IDictionary dict)
        {
            var n = (IDictionary)Activator.CreateInstance(t)!;
            map[v] = n;
            foreach (DictionaryEntry e in dict)
                n.Add(Copy(e.Key, map)!, Copy(e.Value, map));
            return n;
        }
        return Fields(v, map);
    }

    /// <summary>A closure is copied only when it holds something of the tree.</summary>
    static bool Moves(object target, Dictionary<object, object> map) =>
        map.ContainsKey(target)
        || target.GetType().IsDefined(typeof(CompilerGeneratedAttribute)) && AllFields(target.GetType()).Length > 0;

    static object Fields(object o, Dictionary<object, object> map)
    {
        var n = CloneMethod(o);
        if (!o.GetType().IsValueType)
            map[o] = n;
        foreach (var f in AllFields(o.GetType()))
            if (!Flat(f.FieldType))
                f.SetValue(n, Copy(f.GetValue(o), map));
        return n;
    }

    static readonly Func<object, object> CloneMethod = typeof(object)
        .GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!
        .CreateDelegate<Func<object, object>>();
    static readonly ConcurrentDictionary<Type, FieldInfo[]> FieldsOf = new();

    static FieldInfo[] AllFields(Type t) =>
        FieldsOf.GetOrAdd(
            t,
            static t =>
            {
                var l = new List<FieldInfo>();
                for (var b = t; b != null && b != typeof(object); b = b.BaseType)
                    l.AddRange(
                        b.GetFields(
                            BindingFlags.Instance
                                | BindingFlags.Public
                                | BindingFlags.NonPublic
                                | BindingFlags.DeclaredOnly
                        )
                    );
                return [.. l];
            }
        );

    static bool Flat(Type t) => t.IsPrimitive || t.IsEnum || t == typeof(string) || t.IsValueType && !HasReferences(t);

    static bool HasReferences(Type t) =>
        !t.IsPrimitive
        && !t.IsEnum
        && t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Any(f => f.FieldType != t && (!f.FieldType.IsValueType || HasReferences(f.FieldType)));
}
