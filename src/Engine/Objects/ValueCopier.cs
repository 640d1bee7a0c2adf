/*
 * Deep-copies a graph of values through a map from originals to their copies. Replace fills that
 * map with pairs made elsewhere, and must do so before Copy meets those originals. Copy consults
 * the map first, then picks a helper by the kind of value, and the helpers call Copy again for
 * what they hold. What reflection finds out about a type is cached for the whole process, while
 * the map belongs to one instance.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Copies authored values: lists, records, delegates and closures, each once, with replaced references.
/// </summary>
internal sealed class ValueCopier
{
    private const BindingFlags AllOwn =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, FieldInfo[]> KnownFields = new();
    private static readonly ConcurrentDictionary<Type, bool> KnownPlain = new();

    private static readonly Func<object, object> ShallowCopy = typeof(object)
        .GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!
        .CreateDelegate<Func<object, object>>();

    /// <summary>
    /// Compared by reference, so two equal records stay two objects in the copy.
    /// </summary>
    private readonly Dictionary<object, object> _copies = new(ReferenceEqualityComparer.Instance);

    public void Replace(object original, object copy) => _copies[original] = copy;

    public object? Copy(object? value)
    {
        if (value == null || IsShared(value))
            return value;
        // Must come before the switch: a component with a replacement is exchanged here, and only
        // one without reaches the arm that keeps it.
        if (_copies.TryGetValue(value, out var copy))
            return copy;
        return value switch
        {
            Component or GameObject or Transform or Rect => value, // outside the tree
            Delegate call => CopyCall(call),
            Array array => CopyArray(array),
            IDictionary dictionary => CopyDictionary(dictionary),
            _ => CopyFields(value),
        };
    }

    private object CopyFields(object original)
    {
        var copy = ShallowCopy(original);
        // Entered before the fields are followed, so a cycle ends: in A -> B -> A the second A
        // finds its copy. A boxed struct has no identity worth keeping.
        if (copy is not ValueType)
            _copies[original] = copy;
        foreach (var field in FieldsOf(copy.GetType()))
            if (!IsPlain(field.FieldType))
                field.SetValue(copy, Copy(field.GetValue(original)));
        return copy;
    }

    private static bool IsShared(object value) =>
        value is string or Type or ConfigAsset or ISharedData or Task or CancellationToken || IsPlain(value.GetType());

    private Delegate CopyCall(Delegate call)
    {
        // The target of a combined delegate is that of its last call only, so each call is copied
        // alone and joined again in order.
        if (!call.HasSingleTarget)
            return Delegate.Combine([.. call.GetInvocationList().Select(CopyCall)])!;
        // With door replaced, door.Open is bound to the new door. Static methods and targets
        // outside the tree keep the same delegate.
        return call.Target != null && BelongsToTree(call.Target)
            ? Delegate.CreateDelegate(call.GetType(), Copy(call.Target)!, call.Method)
            : call;
    }

    // A closure may hold parts of the tree in its variables.
    private bool BelongsToTree(object target) =>
        _copies.ContainsKey(target)
        || target is Delegate
        || target.GetType().IsDefined(typeof(CompilerGeneratedAttribute)) && FieldsOf(target.GetType()).Length > 0;

    private Array CopyArray(Array original)
    {
        var copy = (Array)original.Clone();
        _copies[original] = copy;
        // The clone already holds plain elements in full. The loop below uses a single index, so
        // arrays of several dimensions keep their cloned elements.
        if (IsPlain(copy.GetType().GetElementType()!) || copy.Rank > 1)
            return copy;
        for (int i = 0; i < copy.Length; i++)
            copy.SetValue(Copy(copy.GetValue(i)), i);
        return copy;
    }

    // Copied key by key: keys of the tree have other hashes than their copies.
    private object CopyDictionary(IDictionary original)
    {
        var copy = (IDictionary)Activator.CreateInstance(original.GetType())!;
        _copies[original] = copy;
        foreach (DictionaryEntry entry in original)
            copy.Add(Copy(entry.Key)!, Copy(entry.Value));
        return copy;
    }

    private static FieldInfo[] FieldsOf(Type type) => KnownFields.GetOrAdd(type, static type => FindFields(type));

    /// <summary>
    /// Private fields of a base class are not reported for the derived type, so each level is asked
    /// for its own.
    /// </summary>
    private static FieldInfo[] FindFields(Type type)
    {
        var fields = new List<FieldInfo>();
        for (var level = type; level != null && level != typeof(object); level = level.BaseType)
            fields.AddRange(level.GetFields(AllOwn));
        return [.. fields];
    }

    /// <summary>Whether a copy of the bytes is a full copy.</summary>
    private static bool IsPlain(Type type) =>
        type.IsPrimitive
        || type.IsEnum
        || type.IsPointer
        || type == typeof(string)
        || type.IsValueType && KnownPlain.GetOrAdd(type, static type => FindFields(type).All(HoldsNoReference));

    /// <summary>
    /// A struct of three floats passes; one with a list inside does not, and is copied field by
    /// field. Strings pass because they cannot change.
    /// </summary>
    private static bool HoldsNoReference(FieldInfo field) =>
        field.FieldType.IsValueType && IsPlain(field.FieldType) || field.FieldType == typeof(string);
}
