using System.Collections;
using System.Runtime.Serialization;

namespace Orlith;

/// <summary>Makes objects from property trees. What doesn't fit is logged and leaves the member's default.</summary>
/// <param name="nullKeepsDefault">A member whose value is null stays what its class makes it.</param>
internal sealed class JsonDeserializer(StringNullTreatment nullTreatment, bool nullKeepsDefault = false)
{
    public object? Read(Type type, PropertyTree tree)
    {
        type = TypeToMake(type, tree);
        if (type == typeof(PropertyTree))
            return tree;
        if (type == typeof(object))
            return tree.HasSequentialLayout
                ? Read(typeof(object[]), tree)
                : Read(typeof(Dictionary<string, object>), tree);
        if (type.IsArray)
            return ReadArray(type, tree);

        var instance =
            Activator.CreateInstance(type, nonPublic: true)
            ?? throw new ArgumentException($"{type} can't be made without arguments.");
        if (instance is ICustomJsonSerialization custom)
            custom.Deserialize(tree);
        else if (instance is IDictionary dictionary)
            FillDictionary(dictionary, tree);
        else if (instance is IList list && Collections.ElementType(type) is { } elementType)
            FillList(list, elementType, tree);
        else
            FillMembers(instance, tree);
        return instance;
    }

    /// <summary>Only registered types that fit the wanted one are made on a document's word.</summary>
    private static Type TypeToMake(Type wanted, PropertyTree tree)
    {
        if (tree.Properties.GetValueOrDefault(JsonSerializer.EncodedTypeKey)?.Value is not { Length: > 0 } name)
            return wanted;
        if (
            ReflectionUtility.GetTypeIncludingFormerNames(name) is { } named
            && wanted.IsAssignableFrom(named)
            && !named.IsAbstract
        )
            return named;

        Log.ErrorFormat("The type '{0}' is not known or is no {1}.", name, wanted);
        return wanted;
    }

    private void FillMembers(object instance, PropertyTree tree)
    {
        var type = instance.GetType();
        foreach (var (name, property) in tree.Properties)
        {
            if (nullKeepsDefault && property.Value == "null")
                continue;
            if (
                JsonMember.Find(type, name) is { } member
                && TryConvert(property.Value, member.Type, name, out var value)
            )
                member.Set(instance, value);
        }
        foreach (var (name, subtree) in tree.PropertyTrees)
        {
            if (JsonMember.Find(type, name) is not { } member)
                continue;
            if (Collections.IsScalar(member.Type))
                Log.ErrorFormat("A whole document is no value for field: {0}", name);
            else
                member.Set(instance, Read(member.Type, subtree));
        }
        (instance as IDeserializationCallback)?.OnDeserialization(this);
    }

    /// <summary>One with several dimensions is written as arrays in arrays; the first of each tells their length.</summary>
    private Array ReadArray(Type type, PropertyTree tree)
    {
        var lengths = new int[type.GetArrayRank()];
        var row = tree;
        for (var dimension = 0; row != null && dimension < lengths.Length; dimension++)
        {
            lengths[dimension] = row.Count;
            row = row.PropertyTrees.GetValueOrDefault("0");
        }
        var array = Array.CreateInstance(type.GetElementType()!, lengths);
        FillArray(array, type.GetElementType()!, tree);
        return array;
    }

    private void FillArray(Array array, Type elementType, PropertyTree tree, params int[] place)
    {
        var length = Math.Min(tree.Count, array.GetLength(place.Length));
        for (var index = 0; index < length; index++)
        {
            int[] at = [.. place, index];
            if (at.Length == array.Rank)
                array.SetValue(ReadElement(elementType, tree, index), at);
            else if (tree.PropertyTrees.TryGetValue($"{index}", out var row))
                FillArray(array, elementType, row, at);
        }
    }

    private void FillList(IList list, Type elementType, PropertyTree tree)
    {
        for (var index = 0; index < tree.Count; index++)
            list.Add(ReadElement(elementType, tree, index));
    }

    private object? ReadElement(Type elementType, PropertyTree tree, int index)
    {
        var name = index.ToString(System.Globalization.CultureInfo.InvariantCulture);
        if (tree.PropertyTrees.TryGetValue(name, out var subtree))
            return Read(elementType, subtree);
        if (tree.Properties.TryGetValue(name, out var property))
        {
            TryConvert(property.Value, elementType, $"array[{index}]", out var value);
            return value;
        }
        return elementType.IsValueType ? Activator.CreateInstance(elementType) : null;
    }

    private void FillDictionary(IDictionary dictionary, PropertyTree tree)
    {
        var types = dictionary.GetType().GetGenericArguments();
        foreach (var (name, property) in tree.Properties)
        {
            if (
                TryConvert(name, types[0], "key", out var key)
                && TryConvert(property.Value, types[1], "value", out var value)
            )
                dictionary[key!] = value;
        }
        foreach (var (name, subtree) in tree.PropertyTrees)
        {
            if (TryConvert(name, types[0], "key", out var key))
                dictionary[key!] = Read(types[1], subtree);
        }
    }

    public bool TryConvert(string text, Type type, string name, out object? value)
    {
        if (text == "null" && nullTreatment == StringNullTreatment.Default)
        {
            value = type.IsValueType ? Activator.CreateInstance(type) : null;
            return true;
        }
        if (JsonValue.TryParse(text, type, out value))
            return true;

        Log.ErrorFormat("Can't parse and match type for field: {0} with value '{1}'", name, text);
        return false;
    }
}
