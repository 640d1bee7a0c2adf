/*
 * Makes objects from a PropertyTree, which holds single values as text in Properties and nested
 * documents in PropertyTrees. Read settles the type, makes the instance and fills it as a custom
 * type, dictionary, list or plain object. Nested documents come back to Read through TryRead, and
 * single values go through TryConvert. Both log what doesn't fit and return false, so one bad
 * member doesn't spoil the rest; only the outermost Read lets its InvalidJsonFormatException reach
 * the caller.
 */
using System.Collections;
using System.Runtime.Serialization;
using Orlith.Serialization;

namespace Orlith;

/// <summary>
/// Makes objects from property trees. Values that don't fit are logged, and the member keeps its default.
/// </summary>
/// <param name="nullKeepsDefault">
/// True if a member whose value is null keeps the default of its class, and no object of a list is null.
/// </param>
internal sealed class JsonDeserializer(StringNullTreatment nullTreatment, bool nullKeepsDefault = false)
{
    /// <summary>Reads names, because a thing may be called "null".</summary>
    private static readonly JsonDeserializer Names = new(StringNullTreatment.NullToString);

    /// <exception cref="InvalidJsonFormatException">
    /// The document doesn't tell which class it means where there are several.
    /// </exception>
    public object? Read(Type type, PropertyTree tree)
    {
        // Comes first, because the document may name a concrete class for an interface or a base
        // class, and all checks below must see that class.
        type = TypeToMake(type, tree);
        if (type == typeof(PropertyTree))
            return tree;
        if (type == typeof(object))
            return tree.HasSequentialLayout
                ? Read(typeof(object[]), tree)
                : Read(typeof(Dictionary<string, object>), tree);
        if (type.IsArray)
            return ReadArray(type, tree);
        // A set is no IList, so its elements are read as a list and given to its constructor.
        // Duplicates collapse: 1, 1, 2 becomes a set of 1 and 2.
        if (Collections.IsSet(type))
            return Activator.CreateInstance(
                type,
                Read(typeof(List<>).MakeGenericType(type.GetGenericArguments()), tree)
            );
        // Holds for interfaces too. It is reached if the document names no type, or none that can
        // be used.
        if (type.IsAbstract)
            throw new InvalidJsonFormatException($"The document doesn't tell which {type} it means.");

        var instance =
            Activator.CreateInstance(type, nonPublic: true)
            ?? throw new ArgumentException($"{type} can't be made without arguments.");
        // The order matters: a type that reads itself does so even if it is also a collection. A
        // class that derives from List<int> but isn't generic has no element type here, so it is
        // filled by its members.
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

    /// <returns>False, with a reason in the log, when a whole document is no value of the type.</returns>
    public bool TryRead(Type type, PropertyTree tree, string name, out object? value)
    {
        value = null;
        // Unwrapped so that int? is refused like int. TimeSpan needs its own check below, because
        // its type code is Object.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (Type.GetTypeCode(type) != TypeCode.Object || type == typeof(TimeSpan))
        {
            Log.ErrorFormat("A whole document is no value for field: {0}", name);
            return false;
        }
        try
        {
            value = Read(type, tree);
            return true;
        }
        catch (InvalidJsonFormatException error)
        {
            Log.ErrorFormat("Can't read field: {0}. {1}", name, error.Message);
            return false;
        }
    }

    /// <summary>The type that the document names. Only registered ones that fit are made.</summary>
    private static Type TypeToMake(Type wanted, PropertyTree tree)
    {
        if (tree.Properties.GetValueOrDefault(JsonSerializer.EncodedTypeKey)?.Value is not { Length: > 0 } name)
            return wanted;
        var named = ReflectionUtility.GetTypeIncludingFormerNames(name) ?? BinaryTypeNames.Find(name);
        // A name that fails here is logged and the wanted type is used, which makes Read throw if
        // that one is abstract.
        if (named is { IsAbstract: false } && wanted.IsAssignableFrom(named))
            return named;

        Log.ErrorFormat("The type '{0}' is not known or is no {1}.", name, wanted);
        return wanted;
    }

