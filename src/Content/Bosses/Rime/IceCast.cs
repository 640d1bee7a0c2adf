namespace Torvik.Content.Bosses;

/// <summary>Figures of ice: copies of players as they stand at this moment, with all that they wear and hold.</summary>
public static class IceCast
{
    /// <summary>
    /// What the figure is made of keeps its own light and dark, so that faces and buckles stay readable.
    /// </summary>
    private const float Contrast = .75f;

    /// <summary>Casts everything that the animator bends.</summary>
    public static Model Take(Animator figure) =>
        Take(
            figure.Joints,
            [
                .. from worn in figure.GameObject.GetAllInChildren<SkinnedRenderer>()
                where worn.IsActive && worn.Model is not null && ReferenceEquals(worn.Animator, figure)
                select worn.Model,
            ]
        );

    public static Model Take(ReadOnlySpan<Matrix4x4> joints, params Model[] worn)
    {
        var pose = joints.ToArray();
        var whole = SkinnedMeshCombiner.CombineMeshes([.. worn]);
        return new("Ice figure", detail => Freeze(whole.Get(detail), pose));
    }

    private static Mesh Freeze(Mesh whole, Matrix4x4[] pose) =>
        new("Ice figure", Array.ConvertAll(whole.Vertices, vertex => Freeze(vertex, pose)), whole.Indices);

    private static Vertex Freeze(Vertex vertex, Matrix4x4[] pose)
    {
        var weight = (vertex.Joints >> 16 & 255) / 255f;
        var joint = Matrix4x4.Lerp(pose[vertex.Joints >> 8 & 255], pose[vertex.Joints & 255], weight);
        var normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Direction, joint));
        return new()
        {
            Position = Vector3.Transform(vertex.Position, joint),
            Direction = normal,
            Color = Tone(vertex.Color, normal.Y).WithAlpha(.16f).ToRgba32(),
            Surface = new Color(0, 1, 0, 0).ToRgba32(),
        };
    }

    /// <summary>The colour of ice: blue below, and snow on everything that looks up.</summary>
    private static Color Tone(uint paint, float upwards)
    {
        var light = ((paint & 255) * .3f + (paint >> 8 & 255) * .59f + (paint >> 16 & 255) * .11f) / 255;
        var ice = Rime.IceLow.Mix(Rime.IceHigh, (light - .5f) * Contrast + .36f);
        return ice.Mix(Rime.Snow, (upwards - .55f) * 1.5f);
    }
}
