using System.Reflection;
using Torvik.Content.Models;

namespace Torvik.App.Tests;

/// <summary>
/// The figure that a class of clips is named after: "StokerClips" are for Stoker. With it come all its parts that hang
/// on joints.
/// </summary>
public sealed record ClipActor(Rig Rig, IReadOnlyList<Model> Parts)
{
    /// <summary>The half of a value that holds the joints of a corner. The other half holds their weights.</summary>
    private const uint BothJoints = 0xFFFF;

    /// <param name="clip">The name of a clip, such as "StokerClips.Heave".</param>
    /// <returns>Null if no figure has that name.</returns>
    public static ClipActor? Find(string clip)
    {
        var name = clip.Split('.')[0].Replace("Clips", "", StringComparison.Ordinal);
        var found =
            from type in typeof(Character).Assembly.GetTypes()
            from property in type.GetProperties(BindingFlags.Static | BindingFlags.Public)
            where property.PropertyType == typeof(Character)
            where (property.Name == "Body" ? type.Name : property.Name) == name
            select property;
        if (found.FirstOrDefault() is not { } whose)
            return null;

        var body = (Character)whose.GetValue(null)!;
        if (whose.Name != "Body")
            return new(body.Rig, [body.Model]);

        var held =
            from property in whose.DeclaringType!.GetProperties(BindingFlags.Static | BindingFlags.Public)
            where property.PropertyType == typeof(Model)
            let model = (Model)property.GetValue(null)!
            where model.Get(Detail.High).Vertices.Any(vertex => (vertex.Joints & BothJoints) != 0)
            select model;
        return new(body.Rig, [body.Model, .. held]);
    }
}