    /// <summary>
    /// Names without a matching member are skipped silently. The deserialization callback comes
    /// after both loops, so it sees all members that could be set.
    /// </summary>
    private void FillMembers(object instance, PropertyTree tree)
    {
        var type = instance.GetType();
        foreach (var (name, property) in tree.Properties)
        {
            if (nullKeepsDefault && property.Value == "null")
                continue;
            if (JsonMember.Find(type, name) is not { } member)
                continue;
            // If the value doesn't fit, the one it replaced is tried, unless that is missing or
            // "null". For an int member where "x" replaced "5", the member becomes 5; if neither
            // fits, it keeps its default.
            if (
                TryConvert(property.Value, member.Type, name, out var value)
                || property is JsonProperty { Replaced: not (null or "null") and var before }
                    && TryConvert(before, member.Type, name, out value)
            )
                member.Set(instance, value);
        }
        foreach (var (name, subtree) in tree.PropertyTrees)
        {
            if (JsonMember.Find(type, name) is { } member && TryRead(member.Type, subtree, name, out var value))
                member.Set(instance, value);
        }
        (instance as IDeserializationCallback)?.OnDeserialization(this);
    }

    /// <summary>
    /// An array with several dimensions is written as arrays in arrays. The first of each tells their length.
    /// </summary>
    private Array ReadArray(Type type, PropertyTree tree)
    {
        // For int[,] and [[1,2,3],[4,5,6]], the document has 2 rows and its row "0" has 3
        // elements, so the lengths are 2 and 3. If there is no first row, the remaining lengths
        // stay 0.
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
        // The length of place is the dimension being filled. Rows longer than the first are cut
        // and shorter ones leave defaults: [[1,2],[3,4,5]] loses the 5.
        var length = Math.Min(tree.Count, array.GetLength(place.Length));
        for (var index = 0; index < length; index++)
        {
            int[] at = [.. place, index];
            // SetValue turns null into the default for value types, so every element keeps its
            // index.
            if (at.Length == array.Rank)
                array.SetValue(TryReadElement(elementType, tree, $"{index}", out var element) ? element : null, at);
            else if (tree.PropertyTrees.TryGetValue($"{index}", out var row))
                FillArray(array, elementType, row, at);
        }
    }

    private void FillList(IList list, Type elementType, PropertyTree tree)
    {
        foreach (var name in tree.ElementNames)
        {
            // Unlike in an array, an element that can't be read is left out and later ones move
            // up. A nested document between "a" and "b" gives a List<string> of two.
            if (TryReadElement(elementType, tree, name, out var element))
                list.Add(element);
        }
    }

    /// <returns>
    /// False for an object that can't be read. A number is then 0, so that all others keep their places.
    /// </returns>
    private bool TryReadElement(Type elementType, PropertyTree tree, string name, out object? element)
    {
        if (tree.PropertyTrees.TryGetValue(name, out var subtree))
            return TryRead(elementType, subtree, $"array[{name}]", out element);

        element = elementType.IsValueType ? Activator.CreateInstance(elementType) : null;
        if (!tree.Properties.TryGetValue(name, out var property))
            return true;
        if (nullKeepsDefault && element == null && property.Value == "null")
            return false;
        // A failed conversion still counts for value types: for a List<int> from 1, "x", 3, the 3
        // stays at index 2.
        return TryConvert(property.Value, elementType, $"array[{name}]", out element) || elementType.IsValueType;
    }

    private void FillDictionary(IDictionary dictionary, PropertyTree tree)
    {
        var types = dictionary.GetType().GetGenericArguments();
        foreach (var (name, property) in tree.Properties)
        {
            // Keys are read by Names, so an entry called "null" keeps its key, while values follow
            // this reader's own treatment. An entry is left out if either half fails.
            if (
                Names.TryConvert(name, types[0], "key", out var key)
                && TryConvert(property.Value, types[1], "value", out var value)
            )
                dictionary[key!] = value;
        }
        foreach (var (name, subtree) in tree.PropertyTrees)
        {
            if (Names.TryConvert(name, types[0], "key", out var key) && TryRead(types[1], subtree, name, out var value))
                dictionary[key!] = value;
        }
    }

    public bool TryConvert(string text, Type type, string name, out object? value)
    {
        // By default "null" fits every type: it gives 0 for int and null for string or int?.
        // Otherwise it is parsed like any other text.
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
