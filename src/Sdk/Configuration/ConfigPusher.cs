/*
 * Applies a patch to settings objects in place, so that code holding them sees the new values.
 * Push chooses by the kind of object: elements by index, dictionary entries by key, or members by
 * name. Nested parts come back to Push through PushInto, so inner settings are validated and raise
 * their event before the outer ones. A name that can't be matched is skipped, and the rest of the
 * patch still applies.
 */
using System.Collections;

namespace Orlith;

/// <summary>Writes the changes of a patch into settings that are in use.</summary>
internal static class ConfigPusher
{
    /// <summary>
    /// Has the same options as the reader in Config, so a patched value is understood as a loaded
    /// one is.
    /// </summary>
    private static readonly JsonDeserializer Reader = new(StringNullTreatment.Default, nullKeepsDefault: true);

    public static void Push(object settings, PropertyTree changes)
    {
        // Strings can't change, and a value type is only a boxed copy here, so a write into it
        // would be lost. PushInto replaces these as a whole.
        if (settings is ConfigNode { WantsExternalUpdates: false } or string or ValueType)
            return;

        switch (settings)
        {
            case Array array:
                PushElements(array, array.GetType().GetElementType()!, changes);
                break;
            case IList list when Collections.ElementType(list.GetType()) is { } elementType:
                PushElements(list, elementType, changes);
                break;
            case IDictionary dictionary when dictionary.GetType().IsGenericType:
                PushEntries(dictionary, changes);
                break;
            default:
                PushMembers(settings, changes);
                break;
        }
        (settings as ConfigNode)?.RaiseUpdatedExternally();
    }

    private static void PushMembers(object settings, PropertyTree changes)
    {
        if (changes.Properties.ContainsKey(JsonSerializer.EncodedTypeKey))
            return;

        foreach (var (name, subtree) in changes.PropertyTrees)
        {
            if (MemberOf(settings, name) is { } member)
                PushInto(member.Get(settings), member.Type, name, subtree, made => member.Set(settings, made));
        }
        foreach (var (name, property) in changes.Properties)
        {
            if (MemberOf(settings, name) is not { } member)
                continue;
            // A null in the patch brings back the default, taken from a new object of the same
            // class: a member that starts as 5 is 5 again. The class needs a parameterless
            // constructor, public or not.
            if (property.Value == "null")
                member.Set(settings, member.Get(Activator.CreateInstance(settings.GetType(), nonPublic: true)!));
            else if (Convert(property, member.Type, name, out var value))
                member.Set(settings, value);
        }
    }

    private static void PushElements(IList list, Type elementType, PropertyTree changes)
    {
        // Element names are indices as text: "0" means the first element, and "-1" or "x" is
        // skipped.
        foreach (var name in changes.ElementNames)
        {
            if (!int.TryParse(name, out var index) || index < 0)
                continue;
            if (changes.PropertyTrees.TryGetValue(name, out var subtree))
                PushInto(
                    index < list.Count ? list[index] : null,
                    elementType,
                    name,
                    subtree,
                    made => Store(list, index, made)
                );
            else if (Convert(changes.Properties[name], elementType, name, out var value) && value != null)
                Store(list, index, value);
        }
    }

    /// <summary>Puts the value there, or at the end of a list that is shorter. An array can't grow.</summary>
    private static void Store(IList list, int index, object? value)
    {
        // With two elements, index 1 replaces the second, while index 5 adds a third at position
        // 2, so gaps are not filled. An array of two only logs an error for index 5.
        if (index < list.Count)
            list[index] = value;
        else if (list.IsFixedSize)
            Log.Error("Dynamic expansion of arrays is not supported through reflection. Array will not be updated!");
        else
            list.Add(value);
    }

    /// <summary>Changes entries of a dictionary, but adds none.</summary>
    private static void PushEntries(IDictionary dictionary, PropertyTree changes)
    {
        var types = dictionary.GetType().GetGenericArguments();
        foreach (var (name, subtree) in changes.PropertyTrees)
        {
            // The name is converted to the key's type first, so "3" finds the int key 3.
            if (JsonValue.TryParse(name, types[0], out var key) && dictionary.Contains(key!))
                PushInto(dictionary[key!], types[1], name, subtree, made => dictionary[key!] = made);
        }
        foreach (var (name, property) in changes.Properties)
        {
            if (
                JsonValue.TryParse(name, types[0], out var key)
                && dictionary.Contains(key!)
                && Convert(property, types[1], name, out var value)
            )
                dictionary[key!] = value;
        }
    }

    private static void PushInto(object? current, Type type, string name, PropertyTree changes, Action<object?> store)
    {
        // An existing object is changed in place and keeps its identity. Otherwise the value is
        // read from the patch alone and handed to the callback, which puts it into the member,
        // element or entry it belongs to.
        if (current is not (null or string or ValueType))
            Push(current, changes);
        else if (Reader.TryRead(type, changes, name, out var made))
            store(made);
    }

    private static bool Convert(SmartProperty<string> property, Type type, string name, out object? value) =>
        Reader.TryConvert(property.Value, type, name, out value);

    private static JsonMember? MemberOf(object settings, string name)
    {
        var member = JsonMember.Find(settings.GetType(), name);
        if (member == null)
            Log.ErrorFormat("Could not find field `{0}` for object of type <{1}>", name, settings.GetType());
        return member;
    }
}
