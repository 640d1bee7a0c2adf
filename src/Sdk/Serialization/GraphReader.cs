using System.Collections;

namespace Orlith.Serialization;

/// <summary>
/// Reads what <see cref="GraphWriter"/> wrote. The declared types decide what is made; members that no longer exist are
/// passed over.
/// </summary>
internal sealed class GraphReader
{
    private const int DeepestNesting = 64;

    private readonly BinaryReader _input;
    private readonly string[] _names;
    private readonly string[] _types;
    private readonly Dictionary<int, object?> _known = [];
    private int _depth;

    private GraphReader(byte[] bytes)
    {
        _input = new BinaryReader(new MemoryStream(bytes));
        _names = ReadTexts();
        _types = ReadTexts();
    }

    /// <exception cref="InvalidDataException">The bytes are damaged or hold something else.</exception>
    public static object? Read(byte[] bytes, Type type)
    {
        try
        {
            var graph = new GraphReader(bytes);
            return graph.ReadValue(graph.ReadHeader(), type);
        }
        catch (Exception error)
            when (error
                    is IOException
                        or ArgumentException
                        or FormatException
                        or InvalidCastException
                        or MissingMethodException
            )
        {
            throw new InvalidDataException($"No {type.Name} can be read: {error.Message}", error);
        }
    }

    private string[] ReadTexts()
    {
        var table = new string[_input.ReadCount()];
        for (var index = 0; index < table.Length; index++)
            table[index] = _input.ReadOptional();
        return table;
    }

    private Header ReadHeader() => new((Elements)_input.ReadByte(), ReadEntry(_names), ReadEntry(_types));

    private string ReadEntry(string[] table)
    {
        var index = _input.ReadPacked();
        return index >= 0 && index < table.Length
            ? table[index]
            : throw new InvalidDataException($"There is no entry {index}.");
    }

    /// <param name="declared">The declared type; null for a value that isn't used.</param>
    private object? ReadValue(Header header, Type? declared)
    {
        if (++_depth > DeepestNesting)
            throw new InvalidDataException("The records are nested too deeply.");

        var value = header.Element switch
        {
            Elements.Null => null,
            Elements.Reference => ReadReference(),
            Elements.SimpleObject => ReadSimple(header, declared),
            Elements.ComplexObject => ReadObject(header, declared, 0),
            Elements.ComplexObjectWithId => ReadObject(header, declared, _input.ReadPacked()),
            Elements.Collection => ReadCollection(header, declared, 0),
            Elements.CollectionWithId => ReadCollection(header, declared, _input.ReadPacked()),
            Elements.SingleArray => ReadArray(header, declared, 0),
            Elements.SingleArrayWithId => ReadArray(header, declared, _input.ReadPacked()),
            Elements.MultiArray => ReadTable(header, declared, 0),
            Elements.MultiArrayWithId => ReadTable(header, declared, _input.ReadPacked()),
            Elements.Dictionary => ReadDictionary(header, declared, 0),
            Elements.DictionaryWithId => ReadDictionary(header, declared, _input.ReadPacked()),
            var unknown => throw new InvalidDataException($"There is no element {unknown}."),
        };
        _depth--;
        if (value != null && declared?.IsInstanceOfType(value) == false)
            throw new InvalidDataException(
                $"{value.GetType().Name} is stored as '{header.Name}', not {declared.Name}."
            );
        return value;
    }

    private object? ReadReference()
    {
        var id = _input.ReadPacked();
        return _known.TryGetValue(id, out var value)
            ? value
            : throw new InvalidDataException($"There is no object {id}.");
    }

    private object? ReadSimple(Header header, Type? declared)
    {
        if (!_input.ReadBoolean())
            return null;

        var value = SimpleValues.Read(_input, SimpleValues.Find(header.Type));
        var wanted = declared == null ? null : Nullable.GetUnderlyingType(declared) ?? declared;
        return wanted?.IsEnum == true && value is int ? Enum.ToObject(wanted, value) : value;
    }

    private object? ReadObject(Header header, Type? declared, int id)
    {
        var instance = Make(header, declared, id);
        for (var left = _input.ReadCount(); left > 0; left--)
        {
            var part = ReadHeader();
            var member = instance == null ? null : JsonMember.Find(instance.GetType(), part.Name);
            var value = ReadValue(part, member?.Type);
            if (value != null || member?.Type.IsValueType == false)
                member?.Set(instance!, value);
        }
        return instance;
    }

    private object? ReadCollection(Header header, Type? declared, int id)
    {
        var list = (IList?)Make(header, declared, id);
        var itemType = list == null ? null : Collections.ElementType(list.GetType());
        ReadEntry(_types);
        SkipMembers();
        for (var left = _input.ReadCount(); left > 0; left--)
        {
            var item = ReadValue(ReadHeader(), itemType);
            list?.Add(item);
        }
        return list;
    }

    private Array? ReadArray(Header header, Type? declared, int id)
    {
        var type = declared == null ? null : BinaryTypeNames.Choose(header.Type, declared);
        var itemType = type?.GetElementType();
        ReadEntry(_types);
        _input.ReadPacked();
        var count = _input.ReadCount();
        var array = itemType == null ? null : Array.CreateInstance(itemType, count);
        Remember(id, array);
        for (var index = 0; index < count; index++)
        {
            var item = ReadValue(ReadHeader(), itemType);
            array?.SetValue(item, index);
        }
        return array;
    }

    private Array? ReadTable(Header header, Type? declared, int id)
    {
        var type = declared == null ? null : BinaryTypeNames.Choose(header.Type, declared);
        var itemType = type?.GetElementType();
        ReadEntry(_types);
        var sides = new int[_input.ReadCount()];
        for (var side = 0; side < sides.Length; side++)
            sides[side] = _input.ReadPacked();
        var count = _input.ReadCount();
        if (sides.Aggregate(1L, static (product, side) => Math.Min(product * side, int.MaxValue)) != count)
            throw new InvalidDataException($"{count} items don't fill a table of {string.Join(" x ", sides)}.");
        var table = itemType == null ? null : Array.CreateInstance(itemType, sides);
        Remember(id, table);
        var place = new int[sides.Length];
        for (var left = count; left > 0; left--)
        {
            var item = ReadValue(ReadHeader(), itemType);
            table?.SetValue(item, place);
            for (var side = sides.Length - 1; side >= 0 && ++place[side] == sides[side]; side--)
                place[side] = 0;
        }
        return table;
    }

    private object? ReadDictionary(Header header, Type? declared, int id)
    {
        var dictionary = (IDictionary?)Make(header, declared, id);
        var types = dictionary?.GetType().GetGenericArguments();
        ReadEntry(_types);
        ReadEntry(_types);
        SkipMembers();
        for (var left = _input.ReadCount(); left > 0; left--)
        {
            var key = ReadValue(ReadHeader(), types?[0]);
            var value = ReadValue(ReadHeader(), types?[1]);
            if (key != null && dictionary != null)
                dictionary[key] = value;
        }
        return dictionary;
    }

    private void SkipMembers()
    {
        for (var left = _input.ReadCount(); left > 0; left--)
            ReadValue(ReadHeader(), null);
    }

    private object? Make(Header header, Type? declared, int id)
    {
        var type = declared == null ? null : BinaryTypeNames.Choose(header.Type, declared);
        return Remember(id, type == null ? null : Activator.CreateInstance(type, nonPublic: true));
    }

    private object? Remember(int id, object? value)
    {
        if (id != 0)
            _known[id] = value;
        return value;
    }

    private readonly record struct Header(Elements Element, string Name, string Type);
}
