using System.Reflection;
using Torvik.Content.Models;

namespace Torvik.App.Tests;

/// <summary>Whoever a class of clips is named after: "StokerClips" are for Stoker, with everything of his that hangs on joints.</summary>
public sealed record ClipActor(Rig Rig, IReadOnlyList<Model> Parts)
{
    /// <summary>Of a corner's joints; the other half is their weight.</summary>
    private const uint BothJoints = 0xFFFF;

    /// <param name="clip">"StokerClips.Heave".</param>
    /// <returns>Null when nobody has that name.</returns>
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
