namespace Torvik.App.Tests;

/// <summary>Stands models side by side, the large ones behind, each with the room that it needs.</summary>
public static class ModelRows
{
    /// <summary>The most models in a picture. More would be too small to judge.</summary>
    private const int Most = 45;
    private const float Gap = 1.15f;

    /// <summary>
    /// How many times as long as all rows are deep a row is. This suits the picture's shape, seen from above at an
    /// angle.
    /// </summary>
    private const float Shape = 2.2f;

    public static IEnumerable<GameObject> Arrange(IReadOnlyList<ShownModel> models)
    {
        var shown = models.Take(Most).OrderByDescending(model => Width(model.Model)).ToList();
        var area = shown.Sum(model => MathF.Pow(Width(model.Model) * Gap, 2));
        var length = Math.Max(MathF.Sqrt(area * Shape), Width(shown[0].Model) * Gap);
        var front = 0f;
        for (var first = 0; first < shown.Count; )
        {
            var row = TakeRow(shown, first, length);
            var depth = Width(row[0].Model) * Gap;
            foreach (var one in Stand(row, front + depth / 2))
                yield return one;
            front += depth;
            first += row.Count;
        }
    }

    private static List<ShownModel> TakeRow(List<ShownModel> models, int first, float length)
    {
        var count = 0;
        for (var used = 0f; first + count < models.Count; count++)
        {
            used += Width(models[first + count].Model) * Gap;
            if (count > 0 && used > length * 1.01f)
                break;
        }
        return models.GetRange(first, count);
    }

    /// <summary>Places the models from left to right, as the camera sees them from the front.</summary>
    private static IEnumerable<GameObject> Stand(List<ShownModel> row, float z)
    {
        var x = row.Sum(model => Width(model.Model)) * Gap / 2;
        foreach (var (model, tint) in row)
        {
            var mesh = model.Get(Detail.High);
            var half = Width(model) * Gap / 2;
            // A model that turns about its own middle would sink into the floor.
            var height = mesh.Min.Y < -.06f * (mesh.Max.Y - mesh.Min.Y) ? -mesh.Min.Y : 0;
            yield return new GameObject(model.Name, new(x - half, height, z), turn: Turn(mesh))
            {
                new MeshRenderer { Model = model, Tint = tint },
            };
            x -= half * 2;
        }
    }

    /// <summary>Tools are flat and made to be seen from the side.</summary>
    private static Vector3 Turn(Mesh mesh)
    {
        const float Flat = 1.7f;
        return mesh.Max.Z - mesh.Min.Z > (mesh.Max.X - mesh.Min.X) * Flat ? new(0, 65, 0) : default;
    }

    private static float Width(Model model)
    {
        var mesh = model.Get(Detail.High);
        return Math.Max(mesh.Max.X - mesh.Min.X, mesh.Max.Z - mesh.Min.Z);
    }
}
