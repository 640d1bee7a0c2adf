using System.Collections;

namespace Orlith.Serialization;

/// <summary>Writes an object with all that belongs to it: the names and types in use first, then the records.</summary>
internal sealed class GraphWriter
{
    private const string RootName = "Root";

    private readonly MemoryStream _bytes = new();
    private readonly BinaryWriter _records;
    private readonly List<string> _names = [];
    private readonly List<string> _types = [];
    private readonly Dictionary<object, int> _uses = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<object, int> _written = new(ReferenceEqualityComparer.Instance);

    private GraphWriter() => _records = new BinaryWriter(_bytes);

    public static byte[] Write(object root)
    {
        var graph = new GraphWriter();
        graph.Count(root);
        graph.WriteRecord(RootName, root, root.GetType());
        return graph.Finish();
    }

    /// <summary>Finds out which objects come more than once.</summary>
    private void Count(object? value)
    {
        if (value == null || SimpleValues.IsSimple(value.GetType()))
            return;
        if (!value.GetType().IsValueType)
        {
            var uses = _uses[value] = _uses.GetValueOrDefault(value) + 1;
            if (uses > 1)
                return;
        }

        if (value is IDictionary dictionary)
        {
            foreach (DictionaryEntry entry in dictionary)
                Count(entry.Value);
        }
        else if (value is IList list)
        {
            foreach (var item in list)
                Count(item);
        }
        else
        {
            foreach (var member in JsonMember.Of(value.GetType()))
                Count(member.Get(value));
        }
    }

    private void WriteRecord(string name, object? value, Type declared)
    {
        if (value == null)
            WriteHeader(Elements.Null, name, BinaryTypeNames.Of(declared));
        else if (SimpleValues.IsSimple(value.GetType()))
            WriteSimple(name, value);
        else if (_written.TryGetValue(value, out var id))
        {
            WriteHeader(Elements.Reference, name, "");
            _records.WritePacked(id);
        }
        else
            WriteObject(name, value);
    }

    private void WriteSimple(string name, object value)
    {
        WriteHeader(Elements.SimpleObject, name, BinaryTypeNames.Of(SimpleValues.Plain(value.GetType())));
        _records.Write(true);
        SimpleValues.Write(_records, value);
    }

    private void WriteObject(string name, object value)
    {
        switch (value)
        {
            case IDictionary dictionary:
                WriteStart(Elements.Dictionary, Elements.DictionaryWithId, name, value);
                WriteEntries(dictionary);
                break;
            case Array { Rank: 1 } array:
                WriteStart(Elements.SingleArray, Elements.SingleArrayWithId, name, value);
                var elementType = array.GetType().GetElementType()!;
                _records.WritePacked(IndexOf(_types, BinaryTypeNames.Of(elementType)));
                _records.WritePacked(0);
                WriteItems(array, elementType);
                break;
            case Array table:
                WriteStart(Elements.MultiArray, Elements.MultiArrayWithId, name, value);
                WriteTable(table, table.GetType().GetElementType()!);
                break;
            case IList list:
                WriteStart(Elements.Collection, Elements.CollectionWithId, name, value);
                var itemType = Collections.ElementType(value.GetType()) ?? typeof(object);
                _records.WritePacked(IndexOf(_types, BinaryTypeNames.Of(itemType)));
                _records.WritePacked(0);
                WriteItems(list, itemType);
                break;
            default:
                WriteStart(Elements.ComplexObject, Elements.ComplexObjectWithId, name, value);
                var members = JsonMember.Of(value.GetType());
                _records.WritePacked(members.Length);
                foreach (var member in members)
                    WriteRecord(member.Name, member.Get(value), member.Type);
                break;
        }
    }

    private void WriteStart(Elements alone, Elements withId, string name, object value)
    {
        var isShared = _uses.GetValueOrDefault(value) > 1;
        WriteHeader(isShared ? withId : alone, name, BinaryTypeNames.Of(value.GetType()));
        if (!isShared)
            return;

        var id = _written.Count + 1;
        _written.Add(value, id);
        _records.WritePacked(id);
    }

    /// <summary>Writes the lengths of a table's sides, then all items. The last side runs fastest.</summary>
    private void WriteTable(Array table, Type type)
    {
        _records.WritePacked(IndexOf(_types, BinaryTypeNames.Of(type)));
        _records.WritePacked(table.Rank);
        for (var side = 0; side < table.Rank; side++)
            _records.WritePacked(table.GetLength(side));
        WriteItems(table, type);
    }

    private void WriteItems(IList items, Type type)
    {
        _records.WritePacked(items.Count);
        foreach (var item in items)
            WriteRecord("", item, type);
    }

    private void WriteEntries(IDictionary dictionary)
    {
        var types = dictionary.GetType().GetGenericArguments();
        _records.WritePacked(IndexOf(_types, BinaryTypeNames.Of(types[0])));
        _records.WritePacked(IndexOf(_types, BinaryTypeNames.Of(types[1])));
        _records.WritePacked(0);
        _records.WritePacked(dictionary.Count);
        foreach (DictionaryEntry entry in dictionary)
        {
            WriteRecord("", entry.Key, types[0]);
            WriteRecord("", entry.Value, types[1]);
        }
    }

    private void WriteHeader(Elements element, string name, string type)
    {
        _records.Write((byte)element);
        _records.WritePacked(IndexOf(_names, name));
        _records.WritePacked(IndexOf(_types, type));
    }

    private static int IndexOf(List<string> table, string text)
    {
        var index = table.IndexOf(text);
        if (index >= 0)
            return index;

        table.Add(text);
        return table.Count - 1;
    }

    private byte[] Finish()
    {
        var result = new MemoryStream();
        var output = new BinaryWriter(result);
        foreach (var table in (ReadOnlySpan<List<string>>)[_names, _types])
        {
            output.WritePacked(table.Count);
            foreach (var text in table)
                output.WriteOptional(text);
        }
        output.Write(_bytes.GetBuffer(), 0, (int)_bytes.Length);
        return result.ToArray();
    }
}
