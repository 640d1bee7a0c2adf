/*
 * Appends a value as compact JSON to the caller's StringBuilder. Append picks a writer by the
 * runtime type, and the writers for collections and objects call it again for their parts.
 * AppendObject gets the members from JsonMember and passes each one along with its value, so that
 * the member's attributes can decide between number and text or ask for the type's name. The
 * values must not contain themselves, since the recursion ends only where there are no more parts.
 */
using System.Collections;
using System.Globalization;
using System.Text;
using Orlith.Serialization;

namespace Orlith;

/// <summary>Writes objects as JSON, member by member.</summary>
internal static class JsonSerializer
{
    /// <summary>
    /// Name of the extra entry that AppendObject puts before the members to tell the runtime type.
    /// </summary>
    public const string EncodedTypeKey = "core_InstanceType";

    /// <summary>
    /// The order of the cases matters. A string is also enumerable, a dictionary would be written
    /// as a list of entries, a table would lose its dimensions in a plain enumeration, and an enum
    /// is also IConvertible. The member is null for values that don't come straight from one.
    /// </summary>
    public static void Append(StringBuilder output, object? value, JsonMember? member = null)
    {
        switch (value)
        {
            case null:
                output.Append("null");
                break;
            case string text:
                JsonText.AppendQuoted(output, text);
                break;
            case PropertyTree tree:
                JsonText.AppendTree(output, tree);
                break;
            case ICustomJsonSerialization custom:
                JsonText.AppendTree(output, custom.Serialize());
                break;
            case IDictionary dictionary:
                AppendDictionary(output, dictionary);
                break;
            case Array { Rank: > 1 } table:
                AppendTable(output, table);
                break;
            // A collection type marked to be written directly skips this case and normally ends in
            // AppendObject, which writes its members instead of its elements.
            case IEnumerable elements when !value.GetType().IsDefined(typeof(SerializeToJsonDirectlyAttribute), true):
                // The member goes on to the elements only if they need their type's name.
                // Otherwise its wish for texts doesn't reach them: a list of 1 and 2 stays [1,2].
                AppendElements(output, elements, member is { EncodesType: true } ? member : null);
                break;
            case DateTime or TimeSpan:
                JsonText.AppendQuoted(output, TextOf(value));
                break;
            case Enum choice:
                AppendEnum(output, choice, member);
                break;
            case IConvertible:
                AppendScalar(output, TextOf(value), member?.WritesText == true);
                break;
            default:
                AppendObject(output, value, member);
                break;
        }
    }

    /// <summary>The text of a single value in documents, as value or as key.</summary>
    public static string TextOf(object value) =>
        value switch
        {
            bool truth => truth ? "true" : "false",
            char letter => ((int)letter).ToString(CultureInfo.InvariantCulture),
            DateTime time => time.ToString("s", CultureInfo.InvariantCulture),
            TimeSpan span => span.ToString("c", CultureInfo.InvariantCulture),
            Enum => value.ToString()!,
            _ => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
        };

    private static void AppendEnum(StringBuilder output, Enum choice, JsonMember? member)
    {
        // Either the member or the enum type can ask for the name. For a value Red = 2 that gives
        // "Red", otherwise a bare 2.
        var byName =
            member?.WritesText == true || choice.GetType().IsDefined(typeof(SerializeToJsonAsStringAttribute), false);
        if (byName)
            JsonText.AppendQuoted(output, choice.ToString());
        else
            output.Append(choice.ToString("D"));
    }

    private static void AppendScalar(StringBuilder output, string text, bool quoted)
    {
        if (quoted)
            JsonText.AppendQuoted(output, text);
        else
            output.Append(text);
    }

    /// <param name="member">
    /// The member with the elements, for those whose declared type doesn't tell what they are.
    /// </param>
    private static void AppendElements(StringBuilder output, IEnumerable elements, JsonMember? member)
    {
        output.Append('[');
        var separator = "";
        foreach (var element in elements)
        {
            output.Append(separator);
            Append(output, element, member);
            separator = ",";
        }
        output.Append(']');
    }

    /// <summary>Writes an array in arrays, as deep as it has dimensions.</summary>
    private static void AppendTable(StringBuilder output, Array table, params int[] place)
    {
        // The place holds one index for each dimension entered so far, and its length is the
        // dimension to walk next. Once it is complete, it addresses an element. A 2 by 2 table
        // comes out as [[1,2],[3,4]].
        if (place.Length == table.Rank)
        {
            Append(output, table.GetValue(place));
            return;
        }
        output.Append('[');
        for (var index = 0; index < table.GetLength(place.Length); index++)
            AppendTable(index > 0 ? output.Append(',') : output, table, [.. place, index]);
        output.Append(']');
    }

    private static void AppendDictionary(StringBuilder output, IDictionary dictionary)
    {
        // The key type is taken from the first type argument of the runtime class. A class that
        // isn't generic counts as having object keys.
        var keyType = dictionary.GetType().IsGenericType
            ? dictionary.GetType().GetGenericArguments()[0]
            : typeof(object);
        if (!Collections.IsScalar(keyType))
        {
            Log.ErrorFormat("Type {0} can't be used as a key in serialized dictionary!", keyType);
            // The name before this value is already written, so something has to follow it to keep
            // the JSON well-formed.
            output.Append("null");
            return;
        }

        output.Append('{');
        var separator = "";
        foreach (DictionaryEntry entry in dictionary)
        {
            // Names in JSON are texts, so keys are quoted whatever their type: the key 5 becomes
            // "5".
            JsonText.AppendQuoted(output.Append(separator), TextOf(entry.Key)).Append(':');
            // No member is passed, so attributes on the member that holds the dictionary have no
            // effect on its values.
            Append(output, entry.Value);
            separator = ",";
        }
        output.Append('}');
    }

    private static void AppendObject(StringBuilder output, object value, JsonMember? member)
    {
        var type = value.GetType();
        output.Append('{');
        var separator = "";
        // The name is written if the member can't tell the type or if the type itself asks for it.
        // It comes first, so a reader can know the type before it meets the members.
        if (member?.EncodesType == true || type.IsDefined(typeof(EncodeInstanceTypeToJsonAttribute), true))
        {
            JsonText.AppendQuoted(output, EncodedTypeKey).Append(':');
            JsonText.AppendQuoted(output, BinaryTypeNames.Of(type));
            separator = ",";
        }
        foreach (var part in JsonMember.Of(type))
        {
            JsonText.AppendQuoted(output.Append(separator), part.Name).Append(':');
            // A null member is written as null and not left out.
            Append(output, part.Get(value), part);
            separator = ",";
        }
        output.Append('}');
    }
}
