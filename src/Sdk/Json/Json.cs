/*
 * Gives the rest of the code one entrance to JSON. Reading turns text into a PropertyTree with
 * JsonParser and then into an object with a new JsonDeserializer; writing fills a StringBuilder
 * from a tree or an object and ends in Finish. No state is kept between calls.
 */
using System.Text;

namespace Orlith;

/// <summary>The SDK's reading and writing of JSON: text, property trees and objects.</summary>
public static class Json
{
    /// <exception cref="InvalidJsonFormatException">The text is malformed or cut off.</exception>
    public static PropertyTree GetPropertyTreeFromJson(string? text) => JsonParser.Parse(text);

    public static string GetJsonFromPropertyTree(PropertyTree tree, bool prettyPrint = false)
    {
        var output = new StringBuilder();
        JsonText.AppendTree(output, tree);
        return Finish(output, prettyPrint);
    }

    public static string SerializeToString(object? value, bool prettyPrint = false)
    {
        var output = new StringBuilder();
        JsonSerializer.Append(output, value);
        return Finish(output, prettyPrint);
    }

    /// <summary>
    /// Goes through text and parses it again, so the tree is the one that a reader of the written
    /// document would get.
    /// </summary>
    public static PropertyTree SerializeToPropertyTree(object value) =>
        GetPropertyTreeFromJson(SerializeToString(value));

    public static T? DeserializeFromString<T>(
        string? text,
        StringNullTreatment nullTreatment = StringNullTreatment.Default
    ) => (T?)DeserializeFromString(typeof(T), text, nullTreatment);

    public static object? DeserializeFromString(
        Type type,
        string? text,
        StringNullTreatment nullTreatment = StringNullTreatment.Default
    ) => DeserializeFromPropertyTree(type, GetPropertyTreeFromJson(text), nullTreatment);

    /// <summary>
    /// Uses the default treatment, by which the text "null" means no text.
    /// </summary>
    public static T? DeserializeFromPropertyTree<T>(PropertyTree tree) =>
        (T?)DeserializeFromPropertyTree(typeof(T), tree);

    public static object? DeserializeFromPropertyTree(
        Type type,
        PropertyTree tree,
        StringNullTreatment nullTreatment = StringNullTreatment.Default
    ) => new JsonDeserializer(nullTreatment).Read(type, tree);

    /// <summary>
    /// Indenting is a second pass over the finished text, so both forms come from the same writers.
    /// </summary>
    private static string Finish(StringBuilder output, bool prettyPrint) =>
        prettyPrint ? JsonText.PrettyPrint(output.ToString()) : output.ToString();
}
