namespace Torvik.App.Tests;

/// <summary>Stands models side by side, with the same room for each.</summary>
public static class ModelRows
{
    /// <summary>More than this are too small to judge.</summary>
    private const int Most = 45;

    public static IEnumerable<GameObject> Arrange(IReadOnlyList<ShownModel> models)
    {
        var count = Math.Min(models.Count, Most);
        var columns = (int)MathF.Ceiling(MathF.Sqrt(count * 1.4f));
        var room = models.Take(count).Max(shown => Width(shown.Model)) * 1.05f;
        for (var i = 0; i < count; i++)
        {
            var mesh = models[i].Model.Get(Detail.High);
            var column = i % columns - (Math.Min(columns, count) - 1) / 2f;
            // What turns about its own middle would sink into the floor.
            var height = mesh.Min.Y < -.2f * (mesh.Max.Y - mesh.Min.Y) ? -mesh.Min.Y : 0;
            yield return new GameObject(models[i].Model.Name, new(-column * room, height, -(i / columns) * room))
            {
                new MeshRenderer { Model = models[i].Model, Tint = models[i].Tint },
            };
        }
    }

    private static float Width(Model model)
    {
        var mesh = model.Get(Detail.High);
        return Math.Max(mesh.Max.X - mesh.Min.X, mesh.Max.Z - mesh.Min.Z);
    }
}
