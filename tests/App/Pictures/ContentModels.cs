/*
 * Walks by reflection from the static members of content classes down through lists and objects to
 * the models they hold. FindAll starts at each member, and Collect and CollectMembers call each
 * other until nothing is left to open, passing a tint along. One finder serves a whole search, so
 * its set of seen objects spans all members. The search is lazy: a member is read only when the
 * caller asks for the next result.
 */
using System.Collections;
using System.Reflection;

namespace Torvik.App.Tests;

/// <summary>
/// Finds every model that a public static member of a content class holds, directly, in a list or in an object of ours.
/// </summary>
public sealed class ContentModels
{
    private const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly;
    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public;

    /// <summary>
    /// Compares by reference, so two equal records are both searched, while an object met again,
    /// even in a cycle, is not.
    /// </summary>
    private readonly HashSet<object> _seen = new(ReferenceEqualityComparer.Instance);
    private readonly Assembly _content;

    private ContentModels(Assembly content) => _content = content;

    /// <returns>The models of each member, by "Class.Member". A model that several members hold belongs to the first.</returns>
    public static IEnumerable<(string Name, IReadOnlyList<ShownModel> Models)> FindAll(Assembly content)
    {
        var finder = new ContentModels(content);
        // The fixed order decides which class gets a model that several hold.
        foreach (var type in content.GetTypes().OrderBy(type => type.FullName, StringComparer.Ordinal))
        {
            if (!type.IsDefined(typeof(ContentAttribute)))
                continue;

            foreach (
                var property in type.GetProperties(Statics).Where(property => MayHoldModels(property.PropertyType))
            )
                yield return ($"{type.Name}.{property.Name}", finder.FindIn(property.GetValue(null)));
            foreach (var field in type.GetFields(Statics).Where(field => MayHoldModels(field.FieldType)))
                yield return ($"{type.Name}.{field.Name}", finder.FindIn(field.GetValue(null)));
        }
    }

    // Configuration assets need a running game and hold no models of their own.
    private static bool MayHoldModels(Type type) =>
        !type.IsValueType
        && type != typeof(string)
        && !type.IsAssignableTo(typeof(ConfigAsset))
        && !type.IsAssignableTo(typeof(IEnumerable<ConfigAsset>));

    /// <summary>
    /// The list is also empty when earlier members already hold all the models.
    /// </summary>
    private List<ShownModel> FindIn(object? value)
    {
        var found = new List<ShownModel>();
        Collect(value, Color.White, found);
        return found;
    }

    private void Collect(object? value, Color tint, List<ShownModel> found)
    {
        // Adding to the set comes last, so only objects that are searched are remembered.
        if (value is null or string or Delegate or ConfigAsset || value.GetType().IsPrimitive || !_seen.Add(value))
            return;

        if (value is Model model)
        {
            found.Add(new(model, tint));
        }
        else if (value is IEnumerable list)
        {
            foreach (var item in list)
                Collect(item, tint, found);
        }
        else if (value.GetType().Assembly == _content)
        {
            CollectMembers(value, tint, found);
        }
    }

    private void CollectMembers(object value, Color tint, List<ShownModel> found)
    {
        // An indexer cannot be read without arguments.
        PropertyInfo[] properties =
        [
            .. value.GetType().GetProperties(Members).Where(property => property.GetIndexParameters().Length == 0),
        ];
        // The first colour property tints all models below this object, until a deeper object has
        // a colour of its own.
        if (Array.Find(properties, property => property.PropertyType == typeof(Color)) is { } color)
            tint = (Color)color.GetValue(value)!;
        foreach (var property in properties.Where(property => MayHoldModels(property.PropertyType)))
            Collect(property.GetValue(value), tint, found);
    }
}
